/*
 * Translates stored offers into the shapes that their own merchant receives. Both shapes start
 * from ownFields and add the names that differ, such as ShopNo against ShopNumber for the same
 * number.
 */
import { type MallOffer, OfferStatus, type ReceiveOffer } from '#/core/api/goods/merchantOffers';
import { ShopState } from '#/core/api/goods/shopDetail';
import { TRUSTEESHIP_FORM_TYPE } from '#/sandbox/world/forms/forms';
import { unitPriceOf, unitsFor } from '#/sandbox/world/goods/offerPrices';
import type { Offer } from '#/sandbox/world/goods/offers';

/**
 * Every state but Approved counts as off the shelf, even while the offer lingers in public lists.
 */
export const statusOf = ({ state }: Offer) =>
  state === ShopState.Approved ? OfferStatus.OnShelf : OfferStatus.OffShelf;

/**
 * At 96.5 units a yuan, UnitPriceByMoney is cut to 96 while SingleUnitPrice keeps 96.5. An offer
 * priced by unit has 0 in SingleUnitPrice.
 */
const ownFields = (offer: Offer) => ({
  Status: statusOf(offer),
  LastId: offer.lastId,
  GoodsType: offer.goodsTypeId,
  SingleUnitPrice: offer.unitsPerYuan,
  UnitPriceByMoney: unitsFor(offer, 1),
  UnitPrice: unitPriceOf(offer, 8),
  Unit: offer.unit,
  FailRemark: offer.failRemark,
});

/** The offer as its own merchant sees it. */
export const toOwnReceiveOffer = (offer: Offer): ReceiveOffer => ({
  ...ownFields(offer),
  ShopNo: offer.number,
  TotalQuantity: offer.stock,
  MinQuantity: offer.least,
  MaxQuantity: offer.most,
});

/** The same for a mall offer. */
export const toOwnMallOffer = (offer: Offer): MallOffer => ({
  ...ownFields(offer),
  ShopNumber: offer.number,
  Inventory: offer.stock,
  IsSupportTrusteeship: offer.supportsTrusteeship,
  IsTrusteeship: offer.inTrusteeship,
  IsSetTrusteeshipData: offer.trusteeshipValues !== undefined,
  MerchantType: TRUSTEESHIP_FORM_TYPE,
  TransactionModel: offer.tradeType,
});
