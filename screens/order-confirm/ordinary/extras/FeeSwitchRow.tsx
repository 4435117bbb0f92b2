import { StyleSheet, Text } from 'react-native';
import { Switch } from '#/components/controls/Switch';
import { FormLine } from '#/components/form/rows/FormLine';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { CommonLightGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';

interface FeeSwitchRowProps {
  title: string;
  feeText: string;
  isOn: boolean;
  onTurn: (isOn: boolean) => void;
  /** Adds a tips icon, which calls this. */
  onTips?: () => void;
}

/** Something that can be added to the order, and what it costs. */
export function FeeSwitchRow({ title, feeText, isOn, onTurn, onTips }: FeeSwitchRowProps) {
  return (
    <FormLine title={title} lines={1} onTips={onTips} style={rowStyles.ground}>
      <Text style={[styles.fee, isOn && styles.charged]}>{feeText}</Text>
      <Switch label={title} value={isOn} onValueChange={onTurn} />
    </FormLine>
  );
}

const styles = StyleSheet.create({
  fee: {
    marginLeft: 'auto',
    paddingHorizontal: space.sm,
    fontSize: fontSize.note,
    color: CommonLightGrayColor,
  },
  charged: { color: ThemeColor },
});
