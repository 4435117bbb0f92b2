import { useEffect, useState } from 'react';
import type { GoodsEasyDetail } from '#/core/api/goods/easyDetail';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { accMul } from '#/core/money/arithmetic';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { useFieldVisit } from '#/screens/order-confirm/amount/useFieldVisit';
import { useInsurance } from '#/screens/order-confirm/insurance/useInsurance';
import { useAddedServices } from '#/screens/order-confirm/ordinary/extras/useAddedServices';
import { useCollection } from '#/screens/order-confirm/ordinary/extras/useCollection';
import { useTransfer } from '#/screens/order-confirm/ordinary/extras/useTransfer';
import {
  BID_OUT_OF_RANGE,
  correctedBid,
  filterBid,
  priceForBid,
} from '#/screens/order-confirm/ordinary/money/bid';
import { settledCount, typedCount } from '#/screens/order-confirm/ordinary/money/count';
import { useRedPackets } from '#/screens/order-confirm/ordinary/red-packets/useRedPackets';
import { isInsurable } from '#/screens/order-confirm/ordinary/rules';
import type { OrderedGoods } from '#/screens/order-confirm/ordinary/useGoods';

/** The count, the bid and everything that is added to or taken off their amount. */
export function usePricing(ordered: OrderedGoods, isReduction: boolean) {
  const { goods, record, game } = ordered;
  const [entered, setEntered] = useState('1');
  const [bid, setBid] = useState('');
  const visit = useFieldVisit();
  const refreshing = useLatest();
  const stock = Number(goods?.Count) || 0;
  /** Empty while it is being typed. */
  const count = entered && settledCount(entered, stock);
  /** The seller's price, with which a bid is compared. */
  const askedPrice = Number(record?.PromotionPrice) || 0;
  const unitPrice = isReduction ? priceForBid(bid, askedPrice) : Number(goods?.PromotionPrice) || 0;
  const amount = accMul(count, unitPrice);

  const insurance = useInsurance({ gameId: game?.id, goodsTypeId: goods?.GoodsType, amount });
  const collection = useCollection(ordered, amount, isReduction);
  const transfer = useTransfer(ordered, amount);
  const services = useAddedServices(goods?.AppreciationIdList, amount);
  const redPackets = useRedPackets(ordered.shopNumber, goods?.PromotionPrice, amount);

  const decideInsurance = useStableCallback((about: GoodsEasyDetail | undefined = record) => {
    if (about && game && isInsurable(about)) insurance.decide(amount);
    else insurance.withdraw();
  });
  const pricedGame = game && `${game.id} ${goods?.PromotionPrice}`;
  useEffect(() => {
    if (pricedGame) decideInsurance();
  }, [pricedGame, decideInsurance]);

  function dropChoices() {
    insurance.drop();
    collection.drop();
  }

  /** Drops the choices that depend on the amount, then reloads what is offered for the new amount. */
  const refresh = useStableCallback(async () => {
    dropChoices();
    const isCurrent = refreshing.begin();
    const fresh = await ordered.readAgain();
    if (!isCurrent()) return;
    if (fresh) redPackets.reload();
    // Decide even if the goods failed to reload. The new amount may be the first that can be insured.
    decideInsurance(fresh);
  });

  function setNums(text: string) {
    setEntered(typedCount(text, stock));
    dropChoices();
  }

  function setEndInput(text = count) {
    setEntered(settledCount(text, stock));
    return refresh();
  }

  /** Call on a press: on a phone, the press comes before the field's blur. Applies the typed count and returns it. */
  function settle() {
    if (visit.settle()) setEndInput();
    return settledCount(count, stock);
  }
  const settledAmount = () => accMul(settle(), unitPrice);

  return {
    isReduction,
    count,
    stock,
    bid,
    askedPrice,
    unitPrice,
    amount,
    insurance: {
      ...insurance,
      choose: (config: Parameters<typeof insurance.choose>[0]) => insurance.choose(config, settledAmount()),
    },
    collection: {
      ...collection,
      switchState: (isOn: boolean) => collection.switchState(isOn, settledAmount()),
    },
    transfer,
    services,
    redPackets,
    refresh,
    settle,
    /** The props of the count's `Stepper`. */
    counting: {
      visit,
      onStep(text: string) {
        visit.settle();
        setEndInput(text);
      },
      onChangeText: setNums,
      onLeave: () => setEndInput(),
    },
    typeBid(text: string) {
      setBid(filterBid(text));
      refresh();
    },
    /** Replaces a bid outside the range, and tells whether it had to. */
    leaveBid() {
      const bound = record && correctedBid(bid, askedPrice);
      if (!bound) return false;
      ToastUtil.showText(BID_OUT_OF_RANGE);
      setBid(bound);
      if (Number(bound) !== unitPrice) refresh();
      return true;
    },
  };
}

export type Pricing = ReturnType<typeof usePricing>;
