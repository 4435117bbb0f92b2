import { StyleSheet, Text } from 'react-native';
import { FormLine } from '#/components/form/rows/FormLine';
import { rowStyles } from '#/components/form/rows/rowStyles';

/** A line among a form's rows that cannot be edited. */
export function FixedLine({ title, text, color }: { title: string; text: string; color: string }) {
  return (
    <FormLine title={title} width={137} style={[rowStyles.ground, rowStyles.ruled]}>
      <Text selectable style={[rowStyles.text, styles.text, { color }]}>
        {text}
      </Text>
    </FormLine>
  );
}

const styles = StyleSheet.create({
  text: { flex: 1 },
});
