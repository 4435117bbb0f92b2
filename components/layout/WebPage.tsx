import { StyleSheet } from 'react-native';
import { LoadState } from '#/components/lists/LoadState';
import { CommonWhite } from '#/core/constants/colors';
import type { WebViewProps } from '#/core/platform/web-view/types';
import { WebView } from '#/core/platform/web-view/WebView';

/**
 * A page from the web that the user reads, and can go back in. One that cannot be had gives way to the app's failed state.
 */
export const WebPage = (props: Omit<WebViewProps, 'renderFailure' | 'stepsBack'>) => (
  <WebView
    {...props}
    // No phone can go back to HTML that was handed over.
    stepsBack={'uri' in props.source}
    renderFailure={(retry) => <LoadState status="failed" onRetry={retry} style={styles.failure} />}
  />
);

const styles = StyleSheet.create({
  failure: { position: 'absolute', inset: 0, backgroundColor: CommonWhite },
});
