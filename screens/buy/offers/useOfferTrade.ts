import { gamesApi } from '#/core/api/game/games';
import { offersApi } from '#/core/api/goods/offers';
import { whyChanged, whyClosed, whyFull } from '#/core/goods/offerCheck';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { Channel, type Offer } from './channels';
import { stepOf } from './offerRules';

const QUIET = { quiet: true };

function passes(obstacle: string | undefined) {
  ToastUtil.showText(obstacle);
  return obstacle === undefined;
}

/** Checks an offer again and opens its confirmation. Taps on any row are ignored meanwhile. */
export function useOfferTrade(type: Channel, gameId: string) {
  const isMounted = useIsMounted();
  const getGameProp = () => call(gamesApi.model, { id: gameId }, QUIET);

  async function isBuy(fresh: Offer) {
    if (!passes(whyChanged(fresh.ChangeInfo))) return false;
    const game = await getGameProp();
    return game.ok && isMounted() && passes(whyClosed(game.data));
  }

  async function getShopShopsBuy(offer: Offer, goodsNum: string) {
    const { ShopNumber } = offer;
    const fresh = await call(offersApi.mallDetail, { ShopNumber }, QUIET);
    if (!fresh.ok || !fresh.data || !(await isBuy(fresh.data))) return;
    NavigationHelper.pushNextComponent('ShopMallOrderSureModal', '', {
      shopNumber: ShopNumber,
      minJsNum: stepOf(offer, type),
      goodsNum,
    });
  }

  async function getReciveShopsBuy({ ShopNumber, SalesQuantity }: Offer, goodsNum: string) {
    const fresh = await call(offersApi.receiveDetail, { ShopNumber }, QUIET);
    if (!fresh.ok || !fresh.data || !passes(whyFull(SalesQuantity, fresh.data))) return;
    if (await isBuy(fresh.data))
      NavigationHelper.pushNextComponent('ShippingOrderSureNewModal', '', {
        goodsInfo: fresh.data,
        goodsNum,
      });
  }

  return useSubmitLock(type === Channel.Mall ? getShopShopsBuy : getReciveShopsBuy);
}
