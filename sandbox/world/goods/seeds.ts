/*
 * Defines the hand-made goods of the sandbox and how many goods a type should list. The small
 * builders `account`, `coins` and `topUp` fill in what their kind has in common and go through
 * `seed`, which gives each seed its number as the module loads. `NAMED` collects the results under
 * a key for the case they stand for. From it come the list of seeds and `GOODS`, which maps each
 * key to its number, so that other modules can refer to goods without repeating a number.
 */
import { GoodsDealType as Deal, GoodsSecurityCode as Security } from '#/core/api/goods/codes';
import { ShopState, type VerificationReport } from '#/core/api/goods/shopDetail';
import { pictures } from '#/sandbox/art/pictures';
import type { CatalogueGame } from '#/sandbox/world/catalogue/build';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { COIN_BUY_FORM_TYPE } from '#/sandbox/world/forms/forms';
import { listingNumber } from '#/sandbox/world/goods/listing';
import type { Goods } from '#/sandbox/world/goods/record';

/** Fields that a seed leaves out are invented to suit its goods type. */
export interface GoodsSeed extends Partial<Goods> {
  /**
   * A seed must give only the game and the type; the fields taken over from `Goods`, even the
   * number, are optional.
   */
  game: CatalogueGame;
  /** The name of a goods type or a child type. */
  type: string;
  /** The handle of the seller's account. */
  owner?: string;
}

const { flagship, mobileFlagship, crossServer, closed } = GAMES;

/**
 * Entries in `ColumnList` hold words as their values, while those in `ImageList` hold pictures.
 */
const REPORT: VerificationReport = {
  ColumnList: [
    { Name: '实名认证', CheckedValues: ['可二次实名'] },
    { Name: '手机绑定', CheckedValues: ['已绑定', '可换绑'] },
    { Name: '处罚记录', CheckedValues: ['无'] },
  ],
  ImageList: [
    { Name: '角色信息', CheckedValues: pictures.screenshots('report hero', 3) },
    { Name: '背包仓库', CheckedValues: [1, 4].map((page) => pictures.screenshot('report hero', page)) },
  ],
  KefuInfo: {
    Avatar: pictures.avatar('小岚'),
    NickName: '验号客服小岚',
    VerificationTime: '2025-03-18 10:26:00',
  },
};

/**
 * Shared by all prefixes and raised before use, so the first seed gets 1. Numbers follow the order
 * in which the seeds are evaluated: adding one in the middle shifts the serial of those after it,
 * so refer to goods through `GOODS` and not by a literal number.
 */
let serial = 0;
/**
 * `details` is spread last and therefore wins over the number, game and type given here. Fields
 * that are not passed stay absent, which leaves them to be invented later.
 */
const seed = (prefix: string, game: CatalogueGame, type: string, details: Partial<GoodsSeed> = {}) => ({
  number: listingNumber(prefix, ++serial),
  game,
  type,
  ...details,
});
/**
 * Only for accounts of the flagship game; those of other games call `seed` with the same prefix.
 */
const account = (details?: Partial<GoodsSeed>) => seed('ZH', flagship, '账号', details);
/**
 * The deal type in `details` picks the prefix: `DB` for delivery by the seller, otherwise `JS`.
 * The title is built from the arguments, so 7500 and 100 give "7500万金=100元". Pass the price as an
 * argument, since one in `details` would replace the price but not the title.
 */
const coins = (count: number, price: number, details?: Partial<GoodsSeed>) =>
  seed(details?.dealType === Deal.SellerDelivery ? 'DB' : 'JS', flagship, '游戏币', {
    dealType: Deal.ServiceDelivery,
    title: `${count}万金=${price}元`,
    units: { count, name: '万金' },
    price,
    stock: 20,
    ...details,
  });
/**
 * The title and the original price both say 100, so a price of 45 is 45% of the original. A top-up
 * of another value has to override both, as `soldOutRenewal` does.
 */
const topUp = (type: string, price: number) =>
  seed('SY', mobileFlagship, type, {
    title: `${type} 100元档 到账1000星钻`,
    price,
    originalPrice: 100,
    owner: 'merchant',
  });

