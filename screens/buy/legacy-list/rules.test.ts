import type { ShopSummary } from '#/core/api/goods/goodsQuery';
import { guaranteesFor, isFiltering } from './drawer/advancedFilter';
import { goodsQueryOf, sortNameOf, sortsFor, withPlaceOf, withType } from './filters';
import { toGoodsRow } from './goodsRow';
import { firstFilters } from './presets';
import { offeredList, type RouteOption } from './server/picker';
import { serverChoiceOf } from './server/serverChoice';

const typeOf = (Property: string) => ({
  goodsType: Property,
  goodsTypeId: 't',
  typeShowName: [{ Name: Property, Property }],
});

test('presets reach the query with their codes as texts, and a way of handing over replaces its attribute', () => {
  const filters = firstFilters('g', {
    advancedFilter: '2-100-n-5,11-k1:a,b;k2:c;k3:',
    Order: '4',
    searchWord: '剑',
  });
  const exchange = { identify: 'k2', value: 'd', label: '邮寄交易' };
  expect(goodsQueryOf({ ...filters, exchange }, 3)).toEqual({
    DealType: '2',
    LastId: 'g',
    MaxPrice: '',
    MinPrice: '100',
    SecurityList: ['5', '11'],
    SortType: 4,
    Title: '剑',
    PageIndex: 3,
    PageSize: 20,
    ShopAttributeIdentifyList: { k1: ['a', 'b'], k2: ['d'] },
  });
  expect(isFiltering(filters.advanced)).toBe(true);
});

test('goods of another type, found by their number, take along no filter of the former', () => {
  const filters = withType(firstFilters('g', {}), typeOf('账号'), '');
  const advanced = { ...filters.advanced, prosList: { k1: ['a'] } };
  const goods = { ShopNumber: 'JS1', Title: '', LastId: 's', DealType: 1, PromotionPrice: 8 };
  const found = (GoodsType: string) => withPlaceOf({ ...filters, advanced }, { ...goods, GoodsType });
  expect(isFiltering(found('t').advanced)).toBe(true);
  expect(isFiltering(found('other').advanced)).toBe(false);
});

test.each(['n-n-n-n-n', 'n-n', undefined])('the preset %p sets no filter', (advancedFilter) => {
  expect(isFiltering(firstFilters('g', { advancedFilter }).advanced)).toBe(false);
});

test.each([
  ['永恒之塔2', '游戏币', '单价从低到高', [5, 6]],
  ['苍穹剑歌', '游戏币', '综合排序', [5, 6]],
  ['永恒之塔2', '代充类型', '综合排序', [7, 8]],
  ['永恒之塔2', '账号', '综合排序', []],
])('%s sorts its %s by %s', (name, property, sortName, furtherSorts) => {
  const filters = withType(firstFilters('g', { Order: 4 }), typeOf(property), name);
  expect(sortNameOf(filters)).toBe(sortName);
  expect(sortsFor(filters.type.typeShowName)).toEqual([1, 2, 3, 4, ...furtherSorts]);
});

test.each([
  [undefined, false, '5 1 7 8 4 2 3 11'],
  ['帐号', true, '5 1 7 8 4 2 3 9 11'],
  ['装备', true, '5 1 4 2 3 9 11'],
  ['装备', false, '5 1 4 2 3 11'],
])('the guarantees of %p, with in-stock goods %p', (property, inStock, codes) => {
  expect(
    guaranteesFor(property, inStock)
      .map(({ Id }) => Id)
      .join(' '),
  ).toBe(codes);
});

describe('the server search', () => {
  const servers = [
    { Id: '1', Name: '碧海潮生', NameSpell: 'BHCS' },
    { Id: '2', Name: '落霞孤鹜' },
  ];
  function search(options: RouteOption[], text: string) {
    const list = { parentId: 'r', options };
    return offeredList(list, options.length > 0 ? list : undefined, text)?.options.map(({ Name }) => Name);
  }

  test.each([
    [servers, 'bh', ['不限', '碧海潮生']],
    [servers, '孤', ['不限', '落霞孤鹜']],
    [[{ Id: '', Name: '不限' }, ...servers], '', ['不限', '碧海潮生', '落霞孤鹜']],
    [[], 'a', []],
  ])('among %j, "%s" finds %j', (options, text, found) => expect(search(options, text)).toEqual(found));
});

describe('a row', () => {
  const rowOf = (type: object, more: Partial<ShopSummary> = {}) =>
    toGoodsRow(
      {
        ShopNumber: 'JS1',
        Title: '金币',
        LastId: 'joined',
        DealType: 1,
        PromotionPrice: 8,
        GameInfo: {
          GameOther: [{ Id: 'joined', Name: '二服', CurrentLevelType: 2 }],
          GoodsType: [{ Id: 't', Name: '类', ...type }],
        },
        ...more,
      },
      serverChoiceOf('g', [{ Id: 'chosen', Name: '一服', selected: 0 }], true),
    );

  test.each([
    [{ Property: '游戏币' }, '二服/类', true],
    [{ IsAll: 1 }, '全区全服/二服/类', false],
    [{ Property: '续充类型' }, '全区全服/二服/类', false],
  ])('of %j lies at %s', (type, qufuInfo, isHt) => expect(rowOf(type)).toMatchObject({ qufuInfo, isHt }));

  test('counts as insured only for an account, wherever the code stands', () => {
    const SecurityList = [3, 1, 7, 2];
    expect([1, 3].map((DealType) => rowOf({}, { DealType, SecurityList }).IsRbbp)).toEqual([false, true]);
  });
});
