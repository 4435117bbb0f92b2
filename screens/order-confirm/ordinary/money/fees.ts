import type { ValueAddedService } from '#/core/api/game/addedServices';
import { type CollectionFeeRule, PERCENT_FEE } from '#/core/api/order/fees';
import { accAdd, accDiv, accMul } from '#/core/money/arithmetic';
import type { Amount } from '#/core/money/decimal';
import { saveNumber } from '#/core/money/format';

const percentOf = (amount: number, percent: Amount) => accDiv(accMul(amount, percent ?? 0), 100);

/** With two decimals, so that the total holds exactly the fee that the row shows. */
export const collectionFee = ({ SxfType, SxfMoney }: CollectionFeeRule, amount: number) =>
  saveNumber(Number(SxfType) === PERCENT_FEE ? percentOf(amount, SxfMoney) : SxfMoney, 2);

/** With two decimals. A fee at its upper or lower limit stays as the service wrote it. */
export function serviceFee(service: ValueAddedService, amount: number) {
  const fee = saveNumber(accAdd(percentOf(amount, service.OrderMoneyPercent), service.FeeStandard ?? 0), 2);
  const upper = Number(service.UpperLimit ?? 0);
  const lower = Number(service.LowerLimit ?? 0);
  if (Number(fee) === 0) return fee;
  if (upper && Number(fee) >= upper) return String(service.UpperLimit);
  if (lower && Number(fee) <= lower) return String(service.LowerLimit);
  return fee;
}

/** What the buyer pays, with two decimals. A red packet above the price is not paid out. */
export function orderTotal(amount: number, fees: Amount[], redPacketFace: Amount) {
  const terms = [...fees, -Number(redPacketFace ?? 0)];
  const total = terms.reduce<number>((sum, term) => accAdd(sum, term ?? 0), amount);
  return saveNumber(Math.max(total, 0), 2);
}
