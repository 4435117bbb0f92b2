import type { CaptchaConfig } from '#/core/api/captcha';
import { get, service } from '#/core/api/service';

/** Guards the password login, and the recoveries that begin with an account name. */
export const loginCaptchaApi = service('login', {
  config: get<undefined, CaptchaConfig | null>('/Api/Login/GetGraphicVerifyCodeConfigForWeb'),
});
