import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { OrderDealType } from '#/core/api/order/codes';
import { EMPTY_DRAFT, type PublishDraft } from '#/core/publish/draft';
import { complaintAbout } from './checks';
import { toGoodsRequest } from './request';
import { type Entered, screenshotsOf } from './screenshots';

const { Account, Equipment } = GoodsTypeProperty;

function entryOf(goodsTypeProperty: string, dealType: number, entered: Partial<PublishDraft>) {
  const info = { dealType, goodsTypeProperty, gameId: '1', lastId: '1', goodsTypeId: '1' };
  const terms = { info, shop: {}, attributes: [], stored: undefined };
  const screenshotsBy = (chosen: Entered) => screenshotsOf(terms, chosen);
  return { ...terms, screenshotsBy, draft: { ...EMPTY_DRAFT, ...entered } };
}

test.each([
  ['an account', Account, OrderDealType.Account, { Count: 1, GoodAccountInfo: {} }],
  ['one handed over by its seller', Account, OrderDealType.SellerDelivery, { Count: '3', GoodEquipInfo: {} }],
  ['equipment', Equipment, OrderDealType.ServiceDelivery, { Count: '3', GoodEquipInfo: {} }],
])('%s is sent with its count and its description', (_goods, goodsTypeProperty, dealType, expected) =>
  expect(toGoodsRequest(entryOf(goodsTypeProperty, dealType, { count: 3 }))).toMatchObject(expected),
);

test('an account that has been sold is not put on sale again by an edit', () => {
  const sold = entryOf(Account, OrderDealType.Account, { goodsTitle: '满级', price: '9.00', count: 0 });
  expect(complaintAbout(sold)).toBe('发布件数须大于1件');
});
