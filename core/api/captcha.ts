/** Tells whether a request must be preceded by a captcha, and what the captcha page needs. */
export interface CaptchaConfig {
  IsNeedGraphicVerifyCode?: boolean;
  /** Goes back with code requests as `TCodeType`. 1 is the slider. */
  Type?: number;
  TCaptchaConfigAppId?: string;
  TCaptchaConfigAidEncrypted?: string;
}

/** What the captcha page posts once it is solved. */
export interface CaptchaResult {
  ticket: string;
  randstr: string;
}
