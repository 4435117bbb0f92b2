/*
 * Makes up goods for the sandbox from a catalogue type and a seed string. inventGoods creates one
 * dice from the seed, picks an inventor by the type's property and lays the result over common
 * defaults. Inventors take all their random choices from that dice, so adding, removing or
 * reordering a draw can change the goods that an existing seed gives. Number, owner, server and
 * creation time are left to the caller.
 */
import { GoodsTypeProperty as Property } from '#/core/api/game/goodsTypes';
import { GoodsDealType, GoodsSecurityCode as Security } from '#/core/api/goods/codes';
import { ShopState } from '#/core/api/goods/shopDetail';
import { type Dice, diceFor } from '#/sandbox/art/dice';
import { type Emblem, pictures } from '#/sandbox/art/pictures';
import type { CatalogueGoodsType } from '#/sandbox/world/catalogue/build';
import { ACCOUNT_ATTRIBUTES, COIN_ATTRIBUTES, EQUIPMENT_ATTRIBUTES } from '#/sandbox/world/goods/attributes';
import type { Goods } from '#/sandbox/world/goods/record';
import { product } from '#/sandbox/world/money';

/**
 * Title, price and deal type are required because inventGoods has no default for them; an inventor
 * may leave out the rest.
 */
type Invention = Pick<Goods, 'title' | 'price' | 'dealType'> & Partial<Goods>;
type Inventor = (dice: Dice, type: CatalogueGoodsType, seed: string) => Invention;

const eitherDelivery = (dice: Dice) =>
  dice.pick([GoodsDealType.ServiceDelivery, GoodsDealType.SellerDelivery]);

/**
 * The drawn values are kept in constants because the title, the description and the attributes
 * repeat them, and a second draw could make them disagree.
 */
const account: Inventor = (dice, _type, seed) => {
  const { calling, level, power, sex, binding } = ACCOUNT_ATTRIBUTES;
  const who = dice.pick(calling.values);
  const rank = dice.between(60, 120);
  const might = dice.between(18, 260);
  const boast = dice.pick([
    '全身传说套装',
    '六件神话毕业装',
    '满星限定英雄',
    '绝版典藏外观',
    '全图鉴收集',
    '赛季王者称号',
  ]);
  const extra = dice.pick(['稀有坐骑×12', '仓库材料充足', '送大量灵石', '多套限定时装', '宝石全满级']);
  const close = dice.pick(['到手即玩', '一手自练', '退游诚心出', '无处罚记录']);
  // The price grows with might: 100 at a factor of 5 costs 508. The level and power strings start
  // with their number, since the range search parses them from the front.
  return {
    dealType: GoodsDealType.Account,
    title: `【${rank}级${who}】${might}万战力 ${boast} ${extra} ${close}`,
    price: might * dice.between(4, 12) + 8,
    stock: 1,
    attributes: {
      [calling.name]: who,
      [level.name]: `${rank}级`,
      [power.name]: `${might}万`,
      [sex.name]: dice.pick(sex.values),
      [binding.name]: dice.pick(binding.values),
    },
    guarantees: dice.pick<Security[]>([
      [Security.PermanentCoverIncluded, Security.Insurable],
      [Security.PermanentCoverOffered, Security.Transferable],
      [Security.RetrievalCover, Security.Deposit],
      [Security.MerchantCover, Security.Insurable],
    ]),
    description: `<p>${boast}，${extra}。</p><p>${close}，支持验号，换绑全程配合。</p>`,
    sellerPictures: pictures.screenshots(seed, dice.between(2, 5)),
    acceptsBids: dice.pick([true, false]),
    timesSold: dice.between(0, 2),
  };
};

/**
 * The price is drawn first and the count follows from it: 100 yuan at 65 a yuan gives 6500 units.
 * A type without a unit of its own counts in 金. Stock is not set here, so it comes from the
 * defaults and is separate from the count.
 */
const coins: Inventor = (dice, { unit = '金' }) => {
  const price = dice.pick([30, 50, 100, 200, 300, 500]);
  const count = price * dice.between(58, 72);
  return {
    dealType: eitherDelivery(dice),
    title: `${count}${unit}=${price}元`,
    price,
    units: { count, name: unit },
    attributes: { [COIN_ATTRIBUTES.handover.name]: dice.pick(COIN_ATTRIBUTES.handover.values) },
    guarantees: dice.pick<Security[]>([[Security.InStock], [Security.Deposit, Security.Insurable]]),
    description: '<p>纯手工打金，来源安全，下单后请保持角色在线。</p>',
    deliverySeconds: dice.pick([60, 170, 300, 480, 900, 1500, 0]),
  };
};

type Gear = [name: string, emblem: Emblem];

/**
 * Keyed by the name of the goods type. The tuple type demands at least one entry per key, so there
 * is something to pick.
 */
const GEAR: Record<string, [Gear, ...Gear[]]> = {
  武器: [
    ['长剑', 'sword'],
    ['战弓', 'bow'],
    ['法杖', 'staff'],
  ],
  防具: [
    ['壁垒', 'shield'],
    ['战冠', 'crown'],
  ],
  首饰: [
    ['灵玉', 'gem'],
    ['宝冠', 'crown'],
  ],
};

