import { type Ref, useImperativeHandle } from 'react';
import { View, type ViewProps } from 'react-native';
import { testSpy } from './state';

/** What the app has told any web view to do. */
export const webViewCommands = {
  goBack: testSpy(() => {}),
  reload: testSpy(() => {}),
  stopLoading: testSpy(() => {}),
  injectJavaScript: testSpy((_script: string) => {}),
  postMessage: testSpy((_message: string) => {}),
};

/** Loads nothing. A test plays the page: `fireEvent(screen.getByTestId('web-view'), 'message', …)`. */
export function WebView({ ref, ...props }: ViewProps & { ref?: Ref<unknown> }) {
  useImperativeHandle(ref, () => webViewCommands);
  return <View testID="web-view" {...props} />;
}

export default WebView;
