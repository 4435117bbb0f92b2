/*
 * Shows merchants' offers to buyers and sellers. Mall and coupon offers share one list and one
 * detail view, while receiving offers have their own pair because their wire format differs.
 */
import { offersApi } from '#/core/api/goods/offers';
import { OrderDealType } from '#/core/api/order/codes';
import { refuse, serve } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { toMallOffer, toReceiveOffer } from '#/sandbox/world/goods/wire';

const { Mall, Coupon, Receiving } = OrderDealType;

export const offers = serve(offersApi, {
  mallList(query, { world }) {
    // Mall offers come before coupons, and paging runs over the joined list, so one page can hold
    // both.
    const listed = ([Mall, Coupon] as const).flatMap((kind) =>
      world.offers.listed(kind, query.LastId, query.GoodsType),
    );
    return pageOf(listed, query, toMallOffer);
  },
  mallDetail({ ShopNumber }, { world }) {
    const offer = world.offers.get(ShopNumber);
    // A receiving offer is refused as if unknown, since it has no mall form.
    return offer && offer.kind !== Receiving ? toMallOffer(offer) : refuse('商品不存在');
  },
  receiveList: (query, { world }) =>
    pageOf(world.offers.listed(Receiving, query.LastId, query.GoodsType), query, toReceiveOffer),
  receiveDetail({ ShopNumber }, { world }) {
    const offer = world.offers.get(ShopNumber);
    // The mirror of `mallDetail`: mall and coupon numbers are refused here.
    return offer?.kind === Receiving ? toReceiveOffer(offer) : refuse('商品不存在');
  },
});
