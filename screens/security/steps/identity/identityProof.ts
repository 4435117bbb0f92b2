import { SendWay } from '#/core/api/thirdbind/boundCode';
import { holderComplaint } from '#/core/validation/identity';
import { isInteger } from '#/core/validation/texts';

export const CODE_LENGTH = 6;

/** What proves that an account is the user's: a code, and for some changes the holder's identity too. */
export interface IdentityProof {
  code: string;
  name: string;
  idNumber: string;
}

/** The code's label, by where it is sent. */
export const CODE_NAMES = { [SendWay.Phone]: '手机验证码', [SendWay.Email]: '邮箱验证码' };

/** The message for the first badly formatted entry, or `undefined`. */
export function complaintAbout(
  { code, name, idNumber }: IdentityProof,
  { way, asksHolder }: { way: SendWay; asksHolder: boolean },
) {
  if (!isInteger(code, CODE_LENGTH, CODE_LENGTH)) return `${CODE_NAMES[way]}格式错误`;
  return asksHolder ? holderComplaint(name, idNumber) : undefined;
}
