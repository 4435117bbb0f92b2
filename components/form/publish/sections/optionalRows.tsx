import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Arrow } from '#/components/form/rows/rowParts';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { type Form, useFormState } from '#/components/form/useForm';
import { ThemeColor } from '#/core/constants/colors';
import { answersItself, type FormRecord } from '#/core/forms/records';
import { useFold } from './useFold';

const isOptional = ({ IsRequired }: FormRecord) => !IsRequired;

/** Puts required fields before optional ones, each in the service's order. */
export const requiredFirst = (fields: readonly FormRecord[]) => [
  ...fields.filter((field) => !isOptional(field)),
  ...fields.filter(isOptional),
];

/** Hides a form's optional rows until they are asked for, unless all rows are optional. */
export function useOptionalRows({ fields, layout, store }: Form) {
  const drawn = fields.filter((field) => !answersItself(field, layout));
  const isMixed = drawn.some(isOptional) && !drawn.every(isOptional);
  const found = useFormState(store, ({ findings, records }) =>
    findings.find(({ row }) => records[row] && isOptional(records[row])),
  );
  const [isUnfolded, setUnfolded] = useFold(found);
  return {
    hides: isMixed && !isUnfolded ? isOptional : undefined,
    /** The props of `OptionalRowsToggle`; missing when there is nothing to unfold. */
    toggle: isMixed ? { isUnfolded, onPress: () => setUnfolded(!isUnfolded) } : undefined,
  };
}

export function OptionalRowsToggle({ isUnfolded, onPress }: { isUnfolded: boolean; onPress: () => void }) {
  const label = isUnfolded ? '收起' : '更多选项';
  return (
    <Touchable label={label} aria-expanded={isUnfolded} hitSlop={12} onPress={onPress} style={styles.toggle}>
      <Text style={rowStyles.tips}>{label}</Text>
      <Arrow to={isUnfolded ? 'up' : 'down'} size={14} color={ThemeColor} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  toggle: { flexDirection: 'row', alignItems: 'center' },
});
