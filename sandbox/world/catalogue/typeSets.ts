/*
 * Describes goods types as plain seeds and groups them into the sets that games choose from. Small
 * helpers copy a seed with some fields changed, so sets can share one definition. `buildGame`
 * later turns a set into catalogue entries and takes ids from the order, so moving a seed within a
 * set changes the ids of its goods types.
 */
import { GoodsTypeProperty as Property } from '#/core/api/game/goodsTypes';
import { OrderDealType } from '#/core/api/order/codes';
import type { Spelled } from '#/sandbox/world/catalogue/routeShapes';

export interface TypeSeed {
  name: Spelled;
  /**
   * Also decides the deal types when `dealTypes` is absent. A property without an entry in
   * `DEAL_TYPES`, such as `Coupons`, ends up with none, so users can't sell it.
   */
  property: Property;
  /**
   * Names alone, because a child takes all other fields from its parent: "武器" has the property and
   * `sortsByDelivery` of "装备".
   */
  children?: Spelled[];
  unit?: string;
  allServers?: boolean;
  sortsByDelivery?: boolean;
  /** How users can sell it, if not in all the ways of its property. */
  dealTypes?: OrderDealType[];
  /** Only a certified merchant may publish it. */
  merchantsOnly?: boolean;
}

const coins: TypeSeed = {
  name: '游戏币 you xi bi',
  property: Property.Coins,
  unit: '万金',
  sortsByDelivery: true,
};
/**
 * A second type with the property `Coins`, so code that looks at the property treats it like
 * "游戏币". Fourth in `rich`, it gets the id `G101T4` in game 101, and its children `G101T4T1` and
 * `G101T4T2`.
 */
const crystals: TypeSeed = {
  name: '灵石 ling shi',
  property: Property.Coins,
  unit: '个',
  children: ['上品灵石 shang pin ling shi', '中品灵石 zhong pin ling shi'],
};
const account: TypeSeed = { name: '账号 zhang hao', property: Property.Account };
/**
 * Its property allows `Mall` as well as `Account`, while the plain account type allows `Account`
 * alone.
 */
const finishedAccount: TypeSeed = {
  name: '成品号 cheng pin hao',
  property: Property.AccountVariant,
  children: ['高战号 gao zhan hao', '收藏号 shou cang hao'],
};
const equipment: TypeSeed = {
  name: '装备 zhuang bei',
  property: Property.Equipment,
  children: ['武器 wu qi', '防具 fang ju', '首饰 shou shi'],
  sortsByDelivery: true,
};
const materials: TypeSeed = { name: '材料 cai liao', property: Property.Equipment };
const mounts: TypeSeed = { name: '坐骑 zuo qi', property: Property.Equipment, merchantsOnly: true };

/** Customer service helps sellers who deliver these themselves. */
const assisted = (seed: TypeSeed): TypeSeed => ({
  ...seed,
  dealTypes: [OrderDealType.ServiceDelivery, OrderDealType.SellerDelivery],
});

/**
 * `allServers` becomes `IsAll: 1` in the catalogue.
 */
const forAllServers = (name: Spelled, property: Property): TypeSeed => ({
  name,
  property,
  allServers: true,
});
const coupons = { ...forAllServers('点券 dian quan', Property.Coupons), unit: '点券' };
const passes: TypeSeed = {
  ...forAllServers('时长卡 shi chang ka', Property.Coupons),
  unit: '张',
  children: ['月卡 yue ka', '季卡 ji ka'],
};
/**
 * Unlike the other types for all servers, users can sell this one, since `AddedService` has
 * default deal types.
 */
const boosting = forAllServers('代练 dai lian', Property.AddedService);
const topUp = forAllServers('手游充值 shou you chong zhi', Property.MobileTopUp);

/**
 * An empty set also removes the goods type level from the game's level list.
 */
export const TYPES = {
  none: [],
  coinsOnly: [coins],
  accountsOnly: [account],
  coinRecovery: [{ name: '哈夫币回收 ha fu bi hui shou', property: Property.Equipment }],
  /** One type with one child type, which trades in one way. */
  single: [{ ...materials, children: ['灵木 ling mu'], dealTypes: [OrderDealType.SellerDelivery] }],
  classic: [coins, account, equipment, coupons],
  /** More than a tab strip can show at once. */
  rich: [
    coins,
    account,
    assisted(equipment),
    crystals,
    assisted(materials),
    mounts,
    coupons,
    passes,
    boosting,
  ],
  mobile: [account, assisted(coins), topUp],
  mobileRich: [
    account,
    finishedAccount,
    topUp,
    forAllServers('首充 shou chong', Property.FirstCharge),
    forAllServers('续充 xu chong', Property.Renewal),
    forAllServers('代充 dai chong', Property.AgentTopUp),
    forAllServers('苹果充值 ping guo chong zhi', Property.AppleIdTopUp),
    coins,
  ],
} satisfies Record<string, TypeSeed[]>;
