import type { GameRouteLevel } from '#/core/api/game/routes';
import type { HomeBrowseHistory } from '#/core/api/goods/browseHistory';
import { aGoods } from '#/testing/goods';
import { analysisUrl, identitiesOf, resolveHistory } from './history';
import { toRecommendGoodsItem } from './recommendedRow';

const searched: HomeBrowseHistory = {
  GameId: 7,
  LastId: 'S',
  GoodsTypeId: 'T',
  OSId: 5,
  QuId: 2,
  FuId: '3',
  ZYId: '0',
  TypeId: 9,
  SubTypeId: 0,
};
const levels = [1, 2, 3, 7, 8].map((LevelType) => ({ LevelType, IsLast: LevelType === 3 }) as GameRouteLevel);
const resolve = (more: Partial<HomeBrowseHistory>) =>
  resolveHistory(
    { ...searched, ...more },
    { GameInfo: { Id: 'G', Name: '' }, GameOther: [{ Id: 'S', Name: '', CurrentLevelType: 3 }] },
    levels,
  );

test('asks for the identities that were chosen', () => {
  expect(identitiesOf(searched)).toEqual({
    GameIdentity: '7',
    GoosdtypeIdentity: ['9'],
    GameotherIdentity: ['5', '2', '3'],
  });
});

test('leaves out values that mean "not chosen"', () => {
  const history = resolve({ Order: '0', AttachProperty: 'null', DealType: 0, Property: '', MinPrice: null });
  expect(history.searchParams).toEqual({ LastId: 'S', GoodsType: 'T' });
  expect(analysisUrl(history)).toEqual({ gameId: 'G', shopType: '9', gameRoute: '2-3', isLastLy: true });
});

test('repeats a full search, and hands part of it to the list', () => {
  const history = resolve({
    Order: 3,
    AttachProperty: '4_11',
    KeyWord: '剑',
    MaxPrice: 50,
    Property: '101$7_102$9',
    SubTypeId: 4,
  });
  expect(history.searchParams).toMatchObject({
    SortType: '3',
    SecurityList: ['4', '11'],
    KeyWord: '剑',
    MaxPrice: '50',
    ShopAttributeIdentifyList: { 101: ['7'], 102: ['9'] },
  });
  expect(analysisUrl(history)).toMatchObject({ shopType: '9-4', advancedFilter: 'n-n-50-n-101:7;102:9' });
});

test.each([
  [[{ Property: '游戏币' }], '一区(跨一)', true],
  [[{ Property: '装备' }, { Name: '武器' }], '一区/装备/武器', true],
  [[{ Property: '装备' }, { Name: '武器', IsAll: 1 }], '一区/装备/武器', false],
  [[{ Property: '手游充值', IsAll: 1 }], '全区全服/一区/手游充值', false],
])('places goods of the types %j', (types, qufuInfo, isHt) => {
  const goods = aGoods({ types, route: ['一区'], InterName: '跨一' });
  expect(toRecommendGoodsItem(goods, { isLastLy: true, LastId: 'S' })).toMatchObject({ qufuInfo, isHt });
  expect(toRecommendGoodsItem(goods).isHt).toBe(false);
});
