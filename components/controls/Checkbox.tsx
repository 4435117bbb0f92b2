import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { CheckMark, type CheckMarkProps } from './CheckMark';
import { Touchable } from './Touchable';

interface CheckboxProps extends CheckMarkProps {
  /** The accessible name. The text beside the mark goes in as children, so that it takes the press, too. */
  label: string;
  onChange: (checked: boolean) => void;
  role?: 'checkbox' | 'radio';
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function Checkbox({ label, onChange, role = 'checkbox', style, children, ...mark }: CheckboxProps) {
  return (
    <Touchable
      label={label}
      role={role}
      aria-checked={mark.checked}
      disabled={mark.disabled}
      hitSlop={10}
      onPress={() => onChange(role === 'radio' || !mark.checked)}
      style={[styles.row, style]}
    >
      <CheckMark {...mark} />
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
