import {
  BoundWay,
  CodePurpose,
  PasswordLoginCode,
  PhoneLoginCode,
  ThirdLoginCode,
} from '#/core/api/login/codes';
import { loginApi } from '#/core/api/login/login';
import { SendWay } from '#/core/api/thirdbind/boundCode';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { decryptNewPassword, decryptPassword } from '#/sandbox/gateway/rsa';
import { CAPTCHA_REFUSED } from '#/sandbox/world/captchas';
import {
  addressAt,
  boundWaysOf,
  packetsOnOffer,
  phoneOfFlashToken,
  provesIdentity,
  REFERRAL_CODE,
} from '#/sandbox/world/logins';
import {
  badCode,
  badPassword,
  cancelling,
  inactive,
  locked,
  secondStep,
  stale,
  wrongIdentity,
} from './hurdles';

export const login = serve(loginApi, {
  byUserName({ UserName = '', Password, MfaRMId, Ticket, Randstr, ConfirmToken }, { world }) {
    const isRepeat = world.logins.confirmations.read(ConfirmToken) !== undefined;
    if (!world.captchas.admit('login', { ticket: Ticket, randstr: Randstr }, isRepeat))
      return refuse(CAPTCHA_REFUSED);
    const user = world.users.byLogin(UserName);
    if (!user || decryptPassword(Password) !== user.password) return refuse('用户名或密码错误');

    const isTrusted = world.logins.trustedDevices.read(MfaRMId) === user;
    return (
      locked(user, PasswordLoginCode.Locked) ??
      inactive(world, user, PasswordLoginCode.Inactive) ??
      (isTrusted ? undefined : secondStep(world, user, PasswordLoginCode.SecondStep)) ??
      cancelling(world, user, ConfirmToken) ??
      world.sessions.open(user)
    );
  },

  byPhoneNo(params, { world }) {
    const { FlashToken, PhoneNo, VerfyCode, ConfirmToken } = params;
    const phone = FlashToken ? phoneOfFlashToken(FlashToken) : PhoneNo;
    if (!phone) return refuse('未能获取手机号，请使用其他方式登录');
    const addressed = { to: phone, purpose: CodePurpose.Login };
    const unproved = FlashToken ? undefined : badCode(world, addressed, VerfyCode);
    if (unproved) return unproved;

    const user = world.users.byLogin(phone);
    if (!user) {
      const { issue } = world.logins.registrations;
      world.inbox.spend(addressed, VerfyCode);
      return refuse('手机号未注册', PhoneLoginCode.Unregistered, {
        EncryptCode: issue(phone),
        EncryptPhoneNume: issue(phone),
      });
    }

    const hurdle =
      locked(user, PhoneLoginCode.Locked) ??
      inactive(world, user, PhoneLoginCode.Inactive) ??
      secondStep(world, user, PhoneLoginCode.SecondStep) ??
      cancelling(world, user, ConfirmToken);
    if (hurdle) return hurdle;
    world.inbox.spend(addressed, VerfyCode);
    world.thirdParties.bind(user, params);
    return world.sessions.open(user);
  },

  byThirdParty({ Token }, { world }) {
    const identity = world.logins.authorizations.read(Token);
    if (!identity) return stale();
    world.logins.authorizations.spend(Token);
    const { user, party, id, unionId } = identity;
    if (!user)
      return refuse('尚未绑定手机号', ThirdLoginCode.Unbound, {
        Way: party,
        BindingID: id,
        UnionID: unionId,
      });
    return locked(user, ThirdLoginCode.Locked) ?? world.sessions.open(user);
  },

  authTwoWays({ MemberCode }, { world }) {
    const user = world.logins.secondSteps.read(MemberCode);
    return user ? boundWaysOf(user) : stale();
  },

  byAuthTwo(params, { world }) {
    const { secondSteps, trustedDevices } = world.logins;
    const user = secondSteps.read(params.MemberCode);
    if (!user) return stale();
    const way = Number(params.SendWay) === SendWay.Email ? BoundWay.Email : BoundWay.Phone;
    const addressed = { to: addressAt(user, way), purpose: CodePurpose.SecondStep };

    const hurdle =
      badCode(world, addressed, params.VerfyCode) ??
      (provesIdentity(user, way, params) ? undefined : wrongIdentity()) ??
      cancelling(world, user, params.ConfirmToken);
    if (hurdle) return hurdle;
    world.inbox.spend(addressed, params.VerfyCode);
    secondSteps.spend(params.MemberCode);
    return {
      ...world.sessions.open(user),
      MfaRMId: params.IsCheckMfaRMId ? trustedDevices.issue(user) : undefined,
    };
  },

  activate({ ValidateRegCode, PhoneNo, VerfyCode }, { world }) {
    const user = world.logins.activations.read(ValidateRegCode);
    if (!user) return stale();
    const addressed = { to: PhoneNo, purpose: CodePurpose.Activation };
    const unproved = badCode(world, addressed, VerfyCode);
    if (unproved) return unproved;
    if ((world.users.byLogin(PhoneNo) ?? user) !== user) return refuse('该手机号已绑定其他账户');

    world.inbox.spend(addressed, VerfyCode);
    world.logins.activations.spend(ValidateRegCode);
    user.phone = PhoneNo;
    user.login.isInactive = false;
    return world.sessions.open(user);
  },

  register(params, { world }) {
    const { registrations, registered } = world.logins;
    const phone = params.PhoneNo || registrations.read(params.EncryptPhoneNume);
    if (!phone || registrations.read(params.EncryptCode) !== phone) return stale();
    if (world.users.byLogin(phone)) return refuse('该手机号已注册');
    const password = decryptNewPassword(params.Password);
    if (!password) return badPassword();
    if (params.RegCode?.trim() && params.RegCode !== REFERRAL_CODE) return refuse('推荐码不存在');

    const user = world.users.add({ phone, password });
    registered.add(user);
    for (const { RedPacketName = '', FaceValue = 0, MinPayAmount = 0 } of packetsOnOffer(world.storefront)) {
      world.redPackets.grant(user, { name: RedPacketName, face: FaceValue, minimum: MinPayAmount });
    }
    world.thirdParties.bind(user, params);
    return world.sessions.open(user);
  },

  redPackets: signedIn((_, { world, user }) =>
    world.logins.registered.has(user) ? packetsOnOffer(world.storefront) : [],
  ),
});
