/*
 * Centres a white icon on a two-colour gradient that runs from the top left to the bottom right
 * corner. The caller's `style` sets the box, and the icon's size follows from it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { LucideIcon } from 'lucide-react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonWhite } from '#/core/constants/colors';

interface GradientIconProps {
  icon: LucideIcon;
  colors: readonly [string, string];
  /** The box's size and rounding. */
  style: { width: number; height: number; borderRadius: number };
}

/** A white icon on a coloured box. */
export function GradientIcon({ icon: Icon, colors, style }: GradientIconProps) {
  // The icon takes 54% of the box's width, rounded: a width of 40 gives 21.6, so 22. The height
  // plays no part.
  return (
    <LinearGradient
      colors={colors}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[CommonStyle.rowCenter, style]}
    >
      <Icon size={Math.round(style.width * 0.54)} color={CommonWhite} />
    </LinearGradient>
  );
}
