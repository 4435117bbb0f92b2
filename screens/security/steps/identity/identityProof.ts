import { SendWay } from '#/core/api/thirdbind/boundCode';
import { holderComplaint } from '#/core/validation/identity';
import { isInteger } from '#/core/validation/texts';

export const CODE_LENGTH = 6;

/** What shows that an account is one's own: a code, and for some changes the holder's identity too. */
export interface IdentityProof {
  code: string;
  name: string;
  idNumber: string;
}

/** What the screens call the code of a way. */
export const CODE_NAMES = { [SendWay.Phone]: '手机验证码', [SendWay.Email]: '邮箱验证码' };

/** The complaint about the first thing that is malformed, if any is. */
export function complaintAbout(
  { code, name, idNumber }: IdentityProof,
  { way, asksHolder }: { way: SendWay; asksHolder: boolean },
) {
  if (!isInteger(code, CODE_LENGTH, CODE_LENGTH)) return `${CODE_NAMES[way]}格式错误`;
  return asksHolder ? holderComplaint(name, idNumber) : undefined;
}
