import type { ShopDetail } from '#/core/api/goods/shopDetail';
import { flattenGameInfo } from '#/core/queries/gameInfo';
import {
  allowsPriceCut,
  backCurrentTabs,
  guaranteesOf,
  hasCompensationBanner,
  showGoodsPrice,
} from './facts';
import { infoRowsOf } from './infoRows';
import { judgeDistance } from './scrollSpy';
import { judgeGoodsTip } from './tips';

const goods = (fields: object): ShopDetail => ({
  ShopNumber: 'ZH1',
  Title: '',
  LastId: 'server',
  GoodsType: 'type',
  DealType: 3,
  PromotionPrice: 90,
  OriginalPrice: 100,
  ...fields,
});
const ofType = (Property: string) => ({ GoodsType: [{ Name: '装备', Property }, { Name: '武器' }] });

test.each([
  [[9, 5, 11, 10, 13, 5], false, [11, 5], true],
  [[4, 13], true, [13, 4], true],
  [[13], false, [], false],
  [null, true, [], false],
])('orders the guarantees %p (merchant: %p)', (SecurityList, IsMerchant, codes, banner) => {
  const detail = goods({ SecurityList, IsMerchant });
  expect(guaranteesOf(detail).map(({ code }) => code)).toEqual(codes);
  expect(hasCompensationBanner(detail)).toBe(banner);
});

test.each([
  [{ GameInfo: ofType('装备') }, true],
  [{ GameInfo: ofType('手游充值') }, false],
  [{ IsAssign: true }, false],
  [{ IsPriceCut: false }, false],
])('takes bids on %j: %p', (fields, allowed) => {
  expect(allowsPriceCut(goods({ IsPriceCut: true, ...fields }))).toBe(allowed);
});

test('shows the promotion price only in mobile games', () => {
  expect([showGoodsPrice(goods({}), '手机游戏'), showGoodsPrice(goods({}), '网络游戏')]).toEqual([90, 100]);
});

test('has tabs only for screenshots that exist and a report with checks', () => {
  const pictures = { ImageList: [{ Name: '背包', CheckedValues: ['//a'] }] };
  expect(backCurrentTabs(goods({ VerificationReport: pictures }))).toEqual(['商品信息', '交易流程']);
  expect(backCurrentTabs(goods({ KefuPrintscreenList: ['//a'] }))[0]).toBe('商品截图');
});

test('lists the information in order', () => {
  const detail = goods({
    GameInfo: ofType('装备'),
    NumberOfTransactions: 0,
    ShopAttributesList: { 品质: '神话' },
    ProductDescription: '满&nbsp;级',
  });
  const game = { ...flattenGameInfo({ LastId: '' }), IsAll: 1, gameArea: '一区', goodsTypeInfo: '装备' };

  expect(infoRowsOf(detail, game, '担保').map(({ key, value }) => `${key}=${value}`)).toEqual([
    '出售次数=0',
    '交易类型=账号',
    '商品编号=ZH1',
    '游戏区服=全区全服',
    '商品类型=装备/武器',
    '品质=神话',
    '卖家描述=<div>满 级</div>',
    '系统描述=担保',
  ]);
});

describe('the tip at load', () => {
  const edited = { ChangeInfo: { IsChange: true, ShopNumber: 'ZH2' } };
  const withdrawn = { ChangeInfo: { IsChange: true, ShopNumber: 0, Message: '商品已下架' } };
  const shooting = { IsThirdScreenshot: true };
  const closed = { IsClose: true, CanTrade: false };

  test.each([
    [{}, { IsClose: true }, '', ''],
    [withdrawn, {}, '商品已下架', ''],
    [edited, closed, '商品已被卖家编辑 ', 'ZH2'],
    [{ ...edited, ...shooting }, {}, '官方正在截图中...', 'ZH1'],
    [shooting, closed, '游戏官方正在维护中', ''],
  ])('of %j in a game %j is %p', (fields, game, text, shopId) => {
    expect(judgeGoodsTip(goods(fields), { Id: '1', Name: '', ...game })).toEqual({ text, shopId });
  });
});

test.each([
  [[97, 700, 1200], 0, { showsTabs: false, index: 0 }],
  [[-4, 196, 900], 300, { showsTabs: true, index: 0 }],
  [[-5, 195, 900], 301, { showsTabs: true, index: 1 }],
  [[-600, 96, 500], 1397, { showsTabs: true, index: 2 }],
])('with sections at %p and the page at %p, the spy sees %j', (tops, offset, verdict) => {
  expect(judgeDistance(tops, 96, { offset, visibleHeight: 600, contentHeight: 2000 })).toEqual(verdict);
});
