import {
  type MallKind,
  type MallOffer,
  type MallOfferChange,
  type NewMallOffer,
  type NewReceiveOffer,
  OfferStatus,
  type ReceiveOffer,
  type ReceiveOfferChange,
} from '#/core/api/goods/merchantOffers';
import type { OfferTerms } from './terms';
import { type PickedGoods, typeOf } from './usePickedGoods';

// A new offer also sends the price of one unit, unrounded. An edited offer sends only the units per yuan, although that
// field is called `UnitPrice`.

const placeOf = (goods: PickedGoods) => ({ LastId: goods.lastId, GoodsType: typeOf(goods) });
const statusOf = ({ status = OfferStatus.OffShelf }: OfferTerms) => status;

export const newReceiveOffer = (goods: PickedGoods, terms: OfferTerms): NewReceiveOffer => ({
  State: statusOf(terms) === OfferStatus.OnShelf ? '收货中' : '下架',
  ...placeOf(goods),
  SinglePrice: 1 / Number(terms.price),
  TotalNum: Number(terms.stock),
  MinNum: Number(terms.least),
  MaxNum: Number(terms.most),
  PcOrMove: 'RN',
  SingleCount: terms.price,
});

export const newMallOffer = (
  MerchantType: MallKind,
  goods: PickedGoods,
  terms: OfferTerms,
  TradeType?: number,
): NewMallOffer => ({
  Status: statusOf(terms),
  MerchantType,
  ...placeOf(goods),
  UnitPrice: 1 / Number(terms.price),
  Inventory: Number(terms.stock),
  SingleCount: Number(terms.price),
  ...(TradeType !== undefined && { TradeType }),
});

export const receiveOfferChange = ({ ShopNo }: ReceiveOffer, terms: OfferTerms): ReceiveOfferChange => ({
  GoodsStatus: statusOf(terms),
  MaxQuantity: Number(terms.most),
  MinQuantity: Number(terms.least),
  UnitPrice: terms.price,
  TotalQuantity: Number(terms.stock),
  ShopNumber: ShopNo,
});

export const mallOfferChange = (
  { ShopNumber, IsTrusteeship }: MallOffer,
  terms: OfferTerms,
): MallOfferChange => ({
  GoodsStatus: statusOf(terms),
  UnitPrice: terms.price,
  Inventory: Number(terms.stock),
  ShopNumber,
  IsTrusteeship,
});
