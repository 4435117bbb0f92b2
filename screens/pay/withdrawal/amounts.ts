import type { WithdrawSubmitResult } from '#/core/api/newpay/withdraw';
import type { WithdrawCard } from '#/core/api/newpay/withdrawCards';
import { accMul, accSub } from '#/core/money/arithmetic';
import type { Amount } from '#/core/money/decimal';
import { saveNumber } from '#/core/money/format';
import { cleanYuan } from '#/core/money/input';

const LEAST = 1;
const MOST = 9_999_999;

/** The corrected text for the amount field, and the toast that says why. */
export interface Correction {
  amount: string;
  toast?: string;
}

const TO_LEAST = { amount: String(LEAST), toast: '最小提现金额1' };
const TO_MOST = { amount: String(MOST), toast: '最大提现金额9999999' };

const isTooSmall = (amount: string) => amount !== '' && Number(amount) < LEAST;

/** Nothing is cut while the limit is unknown. */
const cutToLimit = (amount: string, limit: number | undefined) =>
  limit !== undefined && Number(amount) > limit
    ? { amount: String(limit), toast: '超出可提现金额' }
    : undefined;

export function onTyping(text: string, held: string): Correction {
  const amount = cleanYuan(text);
  return isTooSmall(held) ? { amount, toast: TO_LEAST.toast } : { amount };
}

export function onLeaving(amount: string, limit: number | undefined): Correction | undefined {
  if (Number(amount) >= MOST) return TO_MOST;
  return cutToLimit(amount, limit) ?? (isTooSmall(amount) ? TO_LEAST : undefined);
}

export function onTakingAll(amount: string, limit: number): Correction {
  if (limit >= MOST) return TO_MOST;
  return cutToLimit(amount, limit) ?? (limit > 0 && limit < LEAST ? TO_LEAST : { amount: String(limit) });
}

/** Checks the amount before a withdrawal. If it must be corrected, nothing is withdrawn. */
export function onSubmitting(amount: string, limit: number | undefined): Correction | undefined {
  const tooSmall = Number(amount) < LEAST ? { amount, toast: TO_LEAST.toast } : undefined;
  return cutToLimit(amount, limit) ?? tooSmall;
}

/** The blur reduces an amount to the maximum, but a press can come before the blur. */
export const withinMost = (amount: string) => (Number(amount) > MOST ? TO_MOST.amount : amount);

type FeeRule = Partial<Pick<WithdrawCard, 'WithdrawRate' | 'MinMoney' | 'MaxMoney'>>;

/**
 * An estimate, since the service answers with the real fee. If the least fee is above the highest, the least counts.
 */
function calucateFee(amount: string, rule: FeeRule, freeQuota: number) {
  if (!rule.WithdrawRate || Number(amount) <= freeQuota) return 0;
  const raw = accMul(accSub(amount, freeQuota), rule.WithdrawRate);
  return Math.max(Math.min(raw, rule.MaxMoney ?? raw), rule.MinMoney ?? 0);
}

const yuan = (amount: Amount) => `${saveNumber(amount, 2)}元`;

/** Shows "--" until the card and the free quota are known. */
export function feeLine(amount: string, rule: FeeRule | undefined, freeQuota: number | undefined) {
  if (!rule || freeQuota === undefined) return '转账服务费--，实际到账金额--';
  const fee = calucateFee(amount, rule, freeQuota);
  return `转账服务费${yuan(fee)}，实际到账金额${yuan(accSub(amount, fee))}`;
}

export const resultRows = (result: WithdrawSubmitResult) => [
  { name: '提现金额', value: yuan(result.WithdrawMoney) },
  { name: '服务费', value: yuan(result.ServeFee) },
  { name: '实际到账金额', value: yuan(result.PracticalMoney) },
  { name: '预计到账时间', value: result.AccountDate ?? '' },
  { name: '到账银行', value: result.SystemCard ?? '' },
];
