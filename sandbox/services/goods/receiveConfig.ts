import { receiveConfigApi } from '#/core/api/goods/receiveConfig';
import { refuse, serve } from '#/sandbox/gateway/handlers';

export const receiveConfig = serve(receiveConfigApi, {
  forShipper({ ShopNumber }, { world }) {
    const offer = world.offers.get(ShopNumber);
    return offer ? { DealWays: offer.tradeWays, Address: offer.tradePlaces } : refuse('商品不存在');
  },
});
