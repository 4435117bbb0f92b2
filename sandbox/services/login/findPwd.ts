import { CodePurpose } from '#/core/api/login/codes';
import { findPwdApi } from '#/core/api/login/findPwd';
import { refuse, serve } from '#/sandbox/gateway/handlers';
import { decryptNewPassword } from '#/sandbox/gateway/rsa';
import { CAPTCHA_REFUSED } from '#/sandbox/world/captchas';
import { addressAt, authDataOf, boundWaysOf, provesIdentity } from '#/sandbox/world/logins';
import type { User } from '#/sandbox/world/users';
import type { World } from '#/sandbox/world/world';
import { badCode, badPassword, stale, wrongIdentity } from './hurdles';

const recoveryAt = (to: string) => ({ to, purpose: CodePurpose.Recovery });
const noSuchAccount = () => refuse('账户不存在');

/** If the password is refused, the proof stays valid. */
function setPassword(user: User | undefined, Pwd: string, spendProof: () => unknown) {
  if (!user) return stale();
  const password = decryptNewPassword(Pwd);
  if (!password) return badPassword();
  spendProof();
  user.password = password;
  return true;
}

const resetByHandle = ({ logins: { resets } }: World, handle: string, Pwd: string) =>
  setPassword(resets.read(handle), Pwd, () => resets.spend(handle));

export const findPwd = serve(findPwdApi, {
  testPhoneCode: ({ PhoneNo, VerifyCode }, { world }) =>
    badCode(world, recoveryAt(PhoneNo), VerifyCode) ??
    (world.users.byLogin(PhoneNo) ? true : refuse('该手机号未绑定账户')),

  ways({ UserName = '', ticket, randstr }, { world }) {
    if (!world.captchas.admit('login', { ticket, randstr })) return refuse(CAPTCHA_REFUSED);
    const user = world.users.byLogin(UserName);
    if (!user) return noSuchAccount();
    return {
      Ways: user.login.isInactive ? [] : boundWaysOf(user),
      FindPwdWayCode: world.logins.recoveries.issue(user),
    };
  },

  testWayCode(params, { world }) {
    const user = world.logins.recoveries.read(params.FindPwdWayCode);
    if (!user) return stale();
    const addressed = recoveryAt(addressAt(user, params.Way));
    const unproved = badCode(world, addressed, params.VerifyCode);
    if (unproved) return unproved;
    if (!provesIdentity(user, params.Way, params)) return wrongIdentity();
    world.inbox.spend(addressed, params.VerifyCode);
    return { FindPwdVerfyCode: world.logins.resets.issue(user) };
  },

  reset({ Pwd, VerifyCode, PhoneNo }, { world }) {
    if (!PhoneNo) return resetByHandle(world, VerifyCode, Pwd);
    const addressed = recoveryAt(PhoneNo);
    return (
      badCode(world, addressed, VerifyCode) ??
      setPassword(world.users.byLogin(PhoneNo), Pwd, () => world.inbox.spend(addressed, VerifyCode))
    );
  },

  networkCardConfig: () => ({ OrgId: '00000001', AppId: '0001' }),

  checkNetworkCard({ BizSeq, UserName = '', IdCardAuthData, Ticket, Randstr }, { world }) {
    const { usedBizSeqs, resets } = world.logins;
    if (!world.captchas.admit('login', { ticket: Ticket, randstr: Randstr })) return refuse(CAPTCHA_REFUSED);
    if (!/^[\da-z]{32}$/i.test(BizSeq) || usedBizSeqs.has(BizSeq)) return stale();
    usedBizSeqs.add(BizSeq);
    const user = world.users.byLogin(UserName);
    if (!user) return noSuchAccount();
    if (!user.idNumber || IdCardAuthData !== authDataOf(user)) return refuse('认证人与账户的实名信息不一致');
    return { Token: resets.issue(user) };
  },

  resetByNetworkCard: ({ Pwd, token }, { world }) => resetByHandle(world, token, Pwd),
});
