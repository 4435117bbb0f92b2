/*
 * Draws a themed activity indicator, with a role and a label so that screen readers can announce a
 * wait that shows no text.
 */
import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { ThemeColor } from '#/core/constants/colors';

interface SpinnerProps {
  size?: 'small' | 'large';
  style?: StyleProp<ViewStyle>;
}

export function Spinner({ size = 'small', style }: SpinnerProps) {
  return (
    <ActivityIndicator
      accessible
      role="progressbar"
      aria-label="加载中"
      size={size}
      color={ThemeColor}
      style={style}
    />
  );
}
