/** The `Type` of the slider. Any other is a picture code, where a screen has one. */
export const SLIDER_CAPTCHA = 1;

/** Tells whether a request must be preceded by a captcha, and what the captcha page needs. */
export interface CaptchaConfig {
  IsNeedGraphicVerifyCode?: boolean;
  /** Goes back with code requests as `TCodeType`. */
  Type?: number;
  TCaptchaConfigAppId?: string;
  TCaptchaConfigAidEncrypted?: string;
}

/** What the captcha page posts once it is solved. */
export interface CaptchaResult {
  ticket: string;
  randstr: string;
}
