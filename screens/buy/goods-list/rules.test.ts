import { GoodsTypeProperty as Property } from '#/core/api/game/goodsTypes';
import { AttributeKind, type ShopAttribute } from '#/core/api/goods/shopAttributes';
import { labelOf, PANEL_RANGES, selectAttribute, toEntry } from '#/screens/buy/query/attributes';
import { isGoodsNumber, isWholeGoodsNumber } from '#/screens/buy/query/goodsNumber';
import { parseAdvancedFilter } from '#/screens/buy/query/listLink';
import {
  filterNoZHisValue,
  filtersFor,
  sheetEntriesOf,
  sortListOf,
  withAttribute,
  withChildType,
  withSheetAnswer,
} from './filters';
import { hasEnded } from './goodsQuery';
import { presetOf, priceFault, priceTitleOf } from './price';
import { quickChipsOf, toggleQuickChip } from './quickChips';

const typeOf = (property: Property) => ({ Id: 'T', Name: property, Property: property });
const value = (id: number) => ({ AttributeTypeValueIdentify: id, AttributeTypeValueName: `值${id}` });
const attribute = (kind: number): ShopAttribute => ({
  AttributeTypeIdentify: `k${kind}`,
  AttributeTypeName: '属性',
  AttributeSelectType: kind,
  AttributeTypeValueList: [value(1), value(2)],
});

test.each([
  [1, 20, true],
  [1, 21, false],
  [2, 21, true],
  [2, 40, false],
  [3, 40, true],
])('page %p of %p goods ends the list: %p', (page, total, ended) => {
  expect(hasEnded(page, total)).toBe(ended);
});

test.each([
  ['SY12345678901234-12345', true, true],
  ['SY12345678901234-12345abc', true, false],
  [' SY12345678901234-12345', true, false],
  ['SC12345678901234-12345', false, true],
  ['zh12345678901234-12345', false, false],
  ['ZH1234567890123-12345', false, false],
])('%s is a goods number in a list: %p, in the game search: %p', (text, inList, inSearch) => {
  expect([isGoodsNumber(text), isWholeGoodsNumber(text)]).toEqual([inList, inSearch]);
});

test.each([
  ['', '', '', undefined, undefined],
  ['', '200', '<=200', '200以内', undefined],
  ['2000', '', '>=2000', '2000以上', undefined],
  ['200', '200', '200-200', undefined, undefined],
  ['1000', '200', '1000-200', undefined, '最低价不能大于最高价'],
  ['x', 'y', 'x-y', undefined, '请输入有效的最低价'],
  ['1', 'y', '1-y', undefined, '请输入有效的最高价'],
])(
  'prices from %p to %p read %p, belong to the preset %p and have the fault %p',
  (MinPrice, MaxPrice, ...expected) => {
    const price = { MinPrice, MaxPrice };
    expect([priceTitleOf(price), presetOf(price)?.label, priceFault(price)]).toEqual(expected);
  },
);

test('a link sets only the fields that it fills', () => {
  expect(parseAdvancedFilter('n-100-n-n-n')).toEqual({
    deal: '',
    price: { MinPrice: '100', MaxPrice: '' },
    securityCodes: [],
  });
  expect(parseAdvancedFilter('2-n-9-11,8-zy:a,b;broken;dj:min1,max')).toMatchObject({
    securityCodes: ['11', '8'],
    attributes: { zy: ['a', 'b'], dj: ['min1', 'max'] },
  });
});

test('only another child type clears the attributes', () => {
  const child = { Id: 'C', Name: '高战号' };
  const filters = withAttribute(
    { ...filtersFor(typeOf(Property.Account)), chlidGoodsType: child },
    toEntry(attribute(AttributeKind.Single), { k0: ['1'] }, PANEL_RANGES),
  );
  expect(withChildType(filters, { ...child })).toEqual(filters);
  expect(withChildType(filters, { ...child, Id: 'D' }).shopAttributeIdentifyList).toBeUndefined();
});

test.each([
  [Property.Coins, [1, 2, 3, 4, 5, 6], ['比例最佳', '赠永久包赔', '发货最快']],
  [Property.AgentTopUp, [1, 2, 3, 4, 7, 8], ['赠永久包赔', '发货最快']],
  [Property.AccountVariant, [1, 2, 3, 4], ['优质商品', '赠永久包赔', '发货最快']],
])('%s has its own sorts and quick chips', (property, sorts, chips) => {
  expect(sortListOf(typeOf(property))).toEqual(sorts);
  expect(quickChipsOf(filtersFor(typeOf(property)), true).map(({ label }) => label)).toEqual(chips);
});

test('coins start on the best ratio, and a lit chip goes back to the overall sort', () => {
  const coins = filtersFor(typeOf(Property.Coins));
  const tapped = quickChipsOf(coins, true).map((chip) => toggleQuickChip(coins, chip));
  expect(tapped).toMatchObject([{ sortType: 1 }, { sortType: 5, securityList: [11] }, { sortType: 9 }]);
});

test.each([
  [AttributeKind.Single, [1, 2], '值2', ['2']],
  [AttributeKind.Select, [2, 2], '属性', []],
  [AttributeKind.Multiple, [2, 1], '值1、值2', ['1', '2']],
])('on an attribute of kind %p, taps on %j choose %p', (kind, taps, label, stored) => {
  const entry = taps.map(value).reduce(selectAttribute, toEntry(attribute(kind), undefined, PANEL_RANGES));
  const map = withAttribute(filtersFor(undefined), entry).shopAttributeIdentifyList;
  expect(map).toEqual({ [`k${kind}`]: stored });
  expect(labelOf(toEntry(attribute(kind), map, PANEL_RANGES))).toBe(label);
});

test('the sheet has one kind of range, leaves out empty choices and replaces the guarantees', () => {
  const filters = {
    ...filtersFor(typeOf(Property.Account)),
    securityList: [4, 13],
    shopAttributeIdentifyList: { k0: [], k1: ['min0', 'max'], k2: ['2'] },
  };
  const entries = sheetEntriesOf([0, 1, 2].map(attribute), filters);
  expect(entries.map(({ isRange }) => isRange)).toEqual([false, true, false, false]);
  expect(withSheetAnswer(filters, entries)).toEqual({
    ...filters,
    securityList: [13],
    shopAttributeIdentifyList: { k1: ['min0', 'max'], k2: ['2'] },
  });
  expect(filterNoZHisValue({ ...filters, securityList: [4], shopAttributeIdentifyList: {} })).toBe(false);
});
