import type { ChargeDenomination } from '#/core/api/goods/denominations';
import { TopUpType } from '#/core/api/order/topUpOrder';
import { accAdd, accMul } from '#/core/money/arithmetic';
import { saveNumber } from '#/core/money/format';
import { checkNumberInput } from '#/core/money/input';

export interface DenominationRow extends ChargeDenomination {
  /** Digits, or empty while the buyer types. */
  buyNum: string;
}

export const stockOf = ({ PublicCount }: ChargeDenomination) => Number(PublicCount) || 0;

export function typedCount(text: string, stock: number) {
  const digits = checkNumberInput(text);
  return Number(digits) > stock ? String(stock) : digits;
}

/** The row with the buyer's count, limited to the current stock. */
export const rowOf = (
  row: ChargeDenomination,
  given: string | undefined,
  initial: string,
): DenominationRow => ({
  ...row,
  buyNum: Number(given) > stockOf(row) ? String(stockOf(row)) : (given ?? initial),
});

/** A count that is empty or 0 becomes 1 when the buyer leaves its field. */
export const countOnLeaving = (buyNum: string, stock: number) =>
  Number(buyNum) > 0 ? buyNum : typedCount('1', stock);

export const totalOf = (rows: readonly DenominationRow[]) =>
  saveNumber(
    rows.reduce((total, { buyNum, Price }) => accAdd(total, accMul(buyNum, Price) || 0), 0),
    2,
  );

export const goodsOf = (rows: readonly DenominationRow[]) =>
  rows
    .filter(({ buyNum }) => Number(buyNum) > 0)
    .map(({ ShopNumber, buyNum }) => ({ ShopId: ShopNumber, Count: buyNum }));

export function topUpTypeOf(goodsTypeName: string | undefined) {
  if (goodsTypeName === '首充') return TopUpType.FirstCharge;
  return goodsTypeName === '续充' ? TopUpType.Renewal : TopUpType.OnBehalf;
}
