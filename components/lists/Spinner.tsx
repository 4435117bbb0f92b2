import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { ThemeColor } from '#/core/constants/colors';

export function Spinner({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <ActivityIndicator
      accessible
      role="progressbar"
      aria-label="加载中"
      size="small"
      color={ThemeColor}
      style={style}
    />
  );
}
