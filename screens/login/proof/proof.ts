import { BoundWay } from '#/core/api/login/codes';
import type { AuthTwoWay } from '#/core/api/login/login';
import { isFilled } from '#/core/validation/emptiness';
import { holderComplaint } from '#/core/validation/identity';
import { isInteger } from '#/core/validation/texts';
import { CODE_LENGTH } from '#/screens/login/parts/limits';

/** What proves that an account is the user's: a code, and with an e-mail code the holder's identity too. */
export interface Proof {
  code: string;
  RealName: string;
  IdCardNo: string;
}

/** `enabled` tells whether the button is on. That depends on the last action, not only on the texts. */
export type ProofEntry = Proof & { enabled: boolean };

export const NO_PROOF: ProofEntry = { code: '', RealName: '', IdCardNo: '', enabled: false };

export const wayOf = ({ Way }: AuthTwoWay) =>
  Number(Way) === BoundWay.Phone ? BoundWay.Phone : BoundWay.Email;

/** The ways to receive a code: the bound phones or, without any, the e-mail addresses. */
export function offeredWays(ways: AuthTwoWay[] | null | undefined) {
  const rows = Array.isArray(ways) ? ways : [];
  const only = (way: BoundWay) => rows.filter((row) => Number(row?.Way) === way);
  const phones = only(BoundWay.Phone);
  return phones.length > 0 ? phones : only(BoundWay.Email);
}

export function edit(entry: ProofEntry, way: BoundWay, field: keyof Proof, text: string): ProofEntry {
  const next = { ...entry, [field]: text };
  const hasCode = field === 'code' ? next.code.length >= CODE_LENGTH : isFilled(next.code);
  const hasIdentity = way !== BoundWay.Email || (isFilled(next.RealName) && isFilled(next.IdCardNo));
  return { ...next, enabled: hasCode && hasIdentity };
}

/** The message for the first thing that is wrong, if any is. */
export function faultOf({ code, RealName, IdCardNo }: Proof, way: BoundWay) {
  const byEmail = way === BoundWay.Email;
  if (!isInteger(code, CODE_LENGTH, CODE_LENGTH)) return byEmail ? '邮箱验证码不正确' : '手机验证码不正确';
  return byEmail ? holderComplaint(RealName, IdCardNo) : undefined;
}
