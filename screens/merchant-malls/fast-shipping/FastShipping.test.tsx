import { fireEvent, screen } from '@testing-library/react-native';
import { offersApi } from '#/core/api/goods/offers';
import { OrderDealType } from '#/core/api/order/codes';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { toReceiveOffer } from '#/sandbox/world/goods/wire';
import { render } from '#/testing/render';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { expectTexts, fill, press } from '#/testing/steps';
import { FastShippingOfferRow } from './FastShippingOfferRow';
import { settledQuantity } from './terms';

const { flagship } = GAMES;
const lastId = nodeNamed(flagship, '剑啸九天').Id;
const [type, child] = [goodsTypeNamed(flagship, '灵石'), goodsTypeNamed(flagship, '上品灵石')];

function open(childGoodsTypeId: string | null) {
  const routerData = {
    2: nodeNamed(flagship, '电信一区'),
    3: nodeNamed(flagship, '剑啸九天'),
    7: type,
    ...(childGoodsTypeId && { 8: child }),
    99: { Id: '0', Name: '极速出货' },
  };
  const params = { dealType: OrderDealType.Receiving, gameId: flagship.Id, lastId, routerData };
  return renderApp({
    account: 'buyer',
    route: 'FastShipping',
    params: { ...params, goodsTypeId: type.Id, childGoodsTypeId },
  });
}

test.each([
  ['50', 100, 5000, '100'],
  ['9000', 100, 5000, '5000'],
  ['', 100, 5000, '100'],
  ['250', 300, 200, '200'],
  ['9000', 100, undefined, '9000'],
])('%p between %d and %p becomes %s', (typed, SalesQuantity, MaxReceiveCount, settled) =>
  expect(settledQuantity(typed, { SalesQuantity, MaxReceiveCount })).toBe(settled),
);

test('a seller ships a quantity of the child type to one merchant, once', async () => {
  const offer = { kind: OrderDealType.Receiving, type: '上品灵石', lastId } as const;
  const { number } = sandbox.world.offers.add({ ...offer, unitsPerYuan: 12.5, least: 100, most: 5000 });
  const app = await open(child.Id);
  expectTexts('电信一区/剑啸九天/灵石/上品灵石', '¥8.00', '1元 = 12.5000个');
  expect(sandbox.calls(offersApi.receiveList)).toMatchObject([
    { query: { LastId: lastId, GoodsType: child.Id } },
  ]);

  fill('出货数量', '50');
  fireEvent(screen.getByLabelText('出货数量'), 'blur');
  expect(screen.getByLabelText('出货数量')).toHaveDisplayValue('100');
  // Pressed while the keypad is still open.
  fill('出货数量', '9000.5');
  expectTexts('¥720.00');
  await press('出货', 2);
  expect(app.routeNames()).toEqual(['Tabbar', 'FastShipping', 'ShippingOrderSureNewModal']);
  expect(app.routes().at(-1)?.params).toMatchObject({
    title: '我要卖',
    goodsNum: '5000',
    goodsInfo: { ShopNumber: number },
  });
});

test('a typed quantity comes back with its row, in its bounds', () => {
  const kind = OrderDealType.Receiving;
  const offer = toReceiveOffer(
    sandbox.world.offers.add({ kind, type: '灵石', lastId, least: 100, most: 5000 }),
  );
  const quantities = new Map<string, string>();
  const row = (ShopNumber: string) => (
    <FastShippingOfferRow
      key={ShopNumber}
      item={{ ...offer, ShopNumber }}
      quantities={quantities}
      onTapBtn={() => {}}
    />
  );
  render(row('S1'));
  const typeAndLeave = (text: string) => {
    fill('出货数量', text);
    screen.rerender(row('S2'));
    expect(screen.getByLabelText('出货数量')).toHaveDisplayValue('100');
    screen.rerender(row('S1'));
    return screen.getByLabelText('出货数量');
  };
  expect(typeAndLeave('700')).toHaveDisplayValue('700');
  expect(typeAndLeave('9000')).toHaveDisplayValue('5000');
});

test('an offer without a rate shows what the confirmation will pay, and a failed list can be asked for again', async () => {
  sandbox.override(offersApi.receiveList, { code: 1, message: '系统繁忙', times: 1 });
  await open(null);
  expectTexts('电信一区/剑啸九天/灵石');
  const [byTheUnit, free] = [{ UnitPrice: 0.02 }, {}];
  const rows = [byTheUnit, free].map((price, index) => ({
    ...price,
    ShopNumber: `${index}`,
    SalesQuantity: 100,
  }));
  sandbox.override(offersApi.receiveList, { data: { PageResult: rows } });
  await press('重新加载');
  expectTexts('¥2.00', '¥0.00');
  expect(screen.getAllByText('1元 = 0.0000')).toHaveLength(2);
  expect(sandbox.calls(offersApi.receiveList).at(-1)?.query).toMatchObject({ GoodsType: type.Id });
});
