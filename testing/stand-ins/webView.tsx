import { type ReactElement, type Ref, useImperativeHandle, useState } from 'react';
import { Text, View, type ViewProps } from 'react-native';
import { testSpy } from './state';

/** What the app has told any web view to do. */
export const webViewCommands = {
  goBack: testSpy(() => {}),
  reload: testSpy(() => {}),
  stopLoading: testSpy(() => {}),
  injectJavaScript: testSpy((_script: string) => {}),
  postMessage: testSpy((_message: string) => {}),
};

interface WebViewProps extends ViewProps {
  ref?: Ref<unknown>;
  onError?: (event: unknown) => void;
  renderError?: () => ReactElement;
}

/** Loads nothing. A test plays the page: `fireEvent(screen.getByTestId('web-view'), 'message', …)`. */
export function WebView({ ref, onError, renderError, ...props }: WebViewProps) {
  const [hasFailed, setFailed] = useState(false);
  const fail = (event: unknown) => {
    onError?.(event);
    setFailed(true);
  };
  const reload = () => {
    webViewCommands.reload();
    setFailed(false);
  };
  useImperativeHandle(ref, () => ({ ...webViewCommands, reload }));
  return (
    <>
      <View testID="web-view" {...props} {...{ onError: fail }} />
      {hasFailed && (renderError ? renderError() : <Text>Error loading page</Text>)}
    </>
  );
}

export default WebView;
