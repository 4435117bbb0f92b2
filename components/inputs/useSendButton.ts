import { useState } from 'react';
import { useCountdown } from '#/core/hooks/useCountdown';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { ToastUtil } from '#/core/toast/ToastUtil';

const SEND = '发送验证码';
const WAIT_SECONDS = 60;
const THROTTLE_MS = 1500;

/**
 * The button of a `CodeRow`, which sends a code and then counts down a minute. `send` resolves with whether one went out,
 * and has shown a failure. `firstLabel` holds until the first countdown has run out.
 */
export function useSendButton(send: () => Promise<boolean>, firstLabel = SEND) {
  const [readyText, setReadyText] = useState(firstLabel);
  const countdown = useCountdown(() => setReadyText(SEND));
  // The count shows from its first tick: 59 down to 1.
  const isWaiting = countdown.running && countdown.seconds < WAIT_SECONDS;

  const sendOnce = useSubmitLock(async () => {
    if (!(await send())) return;
    ToastUtil.showText('发送成功');
    countdown.start(WAIT_SECONDS);
  });
  const onPress = useThrottledPress(sendOnce, THROTTLE_MS);

  return {
    label: isWaiting ? `${countdown.seconds}s后重新获取` : readyText,
    disabled: isWaiting,
    onPress,
  };
}
