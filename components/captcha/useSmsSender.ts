import { SendWay } from '#/core/api/thirdbind/boundCode';
import { verifyCodeApi } from '#/core/api/thirdbind/verifyCode';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { call } from '#/core/request/call';
import { mayBeDone } from '#/core/request/outcome';
import { type CaptchaType, useCaptchaGate } from './useCaptchaGate';

/** Returns the function that sends SMS codes for one purpose, after a captcha if one is needed. */
export function useSmsSender(Purpose: string, captchaType?: CaptchaType) {
  const gate = useCaptchaGate(captchaType);
  const isMounted = useIsMounted();

  /**
   * Returns whether the code was sent and the screen is still open. Returns `undefined` if no answer came. Shows
   * failures itself.
   */
  return async (phone: string) => {
    const passed = await gate.pass(verifyCodeApi.captchaConfig);
    if (!passed) return false;
    const sent = await call(verifyCodeApi.send, {
      Purpose,
      SendWay: SendWay.Phone,
      Address: phone,
      TCodeType: passed.type || undefined,
      TCodeRandstr: passed.result?.randstr,
      TCodeTicket: passed.result?.ticket,
    });
    if (!isMounted()) return false;
    return mayBeDone(sent) ? undefined : sent.ok;
  };
}
