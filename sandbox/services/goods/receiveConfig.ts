import { receiveConfigApi } from '#/core/api/goods/receiveConfig';
import { OrderDealType } from '#/core/api/order/codes';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { refuseBarred } from '#/sandbox/services/goods/ownOffers';

export const receiveConfig = serve(receiveConfigApi, {
  forShipper({ ShopNumber }, { world }) {
    const offer = world.offers.get(ShopNumber);
    return offer ? { DealWays: offer.tradeWays, Address: offer.tradePlaces } : refuse('商品不存在');
  },
  exists: signedIn((key, { world, user }) => ({
    DoesItExist: world.receiveConfigs.find(user.id, key) !== undefined,
  })),
  get: signedIn((key, { world, user }) => world.receiveConfigs.find(user.id, key) ?? refuse('暂无收货设置')),
  save: signedIn(({ StartTime, EndTime, ...config }, merchant) => {
    const { world, user } = merchant;
    const barred = refuseBarred(OrderDealType.Receiving, merchant);
    if (barred) return barred;
    const isWhole = config.Address1.trim() && config.Address2.trim() && config.DealWays.length > 0;
    if (!isWhole) return refuse('请完善收货设置');
    world.receiveConfigs.save(user.id, {
      ...config,
      StartTime: Number(StartTime),
      EndTime: Number(EndTime),
    });
  }),
});
