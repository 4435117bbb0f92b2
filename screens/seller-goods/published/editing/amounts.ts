import type { PriceChange, PublishedGoodsRow } from '#/core/api/goods/publishedGoods';

const HIGHEST_PRICE = 9_999_999;

/** Cleans the stock field on every change: what stays is the leading whole number. */
export function setIntervalValue(text: string) {
  const digits = text.match(/^\s*(\d+)/)?.[1];
  return digits === undefined ? '' : String(Number(digits));
}

/** A bound that is missing or 0 does not apply. */
function within(amount: number, least = 0, most = 0) {
  if (most > 0 && amount > most) return most;
  return Math.max(amount, least);
}

interface Typed {
  price?: string;
  stock?: string;
  leastPrice?: number;
}

export function complaintAbout({ price, stock }: Typed) {
  if (price === '') return '商品价格不能为空';
  return stock === '' ? '商品库存不能为空' : undefined;
}

/**
 * The request for a change. Corrects typed amounts that are out of bounds, without a message. Untouched amounts stay as
 * they are. Pass an untouched stock as `liveStock`. Otherwise pieces sold meanwhile would be on sale again.
 */
export const priceChangeOf = (
  { GoodsNumber, RowVer, UnitPrice = 0, MinPublishQuantity, MaxPublishQuantity }: PublishedGoodsRow,
  { price, stock, leastPrice }: Typed,
  liveStock?: number,
): PriceChange => ({
  GoodsNumber,
  RowVer,
  UnitPrice: price === undefined ? UnitPrice : within(Number(price), leastPrice, HIGHEST_PRICE),
  Inventory: liveStock ?? within(Number(stock), MinPublishQuantity, MaxPublishQuantity),
});
