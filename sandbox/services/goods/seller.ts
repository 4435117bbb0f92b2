import { ONLINE_CHANGE_REFUSED, OnlineStateChange, sellerApi } from '#/core/api/goods/seller';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';

export const seller = serve(sellerApi, {
  canPublish: signedIn((_, { user }) => {
    const freeze = user.frozen.publishing;
    return { CanPublishShop: !freeze, Remark: freeze?.reason, ExpirationTime: freeze?.until };
  }),

  info: signedIn((_, { world, user }) => {
    const { praiseCount, isOnline } = world.sellers.of(user);
    return { SellerPraiseNum: praiseCount, OnlineState: Number(isOnline) };
  }),

  goodsCount: signedIn(
    (_, { world, user }) => world.goods.onSale().filter(({ ownerId }) => ownerId === user.id).length,
  ),

  isOnline: signedIn((_, { world, user }) => world.sellers.of(user).isOnline),

  changeOnlineState: signedIn(({ State }, { world, user }) => {
    if (user.frozen.publishing)
      return refuse('发布商品功能冻结期间，无法切换在线状态', ONLINE_CHANGE_REFUSED);
    world.sellers.of(user).isOnline = toNumber(State) === OnlineStateChange.Online;
    return true;
  }),

  reminder: () => ({
    Title: '<b>卖家防骗提醒</b>',
    Content:
      '<p>请以订单状态为准，买家付款后再发货。</p><p>任何要求缴纳保证金或转到站外交易的都是骗局，详见<a href="https://www.velmora.test/agreement/safety">《交易安全规范》</a>。</p>',
  }),
});
