import { NEW_PHONE_PURPOSE } from '#/core/api/exception/appeals';
import { refuse } from '#/sandbox/gateway/refusal';
import type { User } from '#/sandbox/world/users';
import type { World } from '#/sandbox/world/world';

const phoneTaken = () => refuse('该手机号已绑定其他账户');

/** Uses up the code that proves a new phone, or returns a refusal. */
export function proveNewPhone({ users, inbox }: World, phone: string, code: string) {
  if (users.byLogin(phone)) return phoneTaken();
  const verdict = inbox.spend({ to: phone, purpose: NEW_PHONE_PURPOSE }, code);
  return verdict === 'valid' ? undefined : refuse(verdict === 'expired' ? '验证码已过期' : '验证码错误');
}

/** Checks the phone again: by the time staff decide, another account may have it. */
export function bindProvedPhone({ users }: World, user: User, phone: string) {
  if (users.byLogin(phone)) return phoneTaken();
  user.phone = phone;
  return undefined;
}
