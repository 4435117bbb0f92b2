import { useEffect, useEffectEvent, useState } from 'react';
import type { MallOffer } from '#/core/api/goods/offers';
import { MallBuyType } from '#/core/api/order/offerOrders';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { useFieldVisit } from '#/screens/order-confirm/amount/useFieldVisit';
import { useInsurance } from '#/screens/order-confirm/insurance/useInsurance';
import {
  calcNum2,
  confirmTotalOf,
  countOf,
  leastQuantity,
  orderAmountOf,
  type Quantity,
  restated,
  setEndInput,
  type Terms,
} from '#/screens/order-confirm/mall/quantity';

interface MallQuantityOptions {
  offer: MallOffer | undefined;
  gameId: string | undefined;
  /** The quantity to start with. The limits apply to it only once it has been edited. */
  goodsNum: string | number;
  minJsNum?: number;
}

/** How much is bought, and the insurance that depends on it. */
export function useMallQuantity({ offer, gameId, goodsNum, minJsNum }: MallQuantityOptions) {
  const termsOf = (offered: MallOffer | undefined): Terms => ({
    SingleUnitPrice: offered?.SingleUnitPrice,
    UnitPrice: offered?.UnitPrice,
    MinNum: Number(offered?.MinNum) || 0,
    Inventory: Number(offered?.Inventory) || 0,
    minJsNum: Number(minJsNum) || 0,
  });
  const terms = termsOf(offer);
  /** With the terms that it was entered under. */
  const [entered, setEntered] = useState<{ quantity: Quantity; terms: Terms }>();
  const enter = (quantity: Quantity) => setEntered({ quantity, terms });
  const quantity = entered
    ? restated(entered.quantity, entered.terms, terms)
    : { ...leastQuantity(MallBuyType.ByCount, terms), units: String(goodsNum ?? '') };
  const amount = orderAmountOf(quantity, terms);
  const insurance = useInsurance({ gameId, goodsTypeId: offer?.GoodsType, amount, keepsFirstRule: true });
  const visit = useFieldVisit();

  const getBxIsShow = useEffectEvent(() => insurance.decide(amount));
  const pricedGame = gameId && `${gameId} ${offer?.SingleUnitPrice || offer?.UnitPrice}`;
  useEffect(() => {
    if (pricedGame) getBxIsShow();
  }, [pricedGame]);

  function settle() {
    const { settled, wasOffStep } = setEndInput(quantity, terms);
    if (wasOffStep) ToastUtil.showText(`购买数量必须为${terms.minJsNum}的倍数`);
    enter(settled);
    return settled;
  }

  /** Gives the amount that has been settled. */
  function endInput() {
    const settled = orderAmountOf(settle(), terms);
    insurance.drop();
    if (insurance.isOffered) insurance.decide(settled);
    return settled;
  }

  // Without the offer there are no limits to hold a quantity to, so until then it stays as it came.
  return {
    terms,
    quantity,
    insurance: {
      ...insurance,
      choose: (config: Parameters<typeof insurance.choose>[0]) =>
        insurance.choose(config, visit.settle() ? endInput() : amount),
    },
    total: confirmTotalOf(quantity, terms, insurance.premium),

    switchMode(BuyType: MallBuyType) {
      if (!offer) return;
      visit.settle();
      enter(leastQuantity(BuyType, terms));
      insurance.drop();
    },
    enterField: visit.enter,
    type(text: string) {
      visit.type();
      const typed = calcNum2(quantity, text, terms);
      enter(typed);
      if (typed.isEdited) insurance.drop();
    },
    leave() {
      if (visit.leave() && offer) endInput();
    },
    /** Ends the input for the confirm press. */
    settleForOrder() {
      visit.settle();
      const settled = offer ? settle() : quantity;
      const { BuyType } = settled;
      return {
        /** Its part of the request. */
        choice: { Count: countOf(settled, terms), BuyType, InsuranceId: insurance.InsuranceId },
        /** What it would buy of an offer, and for how much, once the `held` units of a former order are free as well. */
        dealOf(offered: MallOffer, held?: number) {
          const latest = termsOf(offered);
          const Inventory = held === undefined ? terms.Inventory : latest.Inventory + held;
          const now = { ...latest, Inventory };
          const bought = restated(settled, terms, now);
          return `${bought.units} ${orderAmountOf(bought, now)}`;
        },
      };
    },
  };
}

export type MallQuantity = ReturnType<typeof useMallQuantity>;
