import { useEffect, useEffectEvent, useState } from 'react';
import type { MallOffer } from '#/core/api/goods/offers';
import { NO_INSURANCE } from '#/core/api/order/createOrder';
import { MallBuyType } from '#/core/api/order/offerOrders';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { useInsurance } from '#/screens/order-confirm/insurance/useInsurance';
import {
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
  const terms: Terms = {
    SingleUnitPrice: offer?.SingleUnitPrice,
    UnitPrice: offer?.UnitPrice,
    MinNum: Number(offer?.MinNum) || 0,
    Inventory: Number(offer?.Inventory) || 0,
    minJsNum: Number(minJsNum) || 0,
  };
  const [entered, setEntered] = useState<Quantity>();
  const quantity = entered ?? { ...leastQuantity(MallBuyType.ByCount, terms), units: String(goodsNum ?? '') };
  const amount = orderAmountOf(quantity, terms);
  const insurance = useInsurance({ gameId, goodsTypeId: offer?.GoodsType, amount, keepsFirstRule: true });

  const getBxIsShow = useEffectEvent(() => insurance.decide(amount));
  useEffect(() => {
    if (gameId) getBxIsShow();
  }, [gameId]);

  function settle() {
    const { settled, wasOffStep } = setEndInput(quantity, terms);
    if (wasOffStep) ToastUtil.showText(`购买数量必须为${terms.minJsNum}的倍数`);
    setEntered(settled);
    return settled;
  }

  // Without the offer there are no limits to hold a quantity to, so until then it stays as it came.
  return {
    terms,
    quantity,
    insurance,
    total: confirmTotalOf(quantity, terms, insurance.premium),

    switchMode(BuyType: MallBuyType) {
      if (!offer) return;
      setEntered(leastQuantity(BuyType, terms));
      insurance.drop();
    },
    type(text: string) {
      const typed = calcNum2(quantity, text, terms);
      setEntered(typed);
      if (typed.isEdited) insurance.drop();
    },
    leave() {
      if (!offer) return;
      const settled = settle();
      insurance.drop();
      if (insurance.isOffered) insurance.decide(orderAmountOf(settled, terms));
    },
    /** Ends the input for the confirm press, and gives its part of the request. */
    settleForOrder() {
      const settled = offer ? settle() : quantity;
      // Insurance that was chosen while typing holds only if the total showed it, for this very amount.
      const isInsured = quantity.limitAmount === undefined && orderAmountOf(settled, terms) === amount;
      if (!isInsured) insurance.drop();
      return {
        Count: countOf(settled, terms),
        BuyType: settled.BuyType,
        InsuranceId: isInsured ? insurance.InsuranceId : NO_INSURANCE,
      };
    },
  };
}

export type MallQuantity = ReturnType<typeof useMallQuantity>;
