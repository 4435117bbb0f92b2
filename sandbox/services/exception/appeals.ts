import { appealsApi } from '#/core/api/exception/appeals';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { CAPTCHA_REFUSED } from '#/sandbox/world/captchas';
import { proveNewPhone } from './newPhone';

const unknownUser = () => refuse('用户名不存在');
const missingPhoto = () => refuse('请上传身份证照片');

export const appeals = serve(appealsApi, {
  unblockCaptcha(_, { world }) {
    const { IsNeedGraphicVerifyCode, ...config } = world.captchas.config('appeal');
    return { ...config, IsOpen: IsNeedGraphicVerifyCode };
  },

  unblock({ UserName, Ticket, Randstr }, { world }) {
    if (!world.captchas.admit('appeal', { ticket: Ticket, randstr: Randstr })) return refuse(CAPTCHA_REFUSED);
    const user = world.users.byLogin(UserName);
    if (!user) return unknownUser();
    world.appeals.file(user, '账户解封申诉', () => {
      delete user.login.lock;
    });
    return true;
  },

  modifyBindMobile(appeal, { world }) {
    const { NewMobileNum: phone, VerifyCode } = appeal;
    const user = world.users.byLogin(appeal.UserName);
    if (!user) return unknownUser();
    if (!appeal.IdFrontImgUrl || !appeal.IdBackImgUrl) return missingPhoto();
    const unproved = proveNewPhone(world, phone, VerifyCode);
    if (unproved) return unproved;
    world.appeals.file(user, '手机换绑申诉', () => Object.assign(user, { phone }));
    return true;
  },

  modifyRealName: signedIn((appeal, { world, user }) => {
    if (!appeal.NewIdFrontImgUrl || !appeal.NewIdBackImgUrl || !appeal.handCardImgUrl) return missingPhoto();
    const { NewRealName: realName, NewIdNumber: idNumber } = appeal;
    world.appeals.file(user, '修改实名申诉', () => Object.assign(user, { realName, idNumber }));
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
