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
import type { BuyFlow } from '#/screens/goods-detail/detail/useBuyFlow';

export interface ActionBarInputs {
  buyFlow: BuyFlow;
  shopNumber: string;
  typeId: string;
  price?: number;
  /** The page's own tip, which can disable the button. A tip from an attempt to buy is only shown. */
  goodsTip: GoodsTip;
  isCollect: boolean;
  /** Called after a buyer has been sent to log in. */
  buyClick: () => void;
}

export function useActionBar({
  buyFlow,
  shopNumber,
  typeId,
  price,
  goodsTip,
  isCollect,
  buyClick,
}: ActionBarInputs) {
  const { buy, exclusively } = buyFlow;
  const [toggled, setToggled] = useState<boolean>();
  /** Why the last attempt to buy was stopped. Valid until the page's own tip changes. */
  const [lastTip, setLastTip] = useState<{ tip: GoodsTip; pageText: string }>();
  const ownTip = lastTip?.pageText === goodsTip.text ? lastTip.tip : undefined;
  const setOwnTip = (tip: GoodsTip) => setLastTip({ tip, pageText: goodsTip.text });
  useOnFront(() => setLastTip(undefined));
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
    const login = await LoginTool.checkLogin();
    if (!login.ok || !isStillThere()) return;
    if (login.data) return buy(isStillThere, setOwnTip);
    NavigationHelper.goToLogin();
    buyClick();
  }

  /**
   * Opens the confirmation for a bid. If the price is already below the goods type's minimum, it opens without a bid.
   */
  async function getMinShopPrice(isStillThere: IsStillThere) {
    const minimum = await call(shopDetailApi.minPrice, { GoodsTypeId: typeId });
    if (minimum.ok) await buy(isStillThere, setOwnTip, !(Number(minimum.data) > Number(price ?? 0)));
  }

  return {
    tip: isBlocked ? goodsTip : (ownTip ?? goodsTip),
    isBlocked,
    isCollected,
    isBuying: exclusively.busy || goodsTip.isAsking,
    likeClick,
    buyNow: () => exclusively(buyAtPrice),
    askPriceCut: () => (isBlocked ? ToastUtil.showText(goodsTip.text) : exclusively(getMinShopPrice)),
  };
}
