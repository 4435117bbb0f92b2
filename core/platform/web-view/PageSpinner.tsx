import { ActivityIndicator, StyleSheet } from 'react-native';
import { CommonLightGrayColor } from '#/core/constants/colors';
import type { WebViewProps } from '#/core/platform/web-view/types';

export function PageSpinner({ spinner = 'large' }: Pick<WebViewProps, 'spinner'>) {
  if (spinner === 'none') return null;
  return (
    <ActivityIndicator
      aria-label="页面加载中"
      color={CommonLightGrayColor}
      size={spinner}
      style={styles.spinner}
    />
  );
}

const styles = StyleSheet.create({
  spinner: { position: 'absolute', inset: 0, pointerEvents: 'none' },
});
