import { act, screen } from '@testing-library/react-native';
import { insuranceApi } from '#/core/api/bx/insurance';
import { generalFormApi } from '#/core/api/form/generalForm';
import { ShopState } from '#/core/api/goods/shopDetail';
import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { offerOrdersApi } from '#/core/api/order/offerOrders';
import { goBack } from '#/core/navigation/navigate';
import { NO_MALL_FORM_GAME } from '#/sandbox/world/forms/forms';
import { OFFERS } from '#/sandbox/world/goods/offers';
import { granted } from '#/sandbox/world/granted';
import { product } from '#/sandbox/world/money';
import { agree, charged, expectText, fill, leave, press } from '#/testing/orderConfirm';
import { openKeyboard } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { passTime } from '#/testing/time';

async function open(shopNumber: string, more = {}) {
  const params = { shopNumber, goodsNum: 8000, ...more };
  const app = await renderApp({ account: 'buyer', route: 'ShopMallOrderSureModal', params });
  await passTime(500);
  await agree();
  return app;
}

const confirm = () => press('button', /^确认订单/);
const plan = () => screen.queryByRole('checkbox', { name: /^30天服务期/ });
const insure = () => press('checkbox', /^30天服务期/);
const sent = () => sandbox.calls(offerOrdersApi.buy).map(({ body }) => body);

beforeEach(() => jest.useFakeTimers());

test('an empty mall form gives way to the buyer’s, behind the trade mode; one slow order is made', async () => {
  const offer = sandbox.world.offers.add({
    kind: OrderDealType.Mall,
    game: NO_MALL_FORM_GAME,
    tradeType: '邮寄交易',
  });
  const app = await open(offer.number);
  expectText('邮寄交易');
  fill({ 收货角色: '慕容听雪', 联系QQ: '10001' });
  await insure();
  const release = sandbox.hold(offerOrdersApi.buy);
  await confirm();
  await confirm();
  release();
  await passTime(200);

  await app.expectRoute('CashDesk');
  expect(charged()).toBe(105);
  expect(sent()).toMatchObject([{ GoodsNo: offer.number, Count: 8000, BuyType: 1, InsuranceId: 'bx-30' }]);
  expect(sent()[0]).toHaveProperty('FormValues.0', { FldValue: '邮寄交易' });
});

test('a press while typing orders the corrected count, with insurance only if it was chosen for that', async () => {
  await open(OFFERS.mall, { minJsNum: 1000 });
  await insure();
  fill({ 收货角色: '慕容听雪', 购买数量: '8400' });
  expectText('交易安全险已取消，如需投保请重新选择');
  await insure();
  expectText('确认订单 ¥118.13');
  await leave('收货角色');
  await confirm();

  expect(sent()).toMatchObject([{ Count: 9000, InsuranceId: 'bx-30' }]);
  expect(charged()).toBe(118.13);
});

test('who buys by amount sees first that the merchant has changed the price, and keeps the amount', async () => {
  await open(OFFERS.mall);
  await press('tab', '按金额购买');
  fill({ 收货角色: '慕容听雪', 购买金额: '100' });
  await leave('购买金额');
  expect(screen.getByText(/^8000\D*$/)).toBeOnTheScreen();
  granted(sandbox.world.offers.get(OFFERS.mall)).unitsPerYuan = 20;
  await confirm();
  expectText('商品信息发生变化，请核对后再提交订单');
  expect(screen.getByText(/^2000\D*$/)).toBeOnTheScreen();
  expect(sent()).toEqual([]);

  await confirm();
  expect(sent()).toMatchObject([{ Count: 100, BuyType: 2 }]);
});

test('a corrected order does not cancel the former when the offer has been withdrawn', async () => {
  await open(OFFERS.mall);
  fill({ 收货角色: '慕容听雪' });
  await confirm();
  await act(async () => goBack());
  granted(sandbox.world.offers.get(OFFERS.mall)).state = ShopState.OffShelf;
  fill({ 收货角色: '慕容听雨' });
  await confirm();
  await press('button', '取消并重新下单');
  expectText('商品已下架');
  expect(sandbox.world.orders.all()[0]?.status).toBe(OrderStatus.Unpaid);
});

test('a corrected order does not cancel the former when others have left too few for it', async () => {
  await open(OFFERS.mall);
  fill({ 收货角色: '慕容听雪' });
  await confirm();
  await act(async () => goBack());
  const offer = granted(sandbox.world.offers.get(OFFERS.mall));
  offer.stock = 1000;
  fill({ 购买数量: '9500' });
  await confirm();
  await press('button', '取消并重新下单');
  expectText('商品信息发生变化，请核对后再提交订单');
  expect(sent()).toHaveLength(1);
  expect(sandbox.world.orders.all()[0]?.status).toBe(OrderStatus.Unpaid);

  fill({ 购买数量: '1000' });
  await confirm();
  await press('button', '取消并重新下单');
  expect(sent()).toMatchObject([{ Count: 8000 }, { Count: 1000 }]);
});

test('the choice and its highlight go together, and a card that was hidden stays so', async () => {
  await open(OFFERS.mall);
  await insure();
  await leave('购买数量');
  expect(plan()).not.toBeChecked();
  expectText('确认订单 ¥100.00');

  await insure();
  await press('tab', '按数量购买');
  expectText('确认订单 ¥12.50');

  await leave('购买数量');
  fill({ 购买数量: '8000' });
  await leave('购买数量');
  expect(plan()).toBeNull();
  expect(sandbox.calls(insuranceApi.premiumRules)).toHaveLength(1);
});

test('an offer that is priced by the unit is charged as shown', async () => {
  sandbox.override(generalFormApi.get, { data: [] });
  await open(OFFERS.mallPricedByUnit);
  expectText('0元');
  expectText('确认订单 ¥133.60');
  await confirm();

  expect(charged()).toBe(133.6);
  expect(sent()[0]).toHaveProperty('ContactFormValues', [{}]);
});

test('goods whose cost was rounded up add up to what is paid', async () => {
  await open(OFFERS.coupons, { goodsNum: 1000 });
  fill({ 收货角色: '慕容听雪' });
  await confirm();

  expect(charged()).toBe(9.53);
  const order = sandbox.world.orders.all().find(({ price }) => price === 9.53);
  expect(order?.lines.map(({ unitPrice, count }) => product(unitPrice, count))).toEqual([9.53]);
});

test('nothing is ordered before the form has answered, and the press asks again', async () => {
  // The contact form is requested first, and loads.
  sandbox.override(generalFormApi.get, { times: 1 });
  sandbox.override(generalFormApi.get, { code: 1, message: '表单加载失败', times: 1 });
  await open(OFFERS.mall);
  expectText('您的联系电话');
  expect(screen.queryByLabelText('收货角色')).toBeNull();
  await confirm();

  expect(sent()).toEqual([]);
  expect(screen.getByLabelText('收货角色')).toBeOnTheScreen();
});

test('an insurance service that does not answer keeps nobody from buying', async () => {
  sandbox.hold(insuranceApi.premiumRules);
  const app = await open(OFFERS.mall);
  fill({ 收货角色: '慕容听雪' });
  await confirm();
  await app.expectRoute('CashDesk');
});

test('the bar makes room for the keyboard', async () => {
  await open(OFFERS.mall);
  await openKeyboard();
  expect(screen.queryByRole('button', { name: /^确认订单/ })).toBeNull();
});
