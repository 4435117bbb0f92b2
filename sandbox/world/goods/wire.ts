/*
 * Turns the sandbox's own records of goods and offers into the shapes that the API answers with.
 * `toShopDetail` extends the result of `toShopSummary`, and both kinds of offers share
 * `offerFields`, so a change to a shared part shows in both answers. Nothing is stored here, and
 * prices derived from a record are worked out anew on each call.
 */
import { LevelType } from '#/core/api/game/routes';
import type { ShopSummary } from '#/core/api/goods/goodsQuery';
import type { MallOffer, ReceiveOffer } from '#/core/api/goods/offers';
import type { ShopDetail } from '#/core/api/goods/shopDetail';
import { gameInfoOf, gameOf } from '#/sandbox/world/catalogue/lookups';
import { changeInfoOf, typeIdsOf } from '#/sandbox/world/goods/listing';
import { costOf, proceedsOf, unitPriceOf } from '#/sandbox/world/goods/offerPrices';
import type { Offer } from '#/sandbox/world/goods/offers';
import type { Goods } from '#/sandbox/world/goods/record';
import type { Merchants } from '#/sandbox/world/merchants/merchants';
import { quotient } from '#/sandbox/world/money';

/**
 * Picture lists, guarantees and attributes are passed on as the record's own objects, so changing
 * them in a summary would change the goods. `Discount` counts in tenths of the original price: 468
 * of 520 gives 4680 / 520 = 9. The unit fields are present only for goods with units: 7500 for a
 * price of 100 makes `SingleUnit` 75 and `SinglePrice` about 0.0133.
 */
export function toShopSummary(goods: Goods, merchants: Merchants): ShopSummary {
  const { price, originalPrice, units, autoSend = false } = goods;
  return {
    ShopNumber: goods.number,
    Title: goods.title,
    SubTitle: '',
    ShowSuffix: '',
    LastId: goods.lastId,
    GoodsType: typeIdsOf(goods).GoodsType,
    CurrentLevelType: LevelType.GoodsType,
    DealType: goods.dealType,
    GameInfo: gameInfoOf(goods.lastId, goods.goodsTypeId),
    SecurityList: goods.guarantees,
    IsMerchant: merchants.isMerchant(goods.ownerId),
    IsDesktopIcon: goods.pinned ?? false,
    IsAutoSendShop: autoSend,
    IsAutoSendOpen: autoSend,
    IsRecommend: goods.bestRatio ?? false,
    ShopAttributesList: goods.attributes,
    ShopAttributesListAll: goods.attributes,
    KefuFirstImage: goods.officialPictures[0] ?? '',
    GoodsImgList: goods.sellerPictures,
    PromotionPrice: price,
    OriginalPrice: originalPrice,
    Discount: quotient(price * 10, originalPrice, 1),
    Count: goods.stock,
    ...(units && {
      NumUnit: units.name,
      SingleUnit: quotient(units.count, price),
      SinglePrice: quotient(price, units.count, 6),
      SinglePriceUnit: `元/${units.name}`,
    }),
    DeliveryTime: goods.deliverySeconds ?? 0,
    GoodsVersion: goods.version,
    CreateDate: goods.createdAt,
  };
}

/**
 * The summary is spread first, so a field named again below it wins. `IsAssign` tells only that a
 * purchase password is set, not what it is.
 */
export function toShopDetail(goods: Goods, merchants: Merchants): ShopDetail {
  // Official pictures count as requested and as finished. While goods still await them, only
  // `IsThirdScreenshot` is true.
  const hasOfficialPictures = goods.officialPictures.length > 0;
  return {
    ...toShopSummary(goods, merchants),
    GoodsType: typeIdsOf(goods).GoodsType,
    Type: gameOf(goods.lastId)?.Type,
    ShopState: goods.state,
    ChangeInfo: changeInfoOf(goods),
    SecurityDays: '7天',
    IsAutoSend: goods.autoSend ?? false,
    IsPriceCut: goods.acceptsBids ?? false,
    IsAssign: goods.buyPassword !== undefined,
    IsThirdScreenshot: hasOfficialPictures || goods.awaitsOfficialPictures === true,
    IsThirdScreenshotOver: hasOfficialPictures,
    SellerPrintscreenList: goods.sellerPictures,
    KefuPrintscreenList: goods.officialPictures,
    VerificationReport: goods.report ?? { ColumnList: [], ImageList: [] },
    NumberOfTransactions: goods.timesSold ?? 0,
    ProductDescription: goods.description,
  };
}

/**
 * The smallest amount fills both `SalesQuantity` and `MinNum`, and `GameId` is empty when no game
 * is found for the offer's `lastId`.
 */
const offerFields = (offer: Offer) => ({
  ShopNumber: offer.number,
  GameId: gameOf(offer.lastId)?.Id ?? '',
  LastId: offer.lastId,
  ...typeIdsOf(offer),
  NumUnit: offer.unit,
  SingleUnitPrice: offer.unitsPerYuan,
  UnitPrice: unitPriceOf(offer),
  SalesQuantity: offer.least,
  MinNum: offer.least,
  IsTrusteeship: offer.inTrusteeship,
  ChangeInfo: changeInfoOf(offer),
});

/**
 * The customer buys here, so `SalesAmount` is the cost of the smallest amount.
 */
export const toMallOffer = (offer: Offer): MallOffer => ({
  ...offerFields(offer),
  SalesAmount: costOf(offer, offer.least),
  KucunNum: offer.stock,
  Inventory: offer.stock,
  MinJsNum: offer.step,
  Unit: offer.unit,
  TradeType: offer.tradeType,
});

/**
 * The offer's owner pays here, so `SalesAmount` is what the customer gets for the smallest amount.
 */
export const toReceiveOffer = (offer: Offer): ReceiveOffer => ({
  ...offerFields(offer),
  SalesAmount: proceedsOf(offer, offer.least),
  SinglePrice: unitPriceOf(offer),
  MaxReceiveCount: offer.most,
  MaxNum: offer.most,
  TotalNum: offer.stock,
});
