import { StyleSheet } from 'react-native';
import { LoadState } from '#/components/lists/LoadState';
import { CommonWhite } from '#/core/constants/colors';
import type { WebViewProps } from '#/core/platform/web-view/types';
import { WebView } from '#/core/platform/web-view/WebView';

/** A web page for reading. The user can go back within it. If it can't load, the app's failed state replaces it. */
export const WebPage = (props: Omit<WebViewProps, 'renderFailure' | 'stepsBack'>) => (
  <WebView
    {...props}
    // No phone can go back to a page that was given as HTML.
    stepsBack={'uri' in props.source}
    renderFailure={(retry) => <LoadState status="failed" onRetry={retry} style={styles.failure} />}
  />
);

const styles = StyleSheet.create({
  failure: { position: 'absolute', inset: 0, backgroundColor: CommonWhite },
});
