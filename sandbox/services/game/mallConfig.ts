import { mallConfigApi } from '#/core/api/game/mallConfig';
import { OrderDealType } from '#/core/api/order/codes';
import { serve } from '#/sandbox/gateway/handlers';

export const mallConfig = serve(mallConfigApi, {
  /** A channel is open on every server of a game once a merchant offers the goods type on one server. */
  channels({ goodsTypeId }, { world }) {
    const offers = world.offers.onShow(goodsTypeId);
    return {
      isMall: offers.some(({ kind }) => kind !== OrderDealType.Receiving),
      receiving: offers.some(({ kind }) => kind === OrderDealType.Receiving),
    };
  },
});
