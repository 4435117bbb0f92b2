import { SendWay } from '#/core/api/thirdbind/boundCode';
import { verifyCodeApi } from '#/core/api/thirdbind/verifyCode';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { call } from '#/core/request/call';
import { mayBeDone } from '#/core/request/outcome';
import { type CaptchaType, useCaptchaGate } from './useCaptchaGate';

/** Gives what sends SMS codes of one purpose, each behind the captcha gate. */
export function useSmsSender(Purpose: string, captchaType?: CaptchaType) {
  const gate = useCaptchaGate(captchaType);
  const isMounted = useIsMounted();

  /**
   * Whether the code went out and the screen is still there to take it, and nothing when nobody can say. A failure has been
   * shown.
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
