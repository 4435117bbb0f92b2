import type { LucideIcon } from 'lucide-react-native';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { CommonTitleGrayColor } from '#/core/constants/colors';
import { Touchable } from './Touchable';

interface IconButtonProps {
  label: string;
  icon: LucideIcon;
  onPress?: () => void;
  /** The icon's size. */
  size?: number;
  /** The side of the square that takes the press. */
  box?: number;
  color?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function IconButton({
  icon: Icon,
  size = 22,
  box = 44,
  color = CommonTitleGrayColor,
  style,
  ...control
}: IconButtonProps) {
  return (
    <Touchable
      {...control}
      style={[styles.button, { width: box, height: box }, control.disabled && styles.disabled, style]}
    >
      <Icon size={size} color={color} strokeWidth={1.8} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.35 },
});
