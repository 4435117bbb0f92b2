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

/** The refusal of an address that has had all its codes for today. */
export const DAILY_LIMIT = 6001;

/** Codes to an address that the user types, behind a captcha when the service wants one. */
export const verifyCodeApi = service('thirdbind', {
  captchaConfig: get<undefined, CaptchaConfig | null>('/Api/GraphicVerifyCode/GetGraphicVerifyCodeConfig'),
  send: get<CodeRequest>('/Api/Verify/SendVerifyCode'),
  /** For an address that a user wants to bind. */
  sendLimited: get<LimitedCodeRequest>('/Api/Verify/SendVerifyCodeLimitTimes'),
});

/** The same question, as the senders of limited codes spell it. */
export const limitedCaptchaApi = service('thirdbind', {
  config: get<undefined, CaptchaConfig | null>('/api/GraphicVerifyCode/GetGraphicVerifyCodeConfig'),
});
