/*
 * Takes appeals to unlock an account, change its phone or correct its real name, and lists a
 * user's appeals with their outcome. Each form is checked first, then filed with a callback that
 * makes the change. The callback runs when the appeal is settled, so what was true at filing may
 * have changed by then.
 */
import { appealsApi } from '#/core/api/exception/appeals';
import { RealNameState } from '#/core/api/newuser/codes';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { CAPTCHA_REFUSED } from '#/sandbox/world/captchas';
import type { World } from '#/sandbox/world/world';
import { bindProvedPhone, proveNewPhone } from './newPhone';

/** Refuses an appeal if a required text is missing, or if a picture was not uploaded to the platform. */
function faultIn({ uploads }: World, texts: string[], photos: string[], related: string) {
  // Request fields can be missing despite their type, hence the `?.`; text of spaces alone counts
  // as missing.
  if (texts.some((text) => !text?.trim())) return refuse('请补全申诉信息');
  // An empty `photos` passes, which `unblock` relies on. `uploads.holds` is handed over as a bare
  // function, so it must work without its `this`.
  if (!photos.every(uploads.holds)) return refuse('请上传身份证照片');
  // Related pictures are optional, but once given, each part between the `|` signs must be an
  // uploaded picture.
  return related && !related.split('|').every(uploads.holds) ? refuse('相关图片不存在') : undefined;
}

export const appeals = serve(appealsApi, {
  unblockCaptcha(_, { world }) {
    // The captcha flag is renamed to `IsOpen` for this endpoint, and the other settings pass
    // through.
    const { IsNeedGraphicVerifyCode, ...config } = world.captchas.config('appeal');
    return { ...config, IsOpen: IsNeedGraphicVerifyCode };
  },

  unblock(appeal, { world }) {
    const { UserName, ApplyReasons, RelateImgurls, Contract, Qq, Ticket, Randstr } = appeal;
    // The captcha comes before the lookup, so a failed one never reveals whether the user name
    // exists.
    if (!world.captchas.admit('appeal', { ticket: Ticket, randstr: Randstr })) return refuse(CAPTCHA_REFUSED);
    const fault = faultIn(world, [ApplyReasons, Contract, Qq], [], RelateImgurls);
    if (fault) return fault;
    const user = world.users.byLogin(UserName);
    if (!user) return refuse('用户名不存在');
    // The lock stays in place until this callback runs.
    world.appeals.file(user, '账户解封申诉', () => {
      delete user.login.lock;
    });
    return true;
  },

  modifyBindMobile(appeal, { world }) {
    const { NewMobileNum: phone, RealName, IdNumber, ApplyReasons, Contract, Qq } = appeal;
    const user = world.users.byLogin(appeal.UserName);
    if (!user) return refuse('用户名不存在');
    const texts = [RealName, IdNumber, ApplyReasons, Contract, Qq];
    // The order matters: `proveNewPhone` uses up the code, so it runs only once the texts and
    // pictures are in order. A form with a missing text therefore does not cost the user a code.
    const fault =
      faultIn(world, texts, [appeal.IdFrontImgUrl, appeal.IdBackImgUrl], appeal.RelateImgurls) ??
      proveNewPhone(world, phone, appeal.VerifyCode);
    if (fault) return fault;
    // The callback returns the result of `bindProvedPhone`, so a phone taken in the meantime can
    // still stop the settlement.
    world.appeals.file(user, '手机换绑申诉', () => bindProvedPhone(world, user, phone));
    return true;
  },

  modifyRealName: signedIn((appeal, { world, user }) => {
    const { NewRealName, NewIdNumber, ApplyReasons, Contract, RelateImgUrls } = appeal;
    const photos = [appeal.NewIdFrontImgUrl, appeal.NewIdBackImgUrl, appeal.handCardImgUrl];
    // There must be a verified identity to correct; a user without one is refused before the form
    // is checked.
    if (user.realNameState !== RealNameState.Verified) return refuse('您还未完成实名认证');
    const fault = faultIn(world, [NewRealName, NewIdNumber, ApplyReasons, Contract], photos, RelateImgUrls);
    if (fault) return fault;
    world.appeals.file(user, '修改实名申诉', () => world.realNames.correct(user, NewRealName, NewIdNumber));
    return true;
  }),

  results: signedIn((query, { world, user }) =>
    pageOf(world.appeals.of(user), query, ({ kind, status, filedAt, answer }) => ({
      ExceptionType: kind,
      Status: status,
      CreateTime: filedAt,
      Result: answer,
    })),
  ),
});
