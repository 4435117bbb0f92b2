// Each of these returns the refusal that stops a login, or `undefined`. The codes differ by endpoint.
import { CANCELLATION_PENDING, PhoneLoginCode } from '#/core/api/login/codes';
import { refuse } from '#/sandbox/gateway/handlers';
import type { User } from '#/sandbox/world/users';
import type { World } from '#/sandbox/world/world';

export const locked = ({ login: { lock } }: User, code: number) =>
  lock && refuse('账户已被封停', code, { LockRemark: lock.reason, LockExpirationDate: lock.until });

export const inactive = ({ logins }: World, user: User, code: number) =>
  user.login.isInactive
    ? refuse('账户尚未激活，请使用密码登录后激活', code, { ValidateRegCode: logins.activations.issue(user) })
    : undefined;

export const secondStep = ({ logins }: World, user: User, code: number) =>
  user.login.needsSecondStep
    ? refuse('需要二次验证', code, { AuthTwoPageCode: logins.secondSteps.issue(user) })
    : undefined;

/** The right `ConfirmToken` revokes the account's cancellation. */
export function cancelling({ logins }: World, user: User, ConfirmToken: string | undefined) {
  if (logins.confirmations.read(ConfirmToken) === user) user.login.isCancelling = false;
  if (!user.login.isCancelling) return undefined;
  return refuse('账户正在注销中', CANCELLATION_PENDING, { ConfirmToken: logins.confirmations.issue(user) });
}

/** Leaves the code unspent, since the request may have to be sent again with a `ConfirmToken`. */
export function badCode({ inbox }: World, addressed: { to: string; purpose: string }, code: string) {
  const verdict = inbox.check(addressed, code);
  if (verdict === 'wrong') return refuse('验证码错误', PhoneLoginCode.WrongCode);
  return verdict === 'expired' ? refuse('验证码已过期', PhoneLoginCode.ExpiredCode) : undefined;
}

export const stale = () => refuse('验证已失效，请重新操作');
export const wrongIdentity = () => refuse('姓名或身份证号码不正确');
export const badPassword = () => refuse('密码须为6-20个字符');
