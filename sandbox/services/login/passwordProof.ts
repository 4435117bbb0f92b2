/*
 * Trades a verification code for a token that allows one guarded action. Failures come back as a
 * verdict with a message, not as a refusal, so callers must look at VerifyResult.
 */
import { BoundWay } from '#/core/api/login/codes';
import type { IdentityCheck, IdentityVerdict } from '#/core/api/securityverify/identityCheck';
import { SendWay } from '#/core/api/thirdbind/boundCode';
import type { Context } from '#/sandbox/gateway/handlers';
import type { Query } from '#/sandbox/gateway/params';
import { provesIdentity } from '#/sandbox/world/logins';
import type { GuardedAction } from '#/sandbox/world/stepProofs';
import type { User } from '#/sandbox/world/users';

/** Checks a code, and by e-mail the holder's identity too. */
export function proveForPassword(
  { world, user }: Context & { user: User },
  action: GuardedAction,
  purpose: string,
  { VerifyCode, VerifyWay, RealName = '', IdCardNo = '' }: Query<IdentityCheck>,
): IdentityVerdict {
  // Number() lets the way arrive as text. Whatever does not equal the e-mail value, a missing way
  // included, is checked as a phone code.
  const isEmail = Number(VerifyWay) === SendWay.Email;
  // Comes before the code check, so a wrong name or ID number ends the call without the code being
  // looked at.
  if (isEmail && !provesIdentity(user, BoundWay.Email, { RealName, IdCardNo }))
    return { VerifyResult: false, Msg: '姓名或身份证号码不正确' };
  const refusal = world.verification.check(
    user,
    isEmail ? SendWay.Email : SendWay.Phone,
    purpose,
    VerifyCode,
  );
  if (refusal) return { VerifyResult: false, Msg: refusal.message };
  return { VerifyResult: true, Token: world.stepProofs.give(user, action) };
}
