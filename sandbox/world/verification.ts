import { VerifyWay } from '#/core/api/securityverify/configuration';
import { refuse } from '#/sandbox/gateway/refusal';
import type { Inbox } from '#/sandbox/world/inbox';
import type { User, Users } from '#/sandbox/world/users';

/** The address that codes go to by this way, or `undefined` if the user has not bound it. */
export function codeAddress(user: User, way: number): string | undefined {
  const bound: Record<number, string> = {
    [VerifyWay.Phone]: user.phone,
    [VerifyWay.WeChat]: `微信 ${user.userName}`,
    [VerifyWay.Email]: user.email,
  };
  return bound[way] || undefined;
}

export const maskedPhone = ({ phone }: User) => phone.replace(/^(\d{3})\d{4}/, '$1****');
export const maskedEmail = ({ email }: User) => email.replace(/^(.{2}).*@/, '$1****@');

/** Proof before a user's money moves: each user's default way, and the check of the code or pay password. */
export function createVerification(users: Users, inbox: Inbox) {
  const chosen = new Map(['buyer', 'merchant'].map((handle) => [users.named(handle), VerifyWay.PayPassword]));

  function firstBoundWay({ phone, email }: User) {
    if (phone) return VerifyWay.Phone;
    return email ? VerifyWay.Email : VerifyWay.PayPassword;
  }

  return {
    defaultWay: (user: User): VerifyWay => chosen.get(user) ?? firstBoundWay(user),
    setDefaultWay: (user: User, way: VerifyWay) => void chosen.set(user, way),

    /** Refuses a wrong pay password or code. A right code is used up. */
    check(user: User, way: number, purpose: string, typed: string) {
      if (way === VerifyWay.PayPassword) {
        if (!user.payPassword) return refuse('您还未设置支付密码');
        return typed === user.payPassword ? undefined : refuse('支付密码错误');
      }
      const to = codeAddress(user, way);
      if (!to) return refuse('请先完成安全验证');
      const verdict = inbox.spend({ to, purpose }, typed);
      if (verdict === 'valid') return undefined;
      return refuse(verdict === 'expired' ? '验证码已过期' : '验证码错误');
    },
  };
}

export type Verification = ReturnType<typeof createVerification>;
