import { useState } from 'react';
import type { VerifyWay } from '#/core/api/securityverify/configuration';
import { boundCodeApi } from '#/core/api/thirdbind/boundCode';
import { useCountdown } from '#/core/hooks/useCountdown';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

const SEND = '获取验证码';
const WAIT_SECONDS = 60;
const THROTTLE_MS = 1000;

export interface CodeSenderOptions {
  purpose: string;
  way: VerifyWay;
  /** Follows the seconds that are left. */
  waitingSuffix: string;
  /** The button's text once a countdown has run out. */
  againLabel?: string;
  /** A refused request shows nothing. */
  quiet?: boolean;
}

/** The send button of `VerifyDialog`. The screen holds it, so that its countdown outlasts the dialog. */
export function useCodeSender({ purpose, way, waitingSuffix, againLabel = SEND, quiet }: CodeSenderOptions) {
  const [readyLabel, setReadyLabel] = useState(SEND);
  const countdown = useCountdown(() => setReadyLabel(againLabel));

  const sendVerifyCode = useSubmitLock(async () => {
    if (countdown.running) return;
    const sent = await call(boundCodeApi.send, { Purpose: purpose, SendWay: way }, { quiet });
    if (!sent.ok) return;
    ToastUtil.showText('发送成功');
    countdown.start(WAIT_SECONDS);
  });
  const onPress = useThrottledPress(sendVerifyCode, THROTTLE_MS);

  // The count shows from its first tick: 59 down to 1.
  const isWaiting = countdown.running && countdown.seconds < WAIT_SECONDS;
  return {
    label: isWaiting ? `${countdown.seconds}${waitingSuffix}` : readyLabel,
    disabled: isWaiting,
    onPress,
  };
}
