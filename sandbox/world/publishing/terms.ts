/*
 * Works out the terms on which goods can be published, together with the attribute fields that the
 * seller is asked for. `publishTermsOf` starts from general terms and lays those of the game, of
 * the deal type and, for account types, of `accountTermsOf` over them. The fields come from
 * `ASKED`, picked by the property of the first goods type found for the id, and `toField` numbers
 * them by their place in the list.
 */
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { type AttrFormField, DepositRule, PaymentWay, type PublishShop } from '#/core/api/goods/publishing';
import { AttributeKind as Kind } from '#/core/api/goods/shopAttributes';
import { OrderDealType } from '#/core/api/order/codes';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { gameOf, goodsTypesOf } from '#/sandbox/world/catalogue/lookups';
import {
  ACCOUNT_ATTRIBUTES,
  type Attribute,
  COIN_ATTRIBUTES,
  EQUIPMENT_ATTRIBUTES,
} from '#/sandbox/world/goods/attributes';
import { accountTermsOf, isAccountType } from '#/sandbox/world/publishing/accountTerms';

interface Asked extends Omit<Attribute, 'identify'> {
  unit?: string;
  tips?: string;
}

export const REMINDER: Asked = {
  name: '防骗提醒',
  kind: Kind.Single,
  values: ['我已知晓：平台不会收取任何保证金', '暂不了解'],
};

/**
 * The order sets the field ids. `kind` must follow the spread in the power entry, or the
 * attribute's own kind would win.
 */
const OF_ACCOUNTS: Asked[] = [
  { ...ACCOUNT_ATTRIBUTES.calling, tips: '请选择账号内满级角色的职业，可多选。' },
  { ...ACCOUNT_ATTRIBUTES.level, unit: '级' },
  { ...ACCOUNT_ATTRIBUTES.power, kind: Kind.TextRange, unit: '10' },
  ACCOUNT_ATTRIBUTES.sex,
  ACCOUNT_ATTRIBUTES.binding,
];

/** The attributes that sellers fill in. Accounts and equipment each have every kind of field. */
const ASKED: Partial<Record<string, Asked[]>> = {
  [GoodsTypeProperty.Account]: OF_ACCOUNTS,
  [GoodsTypeProperty.AccountVariant]: OF_ACCOUNTS,
  [GoodsTypeProperty.Coins]: [COIN_ATTRIBUTES.handover, REMINDER],
  [GoodsTypeProperty.Equipment]: [
    { ...EQUIPMENT_ATTRIBUTES.quality, tips: '品质以游戏内显示为准，套装请选择全部品质。' },
    { ...EQUIPMENT_ATTRIBUTES.refinement, unit: '10' },
    { name: '等级', kind: Kind.NumberRange, unit: '级' },
    { name: '绑定', kind: Kind.Select, values: ['未绑定', '可解绑', '已绑定'] },
    REMINDER,
  ],
};

/**
 * Ids come from the position alone, so moving an entry changes them, and two goods types share the
 * same ids. Row 1 gets TypeId 302, and its second value 30202. A row has room for 100 values: the
 * 101st of row 0 would get 30201, the first id of row 1.
 */
const toField = ({ name, kind, values, unit, tips }: Asked, row: number) => ({
  TypeId: 301 + row,
  TypeName: name,
  FormType: kind as number,
  Unit: unit ?? '',
  MDescribeInfo: tips ?? '',
  AttributeValueList: (values ?? []).map((ValueName, index) => ({
    ValueId: (301 + row) * 100 + index + 1,
    ValueName,
  })),
});

/**
 * An id without a goods type, or a property missing from `ASKED`, gives an empty list.
 */
export const attributesAskedOf = (goodsTypeId: string): AttrFormField[] =>
  (ASKED[goodsTypesOf(goodsTypeId)[0]?.Property ?? ''] ?? []).map(toField);

const PERIODS = [24, 72, 168].map((PassDay, index) => ({ ID: `safeguard-${index + 1}`, PassDay }));

/** Each deal type treats deposit, safe-guard and payout in its own way. */
const BY_DEAL_TYPE: Partial<Record<OrderDealType, PublishShop>> = {
  [OrderDealType.SellerDelivery]: {
    PaymentWay: PaymentWay.BankCard,
    CashModel: { IsForceCash: DepositRule.Forced, CashMoney: 5 },
    LastDealTime: [8, 24],
  },
  [OrderDealType.Mall]: {
    CashModel: { IsForceCash: DepositRule.NotOffered, CashMoney: 0 },
    SafeGurardConfig: { IsForce: true, GameSafeGuradConfig: PERIODS },
    LastDealTime: [13, 8],
  },
};

/** The lowest price that published goods can have. `GOODS.noPictures` costs less, so it takes no bid. */
export const minPriceOf = (goodsTypeId: string) =>
  goodsTypesOf(goodsTypeId)[0]?.Property === GoodsTypeProperty.Coupons ? 0 : 10;

/** Only the flagship limits the price. */
const boundsOf = (lastId: string) =>
  gameOf(lastId) === GAMES.flagship
    ? { MinShopPrice: 5, MaxShopPrice: 5000 }
    : { MinShopPrice: 0, MaxShopPrice: 0 };

/**
 * Later spreads win and replace a key whole, without merging inside it. A mall deal so gets its
 * own `CashModel` and forced safeguard but keeps `PaymentWay.Platform`. An unlisted deal type adds
 * nothing, nor does a goods type that isn't an account.
 */
export const publishTermsOf = (lastId: string, goodsTypeId: string, dealType: number): PublishShop => ({
  GoodsAttributesList: attributesAskedOf(goodsTypeId),
  PaymentWay: PaymentWay.Platform,
  // 2 leaves the deposit to the seller.
  CashModel: { IsForceCash: 2, CashMoney: 5 },
  SafeGurardConfig: { IsForce: false, GameSafeGuradConfig: PERIODS },
  LastDealTime: [0, 24],
  ...boundsOf(lastId),
  MaxPublishCount: 99,
  OverDay: 30,
  ...BY_DEAL_TYPE[dealType as OrderDealType],
  ...(isAccountType(goodsTypeId) && accountTermsOf(lastId)),
});
