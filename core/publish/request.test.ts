/*
 * Checks the request that is built from a filled-in form, and the checks that find missing or
 * faulty fields. `publication` makes a complete form from a new or stored draft, and each test
 * overrides just the fields it is about.
 */
import type { EditShop } from '#/core/api/goods/publishing';
import { findFaulty, findIncomplete } from './checks';
import { editedDraft, newDraft, type PublishDraft, type PublishedKind } from './draft';
import { type Publication, toPublishRequest } from './request';

/**
 * The empty child type makes the request fall back to "T1".
 */
const EVERYWHERE = { gameId: 'G1', lastId: 'G1R1', goodsTypeId: 'T1', childGoodsTypeId: '' };

function publication(
  kind: PublishedKind,
  dealType: number,
  entered: Partial<PublishDraft>,
  stored?: EditShop,
): Publication {
  const shop = { OverDay: 30, PaymentWay: 0 };
  // What a test enters is laid over this start, so it wins over stored values too.
  const start = stored ? editedDraft(shop, stored) : newDraft(shop, kind);
  return {
    kind,
    params: { ...EVERYWHERE, dealType },
    shop,
    stored,
    draft: { ...start, ...entered },
    unitName: '万金',
    cards: [],
    offersInsurance: false,
    accountValues: [],
    contactValues: [],
    quickGuid: '',
  };
}

test('coins are titled and priced by what a piece holds', () => {
  // 10.00 yuan for 3 units gives a single price of 3.3333, rounded to four decimals.
  const request = toPublishRequest(publication('coins', 1, { quantity: '3', price: '10.00' }));
  expect(request).toMatchObject({
    GoodsType: 'T1',
    Title: '3万金=10.00元',
    GoodGameCurrencyInfo: { SingleCount: '3', SinglePrice: '3.3333' },
    // There is no card to which the money could go.
    TransactionOptionsInfo: { OutMoneyType: 1, PriceReductionAllowed: false, BuyPwd: null },
    InsuranceInfo: {},
  });
  // The key itself must be absent; `toMatchObject` above would not notice an extra one.
  expect(request.TransactionOptionsInfo).not.toHaveProperty('CardId');
});

test('an edit keeps the title of the coins until their number or price changes', () => {
  // The stored numbers 3 and 10 must equal the draft's texts "3" and "10.00" for the title to
  // stay.
  const stored = { GoodsNo: 'DB1', RowVer: '7', GoodsInfo: { Title: '急售', Price: 10, SingleCount: 3 } };
  const titleAt = (entered: Partial<PublishDraft>) =>
    toPublishRequest(publication('coins', 1, entered, stored)).Title;
  expect([titleAt({}), titleAt({ price: '12.00' })]).toEqual(['急售', '3万金=12.00元']);
  expect(toPublishRequest(publication('coins', 1, {}, stored))).toMatchObject({ ShopNo: 'DB1', RowVer: '7' });
});

test('goods that are delivered automatically keep their number, also when they have run out', () => {
  const countOf = (stored: EditShop) => toPublishRequest(publication('coins', 2, {}, stored)).Count;
  const GoodsInfo = { Count: 0 };
  // A stored count of 0 survives only with automatic delivery. Otherwise it is settled to the
  // minimum of one piece.
  expect([countOf({ IsAutoSend: true, GoodsInfo }), countOf({ GoodsInfo })]).toEqual([0, 1]);
});

test.each([
  ['装备', ['1-0 请填写', '1-1 请填写', '1-3 请上传']],
  ['直冲点券', ['1-0 请填写', '1-1 请填写']],
])('goods of the property %s must state %s', (goodsTypeProperty, expected) => {
  const { params, ...form } = publication('equipments', 1, {});
  // An error is located by section and row. Only the first kind of goods has to have a picture,
  // row 3 of section 1.
  const found = findIncomplete({ ...form, params: { ...params, goodsTypeProperty }, account: [] });
  expect(found.map(({ section, row, error }) => `${section}-${row} ${error}`)).toEqual(expected);
});

test('a named buyer needs a password, where buyers can be named', () => {
  const faultsAt = (dealType: number) =>
    findFaulty({ ...publication('coins', dealType, { assignBuyer: true }), account: [] }, true);
  // The same draft has a fault under deal type 4 and none under 2, where the missing password
  // doesn't matter.
  expect(faultsAt(4)).toEqual([{ section: 3, row: 6, error: '请填写' }]);
  expect(faultsAt(2)).toEqual([]);
});

test('goods are not offered for nothing', () => {
  // "0.00" is not an empty text, but it must count as a missing price.
  const entered = { quantity: '1', price: '0.00' };
  expect(findIncomplete({ ...publication('coins', 1, entered), account: [] })).toHaveLength(1);
});
