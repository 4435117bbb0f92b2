import { useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommonWhite } from '#/core/constants/colors';
import { trustedOrigins } from '#/core/constants/settings';
import { canonical, reachable, reachableHtml } from '#/core/platform/hosts';
import { isSenderAmong } from '#/core/platform/senders';
import { PageSpinner } from '#/core/platform/web-view/PageSpinner';
import type { WebViewProps } from '#/core/platform/web-view/types';
import { overHttps } from '#/core/text/addresses';
import { isRecord, parseJson } from '#/core/text/json';
import { originOf } from '#/core/text/origins';

/** A page keeps its own origin, and cannot navigate the app away. */
const PERMISSIONS = 'allow-scripts allow-same-origin allow-forms allow-modals allow-popups allow-downloads';

const ESCAPE = 'Escape';

/** Keys pressed in a frame stay there, so the app's own HTML reports Escape, which closes the screen. */
const REPORT_ESCAPE = `<script>addEventListener('keydown', function (event) {
  if (event.key === '${ESCAPE}') parent.postMessage('${ESCAPE}', '*');
});</script>`;

function addressOf(source: WebViewProps['source']) {
  if ('uri' in source) return originOf(source.uri) ? reachable(overHttps(source.uri)) : 'about:blank';
  // Not `srcdoc`: a data URL has no origin, so this HTML can't read the app's tokens. Pages that it links to keep their
  // own origin, which tells them apart. Encoding and decoding repairs broken characters.
  const html = new TextDecoder().decode(new TextEncoder().encode(reachableHtml(source.html) + REPORT_ESCAPE));
  return `data:text/html;charset=utf-8,${encodeURIComponent(html)}`;
}

export function WebView({ ref, ...props }: WebViewProps) {
  const { source, label, shouldLoad, onVisit, onMessage, onLoadEnd } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const address = addressOf(source);
  const [loadedAddress, setLoadedAddress] = useState<string>();

  const post = (text: string) => frame.current?.contentWindow?.postMessage(text, originOf(address) ?? '*');

  useImperativeHandle(ref, () => ({
    postMessage: post,
    callFunction: (call, ...args) => post(JSON.stringify({ call, args })),
  }));

  const receive = useEffectEvent(({ source: sender, origin, data }: MessageEvent) => {
    if (sender !== frame.current?.contentWindow || typeof data !== 'string') return;
    if (data === ESCAPE) return void window.dispatchEvent(new KeyboardEvent('keydown', { key: ESCAPE }));
    const message = parseJson(data);
    if (!isRecord(message) || typeof message.pageAddress !== 'string') {
      onMessage?.({ text: data, isFrom: (sites) => isSenderAmong(origin, sites) });
    } else if (isSenderAmong(origin, trustedOrigins)) {
      const url = canonical(message.pageAddress);
      // The page posts a link's address instead of following the link, so there is no page to go back from. Only take
      // the focus from the frame, or Escape would not reach the screen that opens.
      const stepBack = () => frame.current?.blur();
      if (shouldLoad?.(url) !== false) onVisit?.({ url, stepBack });
    }
  });

  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  // Removing a focused frame would leave the window without the focus, and no control could get it back.
  useLayoutEffect(() => () => frame.current?.blur(), []);

  function reportLoadError() {
    if (frame.current) props.onLoadError?.();
  }

  function finishLoad() {
    setLoadedAddress(address);
    onLoadEnd?.();
    // A frame also "loads" the browser's error page, so the host has to be asked whether it is there.
    if (props.onLoadError) fetch(address, { method: 'HEAD', mode: 'no-cors' }).catch(reportLoadError);
  }

  return (
    <View style={[styles.view, !props.transparent && styles.paper, props.style]}>
      {/* A new frame for a new address: changing `src` would add to the browser's history. */}
      <iframe
        key={address}
        ref={frame}
        title={label}
        src={address}
        sandbox={PERMISSIONS}
        style={FRAME}
        onLoad={finishLoad}
      />
      {loadedAddress !== address && <PageSpinner spinner={props.spinner} />}
    </View>
  );
}

const FRAME = { position: 'absolute', width: '100%', height: '100%', border: 0 } as const;

const styles = StyleSheet.create({
  view: { flex: 1, overflow: 'hidden' },
  paper: { backgroundColor: CommonWhite },
});
