import { type ResendLabels, useResendCountdown } from '#/core/captcha/useResendCountdown';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { ToastUtil } from '#/core/toast/ToastUtil';

const SEND = '发送验证码';

export interface SendButtonOptions extends Partial<ResendLabels> {
  /**
   * How long further presses are ignored, until the countdown disables the button. With 0, a press disables the button
   * at once.
   */
  throttleMs?: number;
  /** The phone number or e-mail address for the code, if the user types it. */
  address?: string;
}

/**
 * Returns the props of a `SendCodeButton`, which sends a code and then counts down a minute. `send` must show its own
 * failures. It resolves to true if a code was sent. If an earlier code still blocks the next one, it resolves with
 * the seconds left.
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
