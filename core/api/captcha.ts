/** The `Type` of the slider captcha. Any other `Type` is an image code, on screens that have one. */
export const SLIDER_CAPTCHA = 1;

/** Tells whether a request must be preceded by a captcha, and what the captcha page needs. */
export interface CaptchaConfig {
  IsNeedGraphicVerifyCode?: boolean;
  /** Sent back as `TCodeType` when a code is requested. */
  Type?: number;
  TCaptchaConfigAppId?: string;
  TCaptchaConfigAidEncrypted?: string;
}

/** What the captcha page posts once it is solved. */
export interface CaptchaResult {
  ticket: string;
  randstr: string;
}
