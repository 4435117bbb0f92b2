import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { CommonWhite, ThemeColor } from '#/core/constants/colors';
import { radius } from '#/core/constants/theme';
import { useGlide } from '#/core/hooks/useGlide';
import { Touchable } from './Touchable';

const SIZES = { large: { width: 44, height: 26 }, small: { width: 32, height: 20 } };
const INSET = 2;

interface SwitchProps {
  label: string;
  value: boolean;
  /** The switch moves only when `value` does, so the parent may ask or refuse first. */
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
  size?: keyof typeof SIZES;
  style?: StyleProp<ViewStyle>;
}

export function Switch({ label, value, onValueChange, disabled, size = 'large', style }: SwitchProps) {
  const track = SIZES[size];
  const thumb = track.height - 2 * INSET;
  const translateX = useGlide(value ? track.width - track.height : 0);
  return (
    <Touchable
      label={label}
      role="switch"
      aria-checked={value}
      disabled={disabled}
      feedback="none"
      hitSlop={8}
      onPress={() => onValueChange(!value)}
      style={[styles.track, track, value && styles.on, disabled && styles.disabled, style]}
    >
      <Animated.View style={[styles.thumb, { width: thumb, height: thumb, transform: [{ translateX }] }]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  track: {
    padding: INSET,
    borderRadius: radius.pill,
    backgroundColor: '#DCDEE3',
  },
  on: { backgroundColor: ThemeColor },
  thumb: {
    borderRadius: radius.pill,
    backgroundColor: CommonWhite,
    boxShadow: '0 1px 3px rgba(0,0,0,0.18)',
  },
  disabled: { opacity: 0.45 },
});
