import { useRef, useState } from 'react';
import { tipsApi } from '#/core/api/order/tips';
import { pointsApi } from '#/core/api/point/points';
import { giftsApi, type RewardGift } from '#/core/api/prize/gifts';
import { useLoad } from '#/core/hooks/useLoad';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** The user's points: the balance that was last loaded, minus what gifts have cost since. */
function usePoints(OrderId: string) {
  const [spent, setSpent] = useState(0);
  // A ref, since quick taps run before the next render. Each tap must see what the others have spent.
  const spentNow = useRef(0);

  function spend(price: number) {
    spentNow.current += price;
    setSpent(spentNow.current);
  }

  const { data, reload } = useLoad(async (options, isCurrent) => {
    const before = spentNow.current;
    const balance = await call(pointsApi.balance, { OrderId }, options);
    // The new balance already lacks what the service has taken, so don't subtract it again.
    if (balance.ok && isCurrent()) spend(-before);
    return balance;
  });
  const loaded = data?.Point;

  return {
    text: loaded === undefined || loaded === null ? '' : String(loaded - spent),
    /** Points equal to the price are not enough. */
    exceed: useStableCallback((price: number) => Number(loaded ?? 0) - spentNow.current > price),
    spend,
    reload,
  };
}

/** There is no submit lock: quick taps are meant to give several gifts. */
export function useTipping(OrderId: string) {
  const points = usePoints(OrderId);
  const [given, setGiven] = useState<RewardGift[]>([]);
  const underWay = useRef({ gifts: 0, hasFailed: false });

  async function givingGift(gift: RewardGift) {
    const inventory = await call(giftsApi.inventory, { giftId: gift.Id });
    if (!inventory.ok) return;
    const isHeld = Number(inventory.data?.[0]?.InventoryCount ?? 0) !== 0;
    const price = isHeld ? 0 : Number(gift.Point);
    if (!isHeld && !points.exceed(price)) return ToastUtil.showText('积分不足，可选择其他礼物哟');

    points.spend(price);
    underWay.current.gifts += 1;
    const answer = await call(tipsApi.give, { OrderId, GiftCount: 1, GiftId: gift.Id });
    underWay.current.gifts -= 1;
    if (answer.ok) setGiven((now) => [...now, gift]);
    else underWay.current.hasFailed = true;

    // A failed gift may still have cost points. Reload the balance once no gift is being sent any more.
    if (underWay.current.gifts > 0 || !underWay.current.hasFailed) return;
    underWay.current.hasFailed = false;
    await points.reload();
  }

  return { points: points.text, given, givingGift };
}
