import { useEffect, useState } from 'react';
import type { GoodsEasyDetail } from '#/core/api/goods/easyDetail';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { accMul } from '#/core/money/arithmetic';
import { ToastUtil } from '#/core/toast/ToastUtil';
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
import { orderTotal } from '#/screens/order-confirm/ordinary/money/fees';
import { useRedPackets } from '#/screens/order-confirm/ordinary/red-packets/useRedPackets';
import { isInsurable } from '#/screens/order-confirm/ordinary/rules';
import type { OrderedGoods } from '#/screens/order-confirm/ordinary/useGoods';

/** The count, the bid and everything that is added to or taken off their amount. */
export function usePricing(ordered: OrderedGoods, isReduction: boolean) {
  const { goods, record, game } = ordered;
  const [count, setCount] = useState('1');
  const [bid, setBid] = useState('');
  const stock = Number(goods?.Count) || 0;
  /** What a bid is measured against. */
  const askedPrice = Number(record?.PromotionPrice) || 0;
  const unitPrice = isReduction ? priceForBid(bid, askedPrice) : Number(goods?.PromotionPrice) || 0;
  const amount = accMul(count, unitPrice);

  const insurance = useInsurance({ gameId: game?.id, goodsTypeId: goods?.GoodsType, amount });
  const collection = useCollection(ordered, amount, isReduction);
  const transfer = useTransfer(ordered, amount);
  const services = useAddedServices(goods?.AppreciationIdList, amount);
  const redPackets = useRedPackets(ordered.shopNumber, amount, goods !== undefined);

  const decideInsurance = useStableCallback((about: GoodsEasyDetail | undefined = record) => {
    if (about && game && isInsurable(about)) insurance.decide(amount);
    else insurance.withdraw();
  });
  const hasGame = game !== undefined;
  useEffect(() => {
    if (hasGame) decideInsurance();
  }, [hasGame, decideInsurance]);

  /** The choices that depend on the amount go at once; what the services say about it follows. */
  async function setEndInput(text = count) {
    setCount(settledCount(text, stock));
    insurance.drop();
    collection.switchOff();
    const fresh = await ordered.readAgain();
    if (!fresh) return;
    redPackets.reload();
    decideInsurance(fresh);
  }

  const fees = [
    transfer.isOn ? transfer.fee : 0,
    collection.isOn ? collection.fee : 0,
    insurance.premium,
    ...services.chosen.map(({ fee }) => fee),
  ];

  return {
    isReduction,
    count,
    stock,
    bid,
    askedPrice,
    unitPrice,
    amount,
    total: orderTotal(amount, fees, redPackets.chosen?.Face),
    insurance,
    collection,
    transfer,
    services,
    redPackets,
    setEndInput,
    setNums(text: string) {
      setCount(typedCount(text, stock));
      insurance.drop();
    },
    typeBid(text: string) {
      setBid(filterBid(text));
      setEndInput();
    },
    /** Replaces a bid outside the range, and tells whether it had to. */
    leaveBid() {
      const bound = record && correctedBid(bid, askedPrice);
      if (!bound) return false;
      ToastUtil.showText(BID_OUT_OF_RANGE);
      setBid(bound);
      if (Number(bound) !== unitPrice) setEndInput();
      return true;
    },
  };
}

export type Pricing = ReturnType<typeof usePricing>;
