import { verifyCodeApi } from '#/core/api/thirdbind/verifyCode';
import { refuse, serve } from '#/sandbox/gateway/handlers';
import { CAPTCHA_REFUSED } from '#/sandbox/world/captchas';

export const verifyCode = serve(verifyCodeApi, {
  captchaConfig: (_, { world }) => world.captchas.config('sms'),

  send({ Purpose, Address = '', TCodeTicket, TCodeRandstr }, { world }) {
    if (!world.captchas.admit('sms', { ticket: TCodeTicket, randstr: TCodeRandstr }))
      return refuse(CAPTCHA_REFUSED);
    if (!/^1\d{10}$|@/.test(Address)) return refuse('手机号码不正确');
    if (!Purpose) return refuse('缺少验证码用途');
    world.inbox.send({ to: Address, purpose: Purpose });
    return true;
  },
});
