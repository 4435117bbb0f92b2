import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CloseButton } from '#/components/controls/CloseButton';
import { Overlay } from '#/components/dialogs/Overlay';
import type { CaptchaResult } from '#/core/api/captcha';
import { CommonTransparent, CommonWhite } from '#/core/constants/colors';
import { captchaPageUrl } from '#/core/constants/settings';
import { radius, shadow, space } from '#/core/constants/theme';
import { useDelayedEffect } from '#/core/hooks/useDelayedEffect';
import type { PageMessage, WebViewHandle } from '#/core/platform/web-view/types';
import { WebView } from '#/core/platform/web-view/WebView';
import { NO_NETWORK } from '#/core/request/failures';
import { isRecord, parseJson } from '#/core/text/json';
import { originOf } from '#/core/text/origins';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';

const LABEL = '安全验证';
/**
 * After this time, the app shows its own close button. The captcha page has one too, but not if the page stays blank,
 * and an iPhone has no back key.
 */
const OWN_CLOSE_AFTER_MS = 8000;

interface Props {
  visible: boolean;
  tencentCodeAppID: string;
  tencentCodeAidEncrypted: string;
  success: (result: CaptchaResult) => void;
  /** Called when the user closed the captcha or it failed, with what the page posted, if anything. */
  cancel: (posted?: unknown) => void;
}

const isSolved = (posted: unknown): posted is CaptchaResult =>
  isRecord(posted) &&
  [posted.ticket, posted.randstr].every((text) => typeof text === 'string' && isFilled(text));

/** The slider captcha, over the whole app. `useCaptchaGate` shows it. */
export function VerifyCodeView({ visible, ...page }: Props) {
  return (
    <Overlay
      visible={visible}
      label={LABEL}
      motion="none"
      maskColor={CommonTransparent}
      onClose={() => page.cancel()}
      style={styles.window}
    >
      <CaptchaPage {...page} />
    </Overlay>
  );
}

function CaptchaPage({ tencentCodeAppID, tencentCodeAidEncrypted, success, cancel }: Omit<Props, 'visible'>) {
  const { top } = useSafeAreaInsets();
  const page = useRef<WebViewHandle>(null);
  const hasStarted = useRef(false);
  const [isSlow, setSlow] = useState(false);
  useDelayedEffect(() => setSlow(true), OWN_CLOSE_AFTER_MS);

  function start() {
    if (hasStarted.current) return;
    hasStarted.current = true;
    page.current?.callFunction('loadCodeView', tencentCodeAppID, tencentCodeAidEncrypted);
  }

  /** Tells the user that the page failed to load. Otherwise the press that opened it would seem to do nothing. */
  function giveUp() {
    ToastUtil.showText(NO_NETWORK);
    cancel();
  }

  function receive({ text, isFrom }: PageMessage) {
    // Only the captcha page itself may answer, not a page that it has loaded.
    if (!isFrom([originOf(captchaPageUrl) ?? ''])) return;
    const posted = parseJson(text);
    if (isSolved(posted)) success(posted);
    else cancel(posted);
  }

  return (
    <>
      <WebView
        ref={page}
        label={LABEL}
        source={{ uri: captchaPageUrl }}
        transparent
        allowsMixedContent
        onLoadEnd={start}
        onLoadError={giveUp}
        onPageGone={() => cancel()}
        onMessage={receive}
      />
      {isSlow && <CloseButton onPress={() => cancel()} style={[styles.close, { top: top + space.sm }]} />}
    </>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  close: {
    position: 'absolute',
    right: space.md,
    borderRadius: radius.pill,
    backgroundColor: CommonWhite,
    boxShadow: shadow.floating,
  },
});
