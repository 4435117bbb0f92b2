import { loginCaptchaApi } from '#/core/api/login/captcha';
import { serve } from '#/sandbox/gateway/handlers';

export const loginCaptcha = serve(loginCaptchaApi, {
  config: (_, { world }) => world.captchas.config('login'),
});
