import { NavigationContext } from '@react-navigation/native';
import { use, useImperativeHandle, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { WebView as NativeWebView, type WebViewNavigation } from 'react-native-webview';
import { useBackKey } from '#/core/platform/backKey';
import { canonical, reachable, reachableHtml } from '#/core/platform/hosts';
import { links } from '#/core/platform/links';
import { isSenderAmong } from '#/core/platform/senders';
import { appAddress } from '#/core/platform/web-view/appAddress';
import { PageSpinner } from '#/core/platform/web-view/PageSpinner';
import type { WebViewProps } from '#/core/platform/web-view/types';
import { overHttps } from '#/core/text/addresses';
import { originOf, schemeOf } from '#/core/text/origins';

/** "about" is the address of supplied HTML and of empty frames. */
const PAGE_SCHEMES = ['https', 'http', 'about'];

/** The library would hand any unlisted address to the system, a script or a local file included. */
const DECIDE_HERE = ['*'];

/** In place of the library's own text. */
const NOTHING = <></>;

/**
 * Shows the failed state if the view can't restore its page, such as after the system has ended the page's process.
 * Never reloads the page automatically, since it can be a form that submits itself on loading.
 */
export function WebView(props: WebViewProps) {
  const [isLost, setLost] = useState(false);
  if (!isLost) return <LivePage {...props} onLost={() => setLost(true)} />;
  return <View style={[styles.lost, props.style]}>{props.renderFailure?.(() => setLost(false))}</View>;
}

function LivePage({ ref, onLost, ...props }: WebViewProps & { onLost(): void }) {
  const { source, label, shouldLoad, onVisit, onMessage, onLoadEnd, scriptAfterLoad } = props;
  const view = useRef<NativeWebView>(null);
  const lastVisited = useRef('');
  /** On an iPhone, `reload` shows a blank page for HTML that the app has supplied. */
  const canReload = useRef('uri' in source);
  const canGoBack = useRef(false);
  const navigation = use(NavigationContext);

  useBackKey(Platform.OS === 'android' && props.stepsBack === true, () => {
    if (!canGoBack.current || navigation?.isFocused() === false) return false;
    view.current?.goBack();
  });

  useImperativeHandle(ref, () => ({
    postMessage: (text) => view.current?.postMessage(text),
    callFunction: (name, ...args) =>
      view.current?.injectJavaScript(`${name}(...${JSON.stringify(args)}); true;`),
  }));

  async function handOver(address: string) {
    if (!(await links.open(address))) props.onNoApp?.();
  }

  function decide({ url }: WebViewNavigation) {
    const address = appAddress(url);
    if (shouldLoad?.(canonical(address)) === false) return false;
    // Load only these schemes. For any other, the view would show an error page.
    if (PAGE_SCHEMES.includes(schemeOf(url))) return true;
    // A covered page must not take the user away from the screen that they are on.
    if (navigation?.isFocused() !== false) void handOver(address);
    return false;
  }

  function visit({ url, canGoBack }: WebViewNavigation) {
    // One navigation is reported several times.
    if (url === lastVisited.current) return;
    lastVisited.current = url;
    onVisit?.({ url: canonical(url), stepBack: () => canGoBack && view.current?.goBack() });
  }

  function recordNavigation(page: WebViewNavigation) {
    canGoBack.current = page.canGoBack;
    if (Platform.OS === 'ios') visit(page);
  }

  function finishLoad() {
    if (scriptAfterLoad) view.current?.injectJavaScript(scriptAfterLoad);
    onLoadEnd?.();
  }

  function lose() {
    props.onPageGone?.();
    onLost();
  }

  function fail() {
    props.onLoadError?.();
    if (!canReload.current) lose();
  }

  return (
    <NativeWebView
      ref={view}
      accessibilityLabel={label}
      source={
        'uri' in source ? { uri: reachable(overHttps(source.uri)) } : { html: reachableHtml(source.html) }
      }
      containerStyle={props.style}
      style={props.transparent && styles.transparent}
      originWhitelist={DECIDE_HERE}
      javaScriptEnabled
      javaScriptCanOpenWindowsAutomatically
      setSupportMultipleWindows={false}
      // On Android the patched library refuses the camera and the microphone.
      mediaCapturePermissionGrantType="deny"
      showsVerticalScrollIndicator={!props.hidesScrollIndicator}
      startInLoadingState
      renderLoading={() => <PageSpinner spinner={props.spinner} />}
      renderError={() => props.renderFailure?.(() => view.current?.reload()) ?? NOTHING}
      onShouldStartLoadWithRequest={decide}
      onLoadStart={Platform.OS === 'android' ? (event) => visit(event.nativeEvent) : undefined}
      onNavigationStateChange={recordNavigation}
      mixedContentMode={props.allowsMixedContent ? 'compatibility' : undefined}
      onLoad={({ nativeEvent }) => {
        if (originOf(nativeEvent.url)) canReload.current = true;
      }}
      onLoadEnd={finishLoad}
      onError={fail}
      onHttpError={props.onLoadError}
      onContentProcessDidTerminate={lose}
      onRenderProcessGone={lose}
      onMessage={({ nativeEvent: { data, url } }) =>
        onMessage?.({ text: data, isFrom: (sites) => isSenderAmong(url, sites) })
      }
    />
  );
}

const styles = StyleSheet.create({
  transparent: { backgroundColor: 'transparent' },
  lost: { flex: 1 },
});
