import { StyleSheet, Text, View } from 'react-native';
import { rowStyles } from '#/components/form/rows/rowStyles';

/** A line among a form's rows that cannot be edited. */
export function FixedLine({ title, text, color }: { title: string; text: string; color: string }) {
  return (
    <View style={[rowStyles.ground, rowStyles.line, rowStyles.ruled]}>
      <Text style={[rowStyles.text, styles.title]}>{title}</Text>
      <Text selectable style={[rowStyles.text, styles.text, { color }]}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { width: 137 },
  text: { flex: 1 },
});
