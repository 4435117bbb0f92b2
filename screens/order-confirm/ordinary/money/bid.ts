import { accMul, accSub } from '#/core/money/arithmetic';
import { saveNumber, saveUpNumber } from '#/core/money/format';
import { withPoint } from '#/core/money/input';

export const BID_OUT_OF_RANGE = '您的出价不在价格范围内';

const LOWEST_SHARE = 0.8;

/** For a price of a few cents, `lower` can be above `upper`; the range is then reversed. */
const bidRange = (price: number) => ({
  lower: saveUpNumber(accMul(price, LOWEST_SHARE)),
  upper: saveNumber(accSub(price, 0.01), 2),
});

export function bidHint(price: number) {
  const { lower, upper } = bidRange(price);
  return `${lower}-${upper}`;
}

/** The text that the bid field shows after typing. */
export function filterBid(text: string) {
  const cleaned = withPoint(text)
    .replace(/[^\d.^?]/g, '')
    .replace(/^0+(?=\d)/, '')
    .replace(/^\./, '0.');
  return cleaned.match(/^\d*(\.\d{0,2})?/)?.[0] ?? '';
}

/** Returns the bound that replaces a bid outside the range, or `undefined` for a bid within it. */
export function correctedBid(text: string, price: number) {
  const { lower, upper } = bidRange(price);
  const [bid, from, to] = [Number(text), Number(lower), Number(upper)];
  if (bid >= Math.min(from, to) && bid <= Math.max(from, to)) return undefined;
  return from < to && bid > to ? upper : lower;
}

/** The unit price while a bid is typed. Without a bid, it is the asked price. It never leaves the allowed range. */
export const priceForBid = (text: string, price: number) =>
  Number(text) === 0 ? price : Number(correctedBid(text, price) ?? text);

export function bidComplaint(text: string, price: number) {
  if (text === '') return '请输入您的出价';
  return correctedBid(text, price) && BID_OUT_OF_RANGE;
}
