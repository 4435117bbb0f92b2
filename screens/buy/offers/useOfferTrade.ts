import { offersApi } from '#/core/api/goods/offers';
import { getReciveShopsBuy, isBuy } from '#/core/goods/receiveTrade';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { useFrontLock } from '#/core/navigation/useFrontLock';
import { call } from '#/core/request/call';
import { Channel, type Offer } from './channels';
import { stepOf } from './offerRules';

/** Checks an offer again and opens its confirmation. Taps on any row are ignored meanwhile. */
export function useOfferTrade(type: Channel, gameId: string) {
  async function getShopShopsBuy(isStillThere: IsStillThere, offer: Offer, goodsNum: string) {
    const { ShopNumber } = offer;
    const fresh = await call(offersApi.mallDetail, { ShopNumber }, { quiet: true });
    if (!fresh.ok || !fresh.data || !isStillThere() || !(await isBuy(fresh.data, { isStillThere, gameId })))
      return;
    NavigationHelper.pushNextComponent('ShopMallOrderSureModal', '', {
      shopNumber: ShopNumber,
      minJsNum: stepOf(offer, type),
      goodsNum,
    });
  }

  return useFrontLock((isStillThere, offer: Offer, goodsNum: string) =>
    type === Channel.Mall
      ? getShopShopsBuy(isStillThere, offer, goodsNum)
      : getReciveShopsBuy(offer, goodsNum, { isStillThere, gameId }),
  );
}
