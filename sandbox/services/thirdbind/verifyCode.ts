/*
 * Sends codes to an address that the caller names, without a sign-in, once a captcha is passed.
 * `sendLimited` also accepts an image code instead, and refuses addresses at their daily limit.
 * Both end in the local `send`, which checks the address and the purpose.
 */
import { DAILY_LIMIT, verifyCodeApi } from '#/core/api/thirdbind/verifyCode';
import { refuse, serve } from '#/sandbox/gateway/handlers';
import { CAPTCHA_REFUSED } from '#/sandbox/world/captchas';
import type { World } from '#/sandbox/world/world';

/** These have reached their daily limit of codes. */
const WORN_OUT = ['13900006001', 'worn.out@mail.velmora.test'];

function send({ inbox }: World, { Purpose = '', Address = '' }) {
  // Accepts a 1 followed by exactly ten digits, or any text that contains an @.
  if (!/^1\d{10}$|@/.test(Address)) return refuse('手机号码不正确');
  if (!Purpose) return refuse('缺少验证码用途');
  inbox.send({ to: Address, purpose: Purpose });
  return true;
}

export const verifyCode = serve(verifyCodeApi, {
  captchaConfig: (_, { world }) => world.captchas.config('sms'),

  send(request, { world }) {
    const result = { ticket: request.TCodeTicket, randstr: request.TCodeRandstr };
    return world.captchas.admit('sms', result) ? send(world, request) : refuse(CAPTCHA_REFUSED);
  },

  sendLimited(request, { world }) {
    const result = { ticket: request.TCodeTicket, randstr: request.TCodeRandstr };
    // `||` stops at the first success, so the image code is spent only if the captcha was not
    // admitted.
    const isAdmitted =
      world.captchas.admit('sms', result) ||
      world.imageCodes.spend(request.VerifyCodeGuid, request.GraphicCode);
    if (!isAdmitted) return refuse(CAPTCHA_REFUSED);
    if (WORN_OUT.includes(request.Address)) return refuse('验证码次数超出上限', DAILY_LIMIT);
    return send(world, request);
  },
});
