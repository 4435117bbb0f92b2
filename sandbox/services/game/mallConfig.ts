import { mallConfigApi } from '#/core/api/game/mallConfig';
import { OrderDealType } from '#/core/api/order/codes';
import { serve } from '#/sandbox/gateway/handlers';
import { liesUnder } from '#/sandbox/world/catalogue/lookups';

export const mallConfig = serve(mallConfigApi, {
  /** A channel is open on every server of a game once a merchant offers that goods type on one of them. */
  channels({ goodsTypeId }, { world }) {
    const offers = world.offers.all().filter((offer) => liesUnder(offer.goodsTypeId, goodsTypeId));
    return {
      isMall: offers.some(({ kind }) => kind !== OrderDealType.Receiving),
      receiving: offers.some(({ kind }) => kind === OrderDealType.Receiving),
    };
  },
});
