import type { CaptchaConfig } from '#/core/api/captcha';
import { get, service } from '#/core/api/service';
import type { SendWay } from '#/core/api/thirdbind/boundCode';

interface CodeRequest {
  Purpose: string;
  SendWay: SendWay;
  /** A phone number or an e-mail address. */
  Address: string;
  TCodeType?: number;
  TCodeRandstr?: string;
  TCodeTicket?: string;
}

/** Every field is sent; one that is not needed holds "". */
interface LimitedCodeRequest extends Required<Omit<CodeRequest, 'TCodeType'>> {
  GraphicCode: string;
  VerifyCodeGuid: string;
  TCodeType: number | '';
}

/** The refusal if a phone number or an e-mail has reached its daily limit of codes. */
export const DAILY_LIMIT = 6001;

/** Sends codes to a phone number or e-mail that the user has typed, behind a captcha if the service wants one. */
export const verifyCodeApi = service('thirdbind', {
  captchaConfig: get<undefined, CaptchaConfig | null>('/Api/GraphicVerifyCode/GetGraphicVerifyCodeConfig'),
  send: get<CodeRequest>('/Api/Verify/SendVerifyCode'),
  /** For a phone number or e-mail that the user wants to bind. */
  sendLimited: get<LimitedCodeRequest>('/Api/Verify/SendVerifyCodeLimitTimes'),
});

/** The same as `captchaConfig`, in the spelling that goes with `sendLimited`. */
export const limitedCaptchaApi = service('thirdbind', {
  config: get<undefined, CaptchaConfig | null>('/api/GraphicVerifyCode/GetGraphicVerifyCodeConfig'),
});
