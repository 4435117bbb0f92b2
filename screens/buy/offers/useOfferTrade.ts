import { offersApi } from '#/core/api/goods/offers';
import { getReciveShopsBuy, isBuy } from '#/core/goods/receiveTrade';
import { hasNewerVersion } from '#/core/goods/soldOut';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { openUnpaidOrder } from '#/core/orders/unpaidOrder';
import { call } from '#/core/request/call';
import { Channel, type Offer } from './channels';
import { stepOf } from './offerRules';

/** Checks an offer again and opens its confirmation. Taps on any row are ignored meanwhile. */
export function useOfferTrade(type: Channel, gameId: string) {
  async function getShopShopsBuy(isStillThere: IsStillThere, offer: Offer, goodsNum: string) {
    const { ShopNumber } = offer;
    const fresh = await call(offersApi.mallDetail, { ShopNumber });
    if (!fresh.ok || !fresh.data) return;
    const change = fresh.data.ChangeInfo;
    const isGone = change?.IsChange && !hasNewerVersion(change);
    if (isGone && (await openUnpaidOrder(ShopNumber, isStillThere))) return;
    if (!isStillThere() || !(await isBuy(fresh.data, { isStillThere, gameId }))) return;
    NavigationHelper.pushNextComponent('ShopMallOrderSureModal', '', {
      shopNumber: ShopNumber,
      minJsNum: stepOf(offer, type),
      goodsNum,
    });
  }

  return useSubmitLock((isStillThere, offer: Offer, goodsNum: string) =>
    type === Channel.Mall
      ? getShopShopsBuy(isStillThere, offer, goodsNum)
      : getReciveShopsBuy(offer, goodsNum, { isStillThere, gameId }),
  );
}
