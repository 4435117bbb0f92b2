import { type ResendLabels, useResendCountdown } from '#/core/captcha/useResendCountdown';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { ToastUtil } from '#/core/toast/ToastUtil';

const SEND = '发送验证码';

export interface SendButtonOptions extends Partial<ResendLabels> {
  /** The button stays on until the count shows, and heeds presses this far apart. With 0 it turns off at a press. */
  throttleMs?: number;
  /** Where the code goes, if the user has typed that. */
  address?: string;
}

/**
 * A `SendCodeButton`, which sends a code and then counts down a minute. `send` resolves with whether one went out, or with
 * the seconds for which an earlier one bars the next, and has shown a failure.
 */
export function useSendButton(
  send: () => Promise<boolean | number>,
  {
    throttleMs = 1500,
    first = SEND,
    waiting = (seconds) => `${seconds}s后重新获取`,
    again = SEND,
    address,
  }: SendButtonOptions = {},
) {
  const countdown = useResendCountdown({ first, waiting, again }, address);
  const sendOnce = useSubmitLock(async () => {
    if (countdown.running) return;
    const sent = await send();
    if (!sent) return;
    if (sent === true) ToastUtil.showText('发送成功');
    countdown.handleCodeButtonText(sent === true ? undefined : sent, address);
  });

  return {
    label: countdown.label,
    disabled: throttleMs ? countdown.isWaiting : countdown.running || sendOnce.busy,
    onPress: useThrottledPress(sendOnce, throttleMs),
  };
}
