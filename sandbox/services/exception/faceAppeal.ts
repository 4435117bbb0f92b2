/*
 * Lets a user who cannot sign in change the phone after a face check. `file` opens a claim behind
 * a captcha, and `changePhone` later finds the claim and its user by the token.
 */
import { faceAppealApi } from '#/core/api/exception/faceAppeal';
import { refuse, serve } from '#/sandbox/gateway/handlers';
import { Refusal } from '#/sandbox/gateway/refusal';
import { CAPTCHA_REFUSED } from '#/sandbox/world/captchas';
import { proveNewPhone } from './newPhone';

export const faceAppeal = serve(faceAppealApi, {
  captcha(_, { world }) {
    const { IsNeedGraphicVerifyCode: _needed, ...config } = world.captchas.config('appeal');
    return config;
  },

  file({ Ticket, Randstr, ...claim }, { world }) {
    if (!world.captchas.admit('appeal', { ticket: Ticket, randstr: Randstr })) return refuse(CAPTCHA_REFUSED);
    const id = world.faceAppeals.file(claim);
    return id instanceof Refusal ? id : { ApplyId: id };
  },

  changePhone({ NewMobileNum: phone, VerifyCode, Token }, { world }) {
    // The empty array lets an unknown token destructure to two undefined values, which the next
    // line refuses.
    const [id, user] = world.faceAppeals.provedBy(Token) ?? [];
    if (!id || !user) return refuse('人脸验证已失效，请重新申诉');
    const unproved = proveNewPhone(world, phone, VerifyCode);
    if (unproved) return unproved;
    // The phone changes at once, without a staff decision. A wrong code returns earlier and leaves
    // the claim open.
    user.phone = phone;
    world.faceAppeals.close(id);
    return true;
  },
});
