import { StyleSheet, Text, View } from 'react-native';
import { Checkbox } from '#/components/controls/Checkbox';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { Row } from './Row';

interface ChoiceRowProps {
  title: string;
  role: 'radio' | 'checkbox';
  choices: { name: string; checked: boolean; onPress: () => void }[];
}

/** A few options side by side, or on further lines where the screen is narrow. */
export function ChoiceRow({ title, role, choices }: ChoiceRowProps) {
  return (
    <Row title={title} style={styles.row}>
      <View style={styles.choices}>
        {choices.map(({ name, checked, onPress }) => (
          <Checkbox
            key={name}
            role={role}
            shape={role === 'radio' ? 'round' : 'square'}
            size={16}
            label={name}
            checked={checked}
            onChange={onPress}
          >
            <Text style={CommonStyle.text14DefaultStyle}>{name}</Text>
          </Checkbox>
        ))}
      </View>
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { height: 'auto', minHeight: 50, paddingVertical: 14 },
  choices: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: space.md, rowGap: 14 },
});
