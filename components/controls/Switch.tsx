import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { CommonWhite, ThemeColor } from '#/core/constants/colors';
import { radius } from '#/core/constants/theme';
import { useGlide } from '#/core/hooks/useGlide';
import { Touchable } from './Touchable';

const WIDTH = 44;
const HEIGHT = 26;
const INSET = 2;

interface SwitchProps {
  label: string;
  value: boolean;
  /** The switch moves only when `value` does, so the owner may ask or refuse first. */
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export function Switch({ label, value, onValueChange, disabled, color = ThemeColor, style }: SwitchProps) {
  const translateX = useGlide(value ? WIDTH - HEIGHT : 0);
  return (
    <Touchable
      label={label}
      role="switch"
      aria-checked={value}
      disabled={disabled}
      feedback="none"
      hitSlop={8}
      onPress={() => onValueChange(!value)}
      style={[styles.track, value && { backgroundColor: color }, disabled && styles.disabled, style]}
    >
      <Animated.View style={[styles.thumb, { transform: [{ translateX }] }]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  track: {
    width: WIDTH,
    height: HEIGHT,
    padding: INSET,
    borderRadius: radius.pill,
    backgroundColor: '#DCDEE3',
  },
  thumb: {
    width: HEIGHT - 2 * INSET,
    height: HEIGHT - 2 * INSET,
    borderRadius: radius.pill,
    backgroundColor: CommonWhite,
    boxShadow: '0 1px 3px rgba(0,0,0,0.18)',
  },
  disabled: { opacity: 0.45 },
});
