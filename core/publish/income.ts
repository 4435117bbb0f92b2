import type Big from 'big.js';
import type { WithdrawCard } from '#/core/api/newpay/withdrawCards';
import { decimalOrZero } from '#/core/money/decimal';
import { saveNumber } from '#/core/money/format';
import type { PublishDraft } from '#/core/publish/draft';

/** Up to this many yuan are withdrawn without a fee. */
const FREE_OF_CHARGE = 10;

type Money = Pick<PublishDraft, 'price' | 'serviceFee' | 'insuranceFee'>;

export interface Income {
  /** With two decimals. Missing until the service fee is known. */
  income?: string;
  serviceFee?: number;
  insuranceFee?: string;
  withdrawFee?: number;
}

function handleWithdrawFee(net: Big, { WithdrawRate, MinMoney = 0, MaxMoney }: WithdrawCard) {
  if (net.lte(FREE_OF_CHARGE)) return undefined;
  const atLeast = Math.max(net.times(WithdrawRate ?? 0).toNumber(), MinMoney);
  return Math.min(atLeast, MaxMoney ?? atLeast, net.toNumber());
}

/**
 * What the seller is likely to get for one piece, and the fees that are taken off the price. Pass `card` only if the
 * money goes to that card.
 */
export function calculateIncome({ price, ...fees }: Money, card?: WithdrawCard): Income {
  // Without a price nothing is charged, so ignore the fees of an earlier one.
  const { serviceFee, insuranceFee } = Number(price) > 0 ? fees : { serviceFee: 0, insuranceFee: undefined };
  if (serviceFee === undefined) return { insuranceFee };
  const net = decimalOrZero(price).minus(decimalOrZero(serviceFee)).minus(decimalOrZero(insuranceFee));
  const withdrawFee = card && handleWithdrawFee(net, card);
  const income = net.minus(withdrawFee ?? 0);
  return {
    income: saveNumber(income.lt(0) ? 0 : income.toString(), 2),
    serviceFee,
    insuranceFee,
    withdrawFee,
  };
}
