import { useEffect, useEffectEvent, useState } from 'react';
import type { MallOffer } from '#/core/api/goods/offers';
import { MallBuyType } from '#/core/api/order/offerOrders';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { useFieldVisit } from '#/screens/order-confirm/amount/useFieldVisit';
import { useInsurance } from '#/screens/order-confirm/insurance/useInsurance';
import {
  adaptQuantity,
  calcNum2,
  confirmTotalOf,
  countOf,
  leastQuantity,
  orderAmountOf,
  type Quantity,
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
  /** The quantity, with the terms under which it was entered. */
  const [entered, setEntered] = useState<{ quantity: Quantity; terms: Terms }>();
  const enter = (quantity: Quantity) => setEntered({ quantity, terms });
  const quantity = entered
    ? adaptQuantity(entered.quantity, entered.terms, terms)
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

  /** Ends the input, and returns the resulting amount. */
  function endInput() {
    const settled = orderAmountOf(settle(), terms);
    insurance.drop();
    if (insurance.isOffered) insurance.decide(settled);
    return settled;
  }

  // The limits are unknown until the offer has loaded. Until then, the quantity stays as it was passed in.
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
        /** The quantity's part of the request. */
        choice: { Count: countOf(settled, terms), BuyType, InsuranceId: insurance.InsuranceId },
        /**
         * The units and the amount that the buyer would get under this offer, as text to compare. Units `held` by a
         * former order count as free.
         */
        dealOf(offered: MallOffer, held?: number) {
          const latest = termsOf(offered);
          const Inventory = held === undefined ? terms.Inventory : latest.Inventory + held;
          const now = { ...latest, Inventory };
          const bought = adaptQuantity(settled, terms, now);
          return `${bought.units} ${orderAmountOf(bought, now)}`;
        },
      };
    },
  };
}

export type MallQuantity = ReturnType<typeof useMallQuantity>;
