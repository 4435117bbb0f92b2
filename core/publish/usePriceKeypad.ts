import { useState } from 'react';
import type { Amount } from '#/core/money/decimal';
import {
  NO_PRICE,
  type PriceAction,
  type Ratio,
  recommendedPrice,
  reducePrice,
} from '#/core/publish/priceRules';
import { type SaleTerms, useSaleFee } from '#/core/publish/useSaleFee';

interface PriceKeypadOptions extends SaleTerms {
  /** The form's price, which the keypad takes when it changes and after each end of editing. */
  money: string;
  /** How many coins are sold, for a form that shows the ratios. */
  amount?: Amount;
  /** Gets the price as entered. Correct it there and hide the sheet. */
  onEndEditing: (price: string) => void;
  /** Called with each new fee, or with `undefined` if there was no answer. Not called while there is no price. */
  passServiceFee?: (fee: number | undefined) => void;
}

/**
 * A form's price while the user edits it, with its ratios and its fee. This state belongs to the form, so that a
 * restored price has its fee too. `FormCoinPriceInput` is the sheet that draws it.
 */
export function usePriceKeypad({
  money,
  amount,
  onEndEditing,
  passServiceFee,
  ...terms
}: PriceKeypadOptions) {
  const [entry, setEntry] = useState(NO_PRICE);
  const [endings, setEndings] = useState(0);
  const [taken, setTaken] = useState<{ money: string; amount: Amount; endings: number }>();
  if (taken?.money !== money || taken.amount !== amount || taken.endings !== endings) {
    setTaken({ money, amount, endings });
    setEntry(reducePrice(entry, { type: 'take', price: money }, amount));
  }

  const fee = useSaleFee(entry.price, terms, passServiceFee);
  const change = (action: PriceAction) => setEntry((now) => reducePrice(now, action, amount));

  function end(price = entry.price) {
    onEndEditing(price);
    // Count the end of editing. The form may have corrected the price to the one it already had, and then `money` stays
    // the same.
    setEndings((count) => count + 1);
  }

  return {
    ...entry,
    fee,
    typePrice: (text: string) => change({ type: 'typePrice', text }),
    typeRatio: (ratio: Ratio, text: string) => change({ type: 'typeRatio', ratio, text }),
    finishRatio: (ratio: Ratio) => change({ type: 'finishRatio', ratio }),
    takeRecommended: (yuanPerCoin: number) => end(recommendedPrice(amount, yuanPerCoin)),
    end: () => end(),
  };
}

export type PriceKeypad = ReturnType<typeof usePriceKeypad>;
