import { accDiv, accMul } from '#/core/money/arithmetic';
import type { Amount } from '#/core/money/decimal';
import { mathRound, saveNumber } from '#/core/money/format';
import { checkDecimalInput } from '#/core/money/input';

const HIGHEST = 9_999_999;
const RATIO_DECIMALS = 4;

/** The texts of the price keypad. Each is "" while there is nothing to show. */
export interface PriceEntry {
  price: string;
  /** How many coins a yuan buys. */
  coinsPerYuan: string;
  /** What a coin costs. */
  yuanPerCoin: string;
}

export type Ratio = 'coinsPerYuan' | 'yuanPerCoin';

export type PriceAction =
  | { type: 'typePrice'; text: string }
  | { type: 'typeRatio'; ratio: Ratio; text: string }
  /** Editing of a ratio has ended. */
  | { type: 'finishRatio'; ratio: Ratio }
  /** The form has set the price itself, to correct or restore it. */
  | { type: 'take'; price: string };

export const NO_PRICE: PriceEntry = { price: '', coinsPerYuan: '', yuanPerCoin: '' };

export const isPositive = (amount: Amount) => Number(amount) > 0;

/** Lowers an amount to the highest that can be entered. */
export const capped = (text: string) => (Number(text) > HIGHEST ? String(HIGHEST) : text);

/** A price with the ratios that follow from it. Without a quantity there are none. */
function priced(price: string, quantity: Amount): PriceEntry {
  if (!isPositive(price) || !isPositive(quantity)) return { ...NO_PRICE, price };
  return {
    price,
    coinsPerYuan: mathRound(accDiv(quantity, price), RATIO_DECIMALS),
    yuanPerCoin: mathRound(accDiv(price, quantity), RATIO_DECIMALS),
  };
}

function typeRatio(entry: PriceEntry, ratio: Ratio, typed: string, quantity: Amount): PriceEntry {
  const text = capped(checkDecimalInput(typed, RATIO_DECIMALS));
  if (text === '') return NO_PRICE;
  if (!isPositive(quantity)) return { ...entry, coinsPerYuan: '', yuanPerCoin: '' };
  if (!isPositive(text)) return { ...entry, [ratio]: text };

  const isPerYuan = ratio === 'coinsPerYuan';
  const exactPrice = isPerYuan ? accDiv(quantity, text) : accMul(quantity, text);
  const inverse = isPerYuan ? accDiv(exactPrice, quantity) : accDiv(quantity, exactPrice);
  return {
    price: saveNumber(exactPrice, 2),
    coinsPerYuan: inverse.toFixed(RATIO_DECIMALS),
    yuanPerCoin: inverse.toFixed(RATIO_DECIMALS),
    [ratio]: text,
  };
}

/** Updates the price and its ratios together, for `quantity` coins. */
export function reducePrice(entry: PriceEntry, action: PriceAction, quantity: Amount): PriceEntry {
  switch (action.type) {
    case 'typePrice':
      return priced(capped(checkDecimalInput(action.text, 2)), quantity);
    case 'typeRatio':
      return typeRatio(entry, action.ratio, action.text, quantity);
    case 'finishRatio': {
      const text = entry[action.ratio];
      return text ? { ...entry, [action.ratio]: saveNumber(text, RATIO_DECIMALS) } : entry;
    }
    case 'take':
      return isPositive(action.price) ? priced(action.price, quantity) : NO_PRICE;
  }
}

/** What so many coins cost at the recommended price of one. */
export const recommendedPrice = (quantity: Amount, yuanPerCoin: number) =>
  mathRound(accMul(quantity, yuanPerCoin), 2);
