import { act, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { offersApi, type ReceiveOffer } from '#/core/api/goods/offers';
import { receiveConfigApi } from '#/core/api/goods/receiveConfig';
import { OrderDealType } from '#/core/api/order/codes';
import { offerOrdersApi } from '#/core/api/order/offerOrders';
import { goBack, popToTop, pushScreen } from '#/core/navigation/navigate';
import { FIELDS } from '#/sandbox/world/forms/fields';
import { OFFERS } from '#/sandbox/world/goods/offers';
import { granted } from '#/sandbox/world/granted';
import { agree, expectText, fill, leave, press, serveForm } from '#/testing/orderConfirm';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { passTime } from '#/testing/time';

async function open(ShopNumber = OFFERS.receiving) {
  const params = { goodsInfo: { ShopNumber } as ReceiveOffer, goodsNum: '' };
  const app = await renderApp({ account: 'buyer', route: 'ShippingOrderSureNewModal', params });
  await passTime(500);
  await agree();
  return app;
}

async function fillTrade(place = '主城仓库') {
  fill({ 出货角色名称: '剑 客' });
  await press('radio', '邮寄交易');
  await press('radio', place);
}

const confirm = () => press('button', /^确认出货/);
const sent = () => sandbox.calls(offerOrdersApi.ship).map(({ body }) => body);

beforeEach(() => jest.useFakeTimers());

test('one order carries the chosen texts whole, and its detail opens', async () => {
  const offer = sandbox.world.offers.add({
    kind: OrderDealType.Receiving,
    tradePlaces: ['主城|仓库', '驿站'],
  });
  const app = await open(offer.number);
  await fillTrade('主城|仓库');
  fill({ 角色所在地图: '主城' });
  const release = sandbox.hold(offerOrdersApi.ship);
  await confirm();
  await confirm();
  release();
  await passTime(200);

  await app.expectRoute('BuyerOrderDetial', { orderId: expect.stringMatching(/^DD/) });
  expect(sent()).toEqual([
    {
      GoodsNo: offer.number,
      Count: 1000,
      RoleName: '剑 客',
      TradeType: '邮寄交易',
      TradePlace: '主城|仓库',
      IsPC: false,
      ClientType: Platform.OS === 'ios' ? 1003 : 1004,
      FormValues: [
        { FldId: expect.any(String), FldValue: '主城' },
        { FldId: expect.any(String), FldValue: expect.stringMatching(/^我已知晓/) },
      ],
      ContactFormValues: [{ FldId: expect.any(String), FldValue: sandbox.world.users.named('buyer').phone }],
      ReturnUrl: 'veltrade://BuyerOrderDetial?orderId={OrderId}',
    },
  ]);
  const [payment] = sandbox.world.funds.of(offer.ownerId).ledger;
  expect(payment).toMatchObject({ type: '收货支出', amount: -12.5 });
});

test('a count of 0 is not sent and is lifted on leaving; the service judges any other', async () => {
  await open();
  await fillTrade();
  fill({ 角色所在地图: '主城', 出货数量: '0' });
  await confirm();
  expectText('请输入出货数量');
  expect(sent()).toEqual([]);

  await leave('出货数量');
  expectText('确认出货 ¥10.00');
  fill({ 出货数量: '5' });
  await leave('出货数量');
  await confirm();
  expect(sent()).toMatchObject([{ Count: 5 }]);
  expect(screen.getByText(/^出货数量不能少于1000/)).toBeOnTheScreen();
});

test('missing values, then malformed ones, then the pairs stop the order', async () => {
  serveForm([FIELDS.email, FIELDS.password, FIELDS.passwordRepeat, FIELDS.role, FIELDS.roleRepeat]);
  await open();
  await confirm();
  expect(screen.getAllByText(/请填写/)).toHaveLength(6);

  await fillTrade();
  await press('button', '修改联系电话');
  fill({
    联系邮箱: 'tingxue',
    游戏密码: 'secret',
    确认密码: 'secreT',
    收货角色: '听 雪',
    确认收货角色: '听雨',
    您的联系电话: '123',
  });
  await confirm();
  expect(screen.getAllByText(/格式错误/)).toHaveLength(2);

  const corrections = [
    [{ 联系邮箱: 'tingxue@example.com', 您的联系电话: '' }, '两次输入的密码不一致，请重新输入'],
    [{ 确认密码: 'secret' }, '您的角色包含空格，无法购买'],
    [{ 收货角色: '听雪' }, '确认收货角色与收货角色填写的信息不一致'],
  ] as const;
  for (const [texts, complaint] of corrections) {
    fill(texts);
    await confirm();
    expectText(complaint);
  }
  expect(sent()).toEqual([]);
});

test.each([
  ['offer', () => offersApi.receiveDetail.path],
  ['trade fields', () => receiveConfigApi.forShipper.path],
])('nothing is ordered without the %s, and the press asks again', async (_, path) => {
  serveForm([]);
  sandbox.override(path(), { code: 1, message: '加载失败', times: 1 });
  await open();
  fill({ 出货数量: '2000' });
  await confirm();
  expect(sent()).toEqual([]);

  await fillTrade();
  await confirm();
  expect(sent()).toMatchObject([{ Count: 2000, FormValues: [], ContactFormValues: [] }]);
});

test('a seller who has left before the answer is lost reads that the goods may have been sold', async () => {
  await open();
  await fillTrade();
  fill({ 角色所在地图: '主城' });
  sandbox.override(offerOrdersApi.ship, { loseAnswer: true, delayMs: 3000 });
  await confirm();
  await act(async () => goBack());
  await passTime(4000);
  expectText('订单可能已经提交');
});

test('a seller who leaves after the answer was lost reads that the goods may have been sold, and not before', async () => {
  await open();
  await fillTrade();
  fill({ 角色所在地图: '主城' });
  sandbox.override(offerOrdersApi.ship, { loseAnswer: true });
  await confirm();
  expect(screen.queryByText('订单可能已经提交')).toBeNull();
  await act(async () => goBack());
  await passTime(500);
  expectText('订单可能已经提交');
});

test('goods are not sold at a price that the merchant has changed before it was seen', async () => {
  await open();
  await fillTrade();
  fill({ 角色所在地图: '主城' });
  expectText('确认出货 ¥10.00');
  granted(sandbox.world.offers.get(OFFERS.receiving)).unitsPerYuan = 200;
  await confirm();
  expectText('商品信息发生变化，请核对后再提交订单');
  expectText('确认出货 ¥5.00');
  expect(sent()).toEqual([]);
  await confirm();
  expect(sent()).toHaveLength(1);
});

test('nothing is sold for a seller who leaves while the price is looked up', async () => {
  await open();
  await fillTrade();
  fill({ 角色所在地图: '主城' });
  const release = sandbox.hold(offersApi.receiveDetail);
  await confirm();
  await act(async () => goBack());
  release();
  await passTime(500);
  expect(sent()).toEqual([]);
});

test('nothing is sold at a price that has changed while the seller was asked', async () => {
  await open();
  await fillTrade();
  fill({ 角色所在地图: '主城' });
  sandbox.override(offerOrdersApi.ship, { loseAnswer: true, times: 1 });
  await confirm();
  await confirm();
  granted(sandbox.world.offers.get(OFFERS.receiving)).unitsPerYuan = 200;
  await press('button', '重新提交');
  expectText('商品信息发生变化，请核对后再提交订单');
  expect(sent()).toHaveLength(1);
});

test('after a refusal the merchant’s new ways to trade can be chosen, and nothing else is lost', async () => {
  await open();
  await fillTrade();
  fill({ 角色所在地图: '主城' });
  granted(sandbox.world.offers.get(OFFERS.receiving)).tradeWays = ['拍卖交易'];
  await confirm();
  expectText('商家不支持该交易方式');
  await press('radio', '拍卖交易');
  await confirm();
  expect(sent()[1]).toMatchObject({ RoleName: '剑 客', TradeType: '拍卖交易', TradePlace: '主城仓库' });
});

test('after a lost answer the goods are shipped again only if the seller says so', async () => {
  const app = await open();
  await fillTrade();
  fill({ 角色所在地图: '主城' });
  sandbox.override(offerOrdersApi.ship, { loseAnswer: true, times: 1 });
  await confirm();
  await confirm();
  expectText('订单可能已经提交');
  await press('button', '查看订单');
  await app.expectRoute('GoodsSaleListController');
  expect(sent()).toHaveLength(1);

  await act(async () => goBack());
  await confirm();
  await press('button', '重新提交');
  await app.expectRoute('BuyerOrderDetial');
  expect(sent()).toHaveLength(2);
});

test('goods that have been sold are not sold again by the next press', async () => {
  const app = await open();
  await fillTrade();
  fill({ 角色所在地图: '主城' });
  await confirm();
  const order = app.routes().at(-1);
  await act(async () => goBack());

  await confirm();
  await press('button', '查看订单');
  expect(app.routes().at(-1)).toEqual(order);
  expect(sent()).toHaveLength(1);

  await act(async () => goBack());
  await confirm();
  await press('button', '再次出货');
  expect(sent()).toHaveLength(2);
});

test('a form whose goods have been sold is no draft, until it is filled in once more', async () => {
  const app = await open();
  await fillTrade();
  fill({ 角色所在地图: '主城' });
  await confirm();
  await act(async () => goBack());
  fill({ 角色所在地图: '驿站' });
  await act(async () => pushScreen('CdkExchange'));
  await act(async () => popToTop());
  expect(app.routeNames()).toEqual(['Tabbar', 'ShippingOrderSureNewModal']);

  fill({ 角色所在地图: '主城' });
  await confirm();
  await press('button', '再次出货');
  await app.expectRoute('BuyerOrderDetial');
  await act(async () => popToTop());
  expect(app.routeNames()).toEqual(['Tabbar']);
});
