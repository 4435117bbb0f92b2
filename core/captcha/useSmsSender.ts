import { SendWay } from '#/core/api/thirdbind/boundCode';
import { verifyCodeApi } from '#/core/api/thirdbind/verifyCode';
import { type CaptchaType, useCaptchaGate } from '#/core/captcha/useCaptchaGate';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { call } from '#/core/request/call';

/** Sends SMS codes of one purpose, each behind the captcha gate. Draw `<VerifyCodeView {...sms.captcha} />`. */
export function useSmsSender(Purpose: string, captchaType?: CaptchaType) {
  const gate = useCaptchaGate(captchaType);
  const isMounted = useIsMounted();

  /** Whether the code went out and the screen is still there to take it. A failure has been shown. */
  async function send(phone: string) {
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
    return sent.ok && isMounted();
  }

  return { send, captcha: gate.view };
}
