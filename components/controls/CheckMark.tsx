import Check from 'lucide-react-native/icons/check';
import { StyleSheet, View } from 'react-native';
import { CommonCCCCCC, CommonWhite, ThemeColor } from '#/core/constants/colors';

export interface CheckMarkProps {
  checked: boolean;
  shape?: 'round' | 'square';
  size?: number;
  disabled?: boolean;
}

/** The mark alone, for a row that is itself the checkbox or the radio button. */
export function CheckMark({ checked, shape = 'round', size = 18, disabled = false }: CheckMarkProps) {
  const box = { width: size, height: size, borderRadius: shape === 'round' ? size / 2 : size / 5 };
  return (
    <View aria-hidden style={[styles.mark, box, checked && styles.checked, disabled && styles.disabled]}>
      {checked && <Check size={size * 0.68} color={CommonWhite} strokeWidth={3.5} />}
    </View>
  );
}

const styles = StyleSheet.create({
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: CommonCCCCCC,
    backgroundColor: CommonWhite,
  },
  checked: { borderColor: ThemeColor, backgroundColor: ThemeColor },
  disabled: { opacity: 0.4 },
});
