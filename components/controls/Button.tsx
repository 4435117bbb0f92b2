import { LinearGradient } from 'expo-linear-gradient';
import type { LucideIcon } from 'lucide-react-native';
import {
  ActivityIndicator,
  type Insets,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { CommonBoderGrayColor, CommonTitleGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, primaryGradient, radius, space, themeTint } from '#/core/constants/theme';
import { useFocusAfterwards } from '#/core/platform/focus/busyFocus';
import { Touchable } from './Touchable';

const VARIANTS = {
  primary: { color: CommonWhite, box: {} },
  solid: { color: CommonWhite, box: { backgroundColor: ThemeColor } },
  soft: { color: ThemeColor, box: { backgroundColor: themeTint } },
  outline: { color: ThemeColor, box: { borderWidth: 1, borderColor: ThemeColor } },
  neutral: { color: CommonTitleGrayColor, box: { borderWidth: 1, borderColor: CommonBoderGrayColor } },
  text: { color: ThemeColor, box: { paddingHorizontal: 0 } },
} satisfies Record<string, { color: string; box: ViewStyle }>;

const SIZES = {
  large: { height: 44, padding: space.lg, text: { fontSize: fontSize.title, fontWeight: '600' } },
  medium: { height: 36, padding: space.lg, text: { fontSize: fontSize.body, fontWeight: '500' } },
  small: { height: 28, padding: space.md, text: { fontSize: fontSize.caption, fontWeight: '500' } },
} as const;

export interface ButtonProps {
  /** The button's text, and its accessible name. */
  label: string;
  onPress?: () => void;
  variant?: keyof typeof VARIANTS;
  size?: keyof typeof SIZES;
  icon?: LucideIcon;
  disabled?: boolean;
  /** Shows a spinner and takes no press. */
  busy?: boolean;
  /** Other colours for the `primary` gradient. */
  gradient?: readonly [string, string, ...string[]];
  feedback?: 'fade' | 'none';
  /** Extra space around the button that also takes a press. */
  hitSlop?: Insets;
  /** See `submits` of `Touchable`. */
  submits?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function Button({
  label,
  onPress,
  variant = 'primary',
  size = 'large',
  icon: Icon,
  disabled = false,
  busy = false,
  gradient = primaryGradient,
  feedback,
  hitSlop,
  submits,
  style,
  textStyle,
}: ButtonProps) {
  const { color, box } = VARIANTS[variant];
  const { height, padding, text } = SIZES[size];
  useFocusAfterwards(busy);

  return (
    <Touchable
      label={label}
      onPress={onPress}
      disabled={disabled || busy}
      aria-busy={busy}
      feedback={feedback}
      hitSlop={hitSlop}
      submits={submits}
      style={[styles.button, { height, paddingHorizontal: padding }, box, disabled && styles.disabled, style]}
    >
      {variant === 'primary' && (
        <LinearGradient
          colors={gradient}
          start={{ x: 0, y: 0.5 }}
          end={{ x: 1, y: 0.5 }}
          style={styles.gradient}
        />
      )}
      {busy && <ActivityIndicator aria-hidden size="small" color={color} />}
      {Icon && !busy && <Icon size={text.fontSize + 2} color={color} />}
      <Text numberOfLines={1} style={[text, { color }, textStyle]}>
        {label}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    borderRadius: radius.pill,
    overflow: 'hidden',
    // Keeps the gradient, which lies below the content, inside the button.
    isolation: 'isolate',
  },
  gradient: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, zIndex: -1 },
  disabled: { opacity: 0.5 },
});
