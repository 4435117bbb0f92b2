import { useState } from 'react';
import { collectionApi } from '#/core/api/goods/collection';
import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { useOnFront } from '#/core/navigation/useOnFront';
import { call } from '#/core/request/call';
import { LoginTool } from '#/core/session/LoginTool';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';
import type { GoodsTip } from '#/screens/goods-detail/detail/tips';
import type { BuyRoad } from '#/screens/goods-detail/detail/useBuyRoad';

export interface ActionBarInputs {
  road: BuyRoad;
  shopNumber: string;
  typeId: string;
  price?: number;
  /** Only this tip disables the button; one that the bar meets on its own road is merely shown. */
  goodsTip: GoodsTip;
  isCollect: boolean;
  /** Told that a buyer has been sent to log in. */
  buyClick: () => void;
}

export function useActionBar({
  road,
  shopNumber,
  typeId,
  price,
  goodsTip,
  isCollect,
  buyClick,
}: ActionBarInputs) {
  const { buy, travel } = road;
  const [toggled, setToggled] = useState<boolean>();
  /** What the bar has met on its road, which holds until the page has other news of the goods. */
  const [met, setMet] = useState<{ tip: GoodsTip; pageText: string }>();
  const ownTip = met?.pageText === goodsTip.text ? met.tip : undefined;
  const setOwnTip = (tip: GoodsTip) => setMet({ tip, pageText: goodsTip.text });
  useOnFront(() => setMet(undefined));
  const isCollected = toggled ?? isCollect;
  const isBlocked = isFilled(goodsTip.text) && !goodsTip.allowsOrder;

  const likeClick = useSubmitLock(async () => {
    const endpoint = isCollected ? collectionApi.remove : collectionApi.add;
    const answer = await call(endpoint, { ShopNumberList: [shopNumber] });
    if (!answer.ok) {
      const now = await call(collectionApi.check, { ShopNumber: shopNumber }, { quiet: true });
      return now.ok && setToggled(Boolean(now.data?.IsExist));
    }
    ToastUtil.showText(isCollected ? '已取消收藏' : '收藏成功');
    setToggled(!isCollected);
  });

  async function buyAtPrice(isStillThere: IsStillThere) {
    const isLoggedIn = await LoginTool.checkLogin();
    if (isLoggedIn === undefined || !isStillThere()) return;
    if (isLoggedIn) return buy(isStillThere, setOwnTip);
    NavigationHelper.goToLogin();
    buyClick();
  }

  /** Goods that already cost less than their type's minimum leave no room for a bid. */
  async function getMinShopPrice(isStillThere: IsStillThere) {
    const minimum = await call(shopDetailApi.minPrice, { GoodsTypeId: typeId });
    if (minimum.ok) await buy(isStillThere, setOwnTip, !(Number(minimum.data) > Number(price ?? 0)));
  }

  return {
    tip: isBlocked ? goodsTip : (ownTip ?? goodsTip),
    isBlocked,
    isCollected,
    isBuying: travel.busy || goodsTip.isAsking,
    likeClick,
    buyNow: () => travel(buyAtPrice),
    askPriceCut: () => (isBlocked ? ToastUtil.showText(goodsTip.text) : travel(getMinShopPrice)),
  };
}
