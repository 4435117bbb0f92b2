/*
 * Flattens a goods record into the short detail of the goods API. Type ids, transferability and
 * added services come from shared helpers, and merchant status is looked up by the owner's id.
 * Goods sold in units also carry their count, unit price and handover.
 */
import { GoodsSecurityCode } from '#/core/api/goods/codes';
import type { GoodsEasyDetail } from '#/core/api/goods/easyDetail';
import { COIN_ATTRIBUTES } from '#/sandbox/world/goods/attributes';
import { typeIdsOf } from '#/sandbox/world/goods/listing';
import type { Goods } from '#/sandbox/world/goods/record';
import type { Merchants } from '#/sandbox/world/merchants/merchants';
import { quotient } from '#/sandbox/world/money';
import { addedServicesOf, isTransferable } from '#/sandbox/world/orders/extras';

export function toEasyDetail(goods: Goods, merchants: Merchants): GoodsEasyDetail {
  const { units, price } = goods;
  // SubTitle relies on the insertion order of the attributes: an invented account shows calling,
  // then level. Without units the spread adds nothing, so those four fields are absent, not empty.
  // Invented coupons have units but no handover attribute and get 当面交易.
  return {
    ShopNumber: goods.number,
    LastId: goods.lastId,
    ...typeIdsOf(goods),
    DealType: goods.dealType,
    Title: goods.title,
    SubTitle: units ? '' : Object.values(goods.attributes).slice(0, 2).join(' '),
    PromotionPrice: price,
    OriginalPrice: goods.originalPrice,
    ...(units && {
      Num: units.count,
      Unit: units.name,
      SinglePrice: quotient(price, units.count, 6),
      TransactionModel: goods.attributes[COIN_ATTRIBUTES.handover.name] ?? '当面交易',
    }),
    Count: goods.stock,
    Security: goods.guarantees.includes(GoodsSecurityCode.SellerInsured) ? 1 : 0,
    IsMerchant: merchants.isMerchant(goods.ownerId),
    IsAutoSend: goods.autoSend ?? false,
    IsAssign: goods.buyPassword !== undefined,
    Transfer: isTransferable(goods) ? 1 : 0,
    BuyFormType: goods.buyFormType ?? 0,
    EditNo: goods.version,
    AppreciationIdList: addedServicesOf(goods).map(({ Id }) => Id),
    ShopFirstImg: goods.sellerPictures[0] ?? '',
  };
}
