import { type RefObject, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AccountLogin } from '#/core/api/goods/thirdScreenshot';
import { accountCheckUrl } from '#/core/constants/settings';
import { FocusScope } from '#/core/platform/focus/FocusScope';
import type { WebViewHandle } from '#/core/platform/web-view/types';
import { WebView } from '#/core/platform/web-view/WebView';
import { hasOrigin, schemeOf } from '#/core/text/origins';
import { localPageFor } from './localPage';

interface VerificationPageProps {
  login: AccountLogin;
  view: RefObject<WebViewHandle | null>;
  onMessage(text: string): void;
  onPageGone(): void;
}

const isAllowed = (url: string) => schemeOf(url) === 'about' || hasOrigin(url, [accountCheckUrl]);

/** Runs the outside login page unseen, to check a login. Set a new `key` for each login. */
export function VerificationPage({ login, view, onMessage, onPageGone }: VerificationPageProps) {
  const isTold = useRef(false);

  /** A page can report the end of its loading more than once. */
  function begin() {
    if (isTold.current) return;
    isTold.current = true;
    view.current?.postMessage(JSON.stringify({ ...login, actionType: 'login' }));
  }

  return (
    <FocusScope active={false}>
      <View aria-hidden style={styles.hidden}>
        <WebView
          ref={view}
          label="账号验证"
          source={{ html: localPageFor(accountCheckUrl) }}
          spinner="none"
          transparent
          shouldLoad={isAllowed}
          onLoadEnd={begin}
          onMessage={({ text }) => onMessage(text)}
          onPageGone={onPageGone}
        />
      </View>
    </FocusScope>
  );
}

const styles = StyleSheet.create({
  hidden: { position: 'absolute', bottom: 0, width: '100%', height: 10, opacity: 0, pointerEvents: 'none' },
});