const equipment: Inventor = (dice, type, seed) => {
  const { quality, refinement } = EQUIPMENT_ATTRIBUTES;
  // A type name that GEAR lacks falls back to these general items, so new equipment types work
  // without an entry.
  const [thing, emblem] = dice.pick<Gear>(
    GEAR[type.Name] ?? [
      ['秘卷', 'scroll'],
      ['灵药', 'potion'],
      ['宝匣', 'chest'],
    ],
  );
  const grade = dice.pick(quality.values);
  const plus = dice.between(7, 18);
  const name = dice.pick(['霜华', '赤霄', '龙吟', '星陨', '幽冥', '破晓', '流光']);
  // A +10 item at a factor of 20 costs 200. The emblem picture comes before the screenshot because
  // the short detail shows the first seller picture.
  return {
    dealType: eitherDelivery(dice),
    title: `+${plus} ${grade}·${name}${thing} ${dice.pick(['满属性 未绑定', '双暴击词条', '极品词条 可交易'])}`,
    price: plus * dice.between(6, 40),
    stock: dice.between(1, 5),
    attributes: { [quality.name]: grade, [refinement.name]: `+${plus}` },
    guarantees: [Security.Insurable],
    description: '<p>属性见截图，同服当面交易。</p>',
    sellerPictures: [pictures.item(seed, emblem), pictures.screenshot(seed, 1)],
    deliverySeconds: dice.pick([240, 600, 1200]),
  };
};

/**
 * Takes the deal type first and returns an inventor, so the kinds of top-up in INVENTORS share one
 * body and differ only in that type.
 */
const topUp =
  (dealType: GoodsDealType): Inventor =>
  (dice, { Name }, seed) => {
    const face = dice.pick([30, 68, 98, 128, 198, 328, 648]);
    // The face value stays as the original price and the price is a share of it: 128 at a draw of
    // 50 costs 64. The title promises ten 星钻 per yuan, here 1280.
    return {
      dealType,
      title: `${Name} ${face}元档 到账${face * 10}星钻 ${dice.pick(['官方渠道', '极速到账', '赠月卡礼包'])}`,
      originalPrice: face,
      price: product(face, dice.between(45, 92) / 100),
      stock: 999,
      description: '<p>正规渠道充值，一般 10 分钟内到账。</p>',
      sellerPictures: [pictures.item(seed, dice.pick<Emblem>(['gem', 'gift', 'chest']))],
    };
  };

const coupons: Inventor = (dice, { Name, unit = '点券' }, seed) => {
  const face = dice.pick([30, 50, 100, 200]);
  // 点券 come at 100 to the yuan, so a face of 50 gives 5000. Any other unit is worth ten yuan, so
  // the same face gives 5.
  const count = unit === '点券' ? face * 100 : face / 10;
  return {
    dealType: GoodsDealType.SellerDelivery,
    title: `${Name}直充 ${count}${unit} 秒到账`,
    originalPrice: face,
    price: product(face, dice.between(88, 98) / 100),
    units: { count, name: unit },
    sellerPictures: [pictures.item(seed, 'ticket')],
  };
};

const boosting: Inventor = (dice, _type, seed) => ({
  dealType: GoodsDealType.SellerDelivery,
  title: `${dice.pick(['日常任务包周', '团队副本通关', '竞技场上分', '主线剧情全清'])} 纯手工 可看进度`,
  price: dice.between(3, 30) * 10,
  sellerPictures: [pictures.item(seed, 'flame')],
});

/**
 * The Record type requires an inventor for each property, so a property added to the enum fails
 * the type check until it has one here.
 */
const INVENTORS: Record<Property, Inventor> = {
  [Property.Account]: account,
  [Property.AccountVariant]: account,
  [Property.Coins]: coins,
  [Property.Equipment]: equipment,
  [Property.FirstCharge]: topUp(GoodsDealType.FirstCharge),
  [Property.Renewal]: topUp(GoodsDealType.Renewal),
  [Property.AgentTopUp]: topUp(GoodsDealType.TopUp),
  [Property.MobileTopUp]: topUp(GoodsDealType.TopUp),
  [Property.AppleIdTopUp]: topUp(GoodsDealType.TopUp),
  [Property.Coupons]: coupons,
  [Property.AddedService]: boosting,
};

/** A plausible goods item of a type, the same for the same seed. */
export function inventGoods(type: CatalogueGoodsType, seed: string) {
  const dice = diceFor(seed);
  const invention = INVENTORS[type.Property](dice, type, seed);
  // The invention is spread last and overrides these defaults. Without an original price of its
  // own, the item gets its selling price there, which means no discount. The stock is drawn even
  // when the inventor has set one.
  return {
    goodsTypeId: type.Id,
    state: ShopState.Approved,
    version: 1,
    stock: dice.between(6, 99),
    originalPrice: invention.price,
    guarantees: [],
    attributes: {},
    description: '',
    sellerPictures: [],
    officialPictures: [],
    ...invention,
  };
}
