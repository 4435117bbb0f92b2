import type { PremiumConfig } from '#/core/api/bx/insurance';
import type { NamedGoodsLine, NamedOrder } from '#/core/orders/gameNames';
import { type Bar, buyerBar, sellerBar } from './bars';
import { insuredGoods } from './insurance';
import { SINGLE_SCREEN_OPTIONS, USUAL_OPTIONS } from './options';

const line = (DealType: number, details?: Partial<NamedGoodsLine>): NamedGoodsLine => ({
  GoodsId: 'G1',
  Title: '满级剑客',
  DealType,
  DealPrice: 100,
  GoodsCount: 1,
  LastOtherId: 'server',
  ShopType: 'child',
  lastIdNew: 'node',
  GoodsTypeIdNew: 'type',
  ...details,
});

const order = (deal: number, Status: number, details?: Partial<NamedOrder>): NamedOrder => ({
  Id: 'A1',
  Status,
  CurrentRole: 1,
  Price: 100,
  BuyInsuranceType: -1,
  Goods: [line(deal)],
  ...details,
});

const read = (bar: Bar) => bar.map((row) => row.map(({ label }) => label).join(' ')).join(' / ');

const refund = { IsShowRefund: true };

test.each<[number, number, Partial<NamedOrder>, string]>([
  [9, 4, {}, '立即支付'],
  [10, 2, {}, '提醒发货'],
  [9, 2, {}, ''],
  [11, 11, {}, '确认收货'],
  [1, 11, {}, ''],
  [5, 25, {}, '确认收货'],
  [2, 25, {}, ''],
  [3, 27, {}, ''],
  [3, 15, { IsAllowScreenShot: true, IsAllowSubmit: true }, '提取账号 看图确认'],
  [1, 27, { IsAllowScreenShot: true, IsAllowSubmit: true }, ''],
  [6, 1, { IsComment: true, ServiceState: '等待处理' }, '查看售后 已评 打赏'],
  [9, 1, {}, '申请售后'],
  [9, 26, {}, '申请售后 评价 打赏'],
  [3, 26, refund, '申请售后 查看退款 评价 打赏'],
  [3, 26, { ...refund, IsAllowSubmit: true }, '查看退款 提取账号 评价 打赏 / 申请售后'],
  [3, 3, { IsAllowSubmit: true }, '提取账号 未支付取消'],
  [12, 3, refund, '申请售后 查看退款'],
  [13, 1, {}, '申请售后'],
  [13, 4, {}, ''],
  [1, 1, { Goods: [] }, ''],
])("the buyer's bar of deal type %p in status %p with %j is %p", (deal, status, details, shown) => {
  expect(read(buyerBar(order(deal, status, details), [], USUAL_OPTIONS))).toBe(shown);
});

test.each<[number, number, Partial<NamedOrder>, string]>([
  [1, 2, { AllowModifyForm: true }, '修改表单'],
  [1, 2, {}, ''],
  [2, 2, { AllowModifyForm: true }, ''],
  [3, 23, { AllowModifyForm: true }, ''],
  [1, 1, { AllowModifyForm: true, ServiceInfoId: 'S1' }, '查看售后 评价 打赏'],
  [9, 26, { IsComment: true }, '申请售后 已评 打赏'],
  [1, 3, refund, '申请售后'],
  [1, 3, {}, ''],
])("the seller's bar of deal type %p in status %p with %j is %p", (deal, status, details, shown) => {
  expect(read(sellerBar(order(deal, status, details)))).toBe(shown);
});

describe('extra insurance', () => {
  const config: PremiumConfig = { LastId: 'node', GoodsType: 'type', Exists: true, LowestAmount: 100 };
  const withJPLine = order(3, 2, {
    Goods: [line(3), line(3, { GoodsTypeIdNew: 'other', IsJPAccount: true })],
  });

  test.each<[string, NamedOrder, Partial<PremiumConfig>, boolean]>([
    ['at the lowest amount', order(3, 2), {}, true],
    ['for an unknown deal type', order(13, 2), {}, true],
    ['below the lowest amount', order(3, 2, { Price: 99.99 }), {}, false],
    ['where none exists', order(3, 2), { Exists: false }, false],
    ['for another goods type', order(3, 2), { GoodsType: 'other' }, false],
    ['twice', order(3, 2, { BuyInsuranceType: 0 }), {}, false],
    ['before payment', order(3, 4), {}, false],
    ['under review', order(3, 23), {}, false],
    ['for a top-up', order(8, 2), {}, false],
    ['beside a JP account', withJPLine, {}, false],
  ])('%s', (_, insured, change, isOffered) => {
    const bar = buyerBar(insured, [{ ...config, ...change }], USUAL_OPTIONS);
    expect(read(bar).includes('追加投保')).toBe(isOffered);
  });

  test('the single-screen list insures a JP account, by the last matching configuration', () => {
    const premiums = [config, { ...config, GoodsType: 'other', Exists: false }, { ...config, LastId: 'far' }];
    expect(read(buyerBar(withJPLine, premiums, SINGLE_SCREEN_OPTIONS))).toBe('追加投保 提醒发货');
    expect(insuredGoods(withJPLine, premiums, 'lastConfig')).toEqual({
      LastId: 'node',
      GoodsTypeId: 'other',
    });
    expect(insuredGoods(withJPLine, premiums, 'firstLine')).toEqual({ LastId: 'node', GoodsTypeId: 'type' });
  });
});
