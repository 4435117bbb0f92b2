/*
 * Lets merchants manage their mall and coupon offers. The two kinds share these handlers and are
 * told apart by the request's `MerchantType` when listing and adding. Saving and shelf work go by
 * offer number instead, and accept offers of either kind. The permission checks and the shelf
 * logic come from the shared helpers for own offers.
 */
import { MallKind, type MallOfferChange, mallOffersApi, OfferStatus } from '#/core/api/goods/merchantOffers';
import { OrderDealType } from '#/core/api/order/codes';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { toNumber } from '#/sandbox/gateway/params';
import { refuseBarred, saveOffers, shelfOf, shelfWork, stateOf } from '#/sandbox/services/goods/ownOffers';
import { exchangeWayOf } from '#/sandbox/services/goods/shopAttributes';
import { toOwnMallOffer } from '#/sandbox/world/goods/merchantWire';

const { Mall, Coupon } = OrderDealType;

/**
 * Accepts the kind as a number or as text; anything other than coupons counts as mall.
 */
const kindOf = (mall: MallKind | string) => (toNumber(mall) === MallKind.Coupons ? Coupon : Mall);

export const mallOffers = serve(mallOffersApi, {
  list: signedIn((query, merchant) =>
    pageOf(shelfOf(kindOf(query.MerchantType), query.Status, merchant), query, toOwnMallOffer),
  ),

  add: signedIn((request, merchant) => {
    const kind = kindOf(request.MerchantType);
    // `refuseBarred` returns undefined for a merchant in good standing, so a value here is the
    // refusal to send back. It must come before `post`, which creates the offer.
    const barred = refuseBarred(kind, merchant);
    if (barred) return barred;

    merchant.world.offers.post({
      kind,
      ownerId: merchant.user.id,
      lastId: request.LastId,
      goodsTypeId: request.GoodsType,
      state: stateOf(toNumber(request.Status) === OfferStatus.OnShelf),
      unitsPerYuan: toNumber(request.SingleCount),
      stock: toNumber(request.Inventory),
      tradeType: exchangeWayOf(request.GoodsType, request.TradeType),
    });
  }),

  save: saveOffers([Mall, Coupon], (change: MallOfferChange) => ({
    stock: toNumber(change.Inventory),
    inTrusteeship: change.IsTrusteeship ?? false,
  })),

  ...shelfWork(Mall, Coupon),
});