/**
 * Stands outside `NAMED` because `edited` needs its number for `replacedBy`, and an object literal
 * can't refer to its own entries while it is being built. It is evaluated first, so it takes
 * serial 1.
 */
const reissued = account({
  title: '【96级琴师】降价重上 绝版典藏外观 宝石全满级',
  price: 520,
  version: 2,
  attributes: { 职业: '琴师', 等级: '96级', 战力: '74万', 性别: '女角色', 绑定: '可换绑' },
});

/**
 * `satisfies` checks each entry as a `GoodsSeed` but keeps the exact keys, so a misspelt name on
 * `GOODS` fails to compile. Entries set just the fields that their case depends on.
 * `everyGuarantee` filters for numbers because the values of a numeric enum also include its
 * names, and it leaves out `AutoSend`, which the search reads from a flag of its own.
 * `soldOutRenewal` spreads a finished top-up and then overrides it, so it keeps the number drawn
 * by that call.
 */
const NAMED = {
  /** Both kinds of screenshots, a report, several guarantees; takes bids and can be transferred. */
  account: account({
    title: '【110级剑客】186万战力 六件神话毕业装 绝版坐骑踏云麒麟 一手自练',
    price: 1280,
    attributes: { 职业: '剑客', 等级: '110级', 战力: '186万', 性别: '女角色', 绑定: '可换绑' },
    description:
      '<p>开服玩到现在，六件神话毕业装，宝石全满级。</p><p>工作忙退游，支持验号，换绑全程配合。</p>',
    guarantees: [
      Security.PermanentCoverIncluded,
      Security.CertifiedScreenshots,
      Security.Transferable,
      Security.Insurable,
    ],
    sellerPictures: pictures.screenshots('report hero', 5),
    officialPictures: pictures.screenshots('report hero', 2),
    report: REPORT,
    acceptsBids: true,
    pinned: true,
    roleName: '剑心通明',
  }),
  merchantAccount: account({ owner: 'merchant', price: 860, guarantees: [Security.MerchantCover] }),
  everyGuarantee: account({
    owner: 'merchant',
    title:
      '【120级御灵师】258万战力 全服前十 全图鉴收集 十二套限定时装 稀有坐骑×36 宝石全满级 仓库材料够用三个赛季 到手即玩',
    attributes: { 职业: '御灵师', 等级: '120级', 战力: '258万', 性别: '男角色', 绑定: '可二次实名' },
    guarantees: Object.values(Security)
      .filter((code) => typeof code === 'number')
      .filter((code) => code !== Security.AutoSend),
  }),
  officialPicturesOnly: account({
    guarantees: [Security.CertifiedScreenshots],
    sellerPictures: [],
    officialPictures: pictures.screenshots('official', 5),
  }),
  /** Its description holds a picture and a script. */
  unsafeDescription: account({
    description: `<p>仓库一览：</p><img src="${pictures.screenshot('vault', 1)}"><script>alert(1)</script>`,
  }),
  assigned: account({ price: 300, buyPassword: '668899', acceptsBids: true }),
  awaitingPictures: account({ awaitsOfficialPictures: true }),
  underReview: account({ state: ShopState.AwaitingReview }),
  rejected: account({
    state: ShopState.Rejected,
    failRemark: '截图中的角色等级与填写的不一致，请重新上传截图后提交审核。',
  }),
  withdrawn: account({ state: ShopState.OffShelf }),
  soldOut: account({ stock: 0 }),
  reissued,
  edited: account({ replacedBy: reissued.number }),
  mobileAccount: seed('ZH', mobileFlagship, '高战号', { price: 468, originalPrice: 520, acceptsBids: true }),
  underMaintenance: seed('ZH', closed, '账号'),

  coins: coins(7500, 100, { bestRatio: true, deliverySeconds: 180, guarantees: [Security.Insurable] }),
  sellerCoins: coins(3400, 50, { dealType: Deal.SellerDelivery, deliverySeconds: 600 }),
  autoSendCoins: coins(650, 10, {
    dealType: Deal.SellerDelivery,
    owner: 'merchant',
    autoSend: true,
    stock: 500,
    attributes: { 交易方式: '邮寄交易' },
  }),
  crossServerCoins: seed('JS', crossServer, '游戏币', { dealType: Deal.ServiceDelivery }),

  equipment: seed('JS', flagship, '武器', {
    dealType: Deal.ServiceDelivery,
    price: 268,
    stock: 3,
    listedStock: 5,
    acceptsBids: true,
  }),
  sellerEquipment: seed('DB', flagship, '防具', { dealType: Deal.SellerDelivery, price: 88, stock: 5 }),
  noPictures: seed('DB', flagship, '首饰', {
    dealType: Deal.SellerDelivery,
    price: 8,
    sellerPictures: [],
    acceptsBids: true,
  }),
  pointCard: seed('DB', flagship, '点券'),

  firstCharge: topUp('首充', 45),
  renewal: topUp('续充', 68),
  topUp: topUp('代充', 85),
  /** Its buyer fills in a form that other coins don't have. */
  ownFormCoins: seed('JS', crossServer, '游戏币', {
    dealType: Deal.ServiceDelivery,
    buyFormType: COIN_BUY_FORM_TYPE,
  }),
  /** Takes the purchase password 668899 and can be transferred. Its goods type has the property `AccountVariant`. */
  assignedTransferable: seed('ZH', mobileFlagship, '收藏号', {
    price: 600,
    buyPassword: '668899',
    guarantees: [Security.Transferable],
  }),
  insuredAccount: seed('ZH', crossServer, '账号', { price: 320, guarantees: [Security.SellerInsured] }),
  roomEquipment: seed('JS', GAMES.roomNumbers, '武器', {
    dealType: Deal.ServiceDelivery,
    price: 36,
    stock: 4,
  }),
  joinedServerCoins: seed('JS', crossServer, '游戏币', { lastId: nodeNamed(crossServer, '广东2区').Id }),
  soldOutRenewal: {
    ...topUp('续充', 1398),
    title: '续充 1998元档 限量典藏礼包',
    originalPrice: 1998,
    stock: 0,
  },
  /** As many pictures as goods can have. */
  everyPicture: seed('DB', GAMES.oneLevel, '武器', {
    dealType: Deal.SellerDelivery,
    price: 198,
    sellerPictures: pictures.screenshots('armoury', 36),
  }),
  takenDown: account({ state: ShopState.OffShelf, failRemark: '商品描述含有联系方式，已被平台下架。' }),
  rejectedEquipment: seed('JS', flagship, '防具', {
    dealType: Deal.ServiceDelivery,
    state: ShopState.Rejected,
    failRemark: '商品截图不清晰，请重新上传。',
  }),
  expired: seed('DB', flagship, '武器', {
    dealType: Deal.SellerDelivery,
    price: 128,
    stock: 4,
    state: ShopState.Expired,
  }),
  expiredWithDeposit: seed('DB', flagship, '首饰', {
    dealType: Deal.SellerDelivery,
    price: 66,
    stock: 6,
    state: ShopState.Expired,
    guarantees: [Security.Deposit],
  }),
  /** The platform may log in and take the pictures. */
  officialAccount: seed('ZH', mobileFlagship, '账号', {
    state: ShopState.AwaitingReview,
    price: 980,
    sellerPictures: [],
    awaitsOfficialPictures: true,
  }),
} satisfies Record<string, GoodsSeed>;

/**
 * In the order of the keys above. `reissued` appears once, at its place in `NAMED`, although its
 * number was drawn first.
 */
export const NAMED_GOODS: GoodsSeed[] = Object.values(NAMED);

/** The numbers of the goods that tests, journeys and the tour refer to. */
export const GOODS = Object.fromEntries(
  Object.entries(NAMED).map(([name, { number }]) => [name, number]),
) as Record<keyof typeof NAMED, string>;

/** How many goods a type lists. The flagship's counts are for tests of paging; elsewhere a few are enough. */
export function shelfSize(game: CatalogueGame, type: string) {
  const edges: Record<string, number> = { 账号: 45, 游戏币: 40, 装备: 20, 坐骑: 0 };
  // `??` lets the 0 for 坐骑 stand, which keeps that type empty; `||` would turn it into 6. Types
  // without an entry get 6.
  if (game === flagship) return edges[type] ?? 6;
  return game.IsHot ? 8 : 4;
}
