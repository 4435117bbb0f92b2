import type { PublishShop } from '#/core/api/goods/publishing';
import { saveNumber } from '#/core/money/format';
import { isPositive } from '#/core/publish/priceRules';

const FEWEST_COINS = 0.01;
const MOST_COINS = 9_999_999;

/** The number of coins in a piece, once the seller has stopped typing it. */
export function settledQuantity(text: string) {
  if (text === '') return '';
  if (Number(text) > MOST_COINS) return String(MOST_COINS);
  return Number(text) < FEWEST_COINS ? String(FEWEST_COINS) : text.replace(/\.$/, '');
}

/** A price as entered, kept within the configuration's bounds, with what to toast when it had to be changed. */
export function settledPrice(text: string, { MinShopPrice, MaxShopPrice }: PublishShop) {
  if (text === '') return { price: '' };
  if (MaxShopPrice && Number(text) > MaxShopPrice)
    return { price: saveNumber(MaxShopPrice, 2), complaint: `商品最高价格${MaxShopPrice}元` };
  if (MinShopPrice && Number(text) < MinShopPrice)
    return { price: saveNumber(MinShopPrice, 2), complaint: `商品最低价格${MinShopPrice}元` };
  return { price: saveNumber(text, 2) };
}

/** The placeholder of the price field. */
export const lowestPriceText = ({ MinShopPrice }: PublishShop) =>
  isPositive(MinShopPrice) ? `最低${saveNumber(MinShopPrice, 2)}元` : '';

/** The title that coins get: what a piece holds, and what it costs. */
export const coinTitle = (quantity: string, unitName: string, price: string) =>
  quantity === '' || price === '' ? '' : `${quantity}${unitName}=${saveNumber(price, 2)}元`;
