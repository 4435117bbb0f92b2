import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { cashierApi } from '#/core/api/newpay/cashier';
import { diamondsApi } from '#/core/api/newpay/diamonds';
import { payOrderApi } from '#/core/api/newpay/payOrder';
import { payResultApi } from '#/core/api/newpay/payResult';
import { quickPayApi } from '#/core/api/newpay/quickPay';
import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { priceReductionsApi } from '#/core/api/order/priceReductions';
import { goBack } from '#/core/navigation/navigate';
import { recordPayment } from '#/core/pay/paymentRecords';
import { granted } from '#/sandbox/world/granted';
import { BIDS } from '#/sandbox/world/orders/bidSeeds';
import { orderChatParams } from '#/testing/orderChat';
import { leaveAndReturn } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, fill, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

beforeEach(() => void jest.useFakeTimers());

async function openCashier(dealType = OrderDealType.TopUp, amount = '100') {
  const staged = await sandbox.act('stage-payment', { account: 'buyer', dealType, amount });
  const { payOrderId, orderId } = staged as { payOrderId: string; orderId: string };
  const app = await renderApp({ account: 'buyer', route: 'CashDesk', params: { orderId: payOrderId } });
  return { app, payOrderId, orderId };
}

async function startHuabei() {
  await choose('radio', '花呗支付');
  await press('立即支付');
}

const payHuabeiWithoutNotice = () => sandbox.act('pay-outside', { notice: 'is lost' });

async function confirmWithPassword() {
  await passTime(3000);
  await press('立即支付');
  fill('支付密码', '258369');
  await press('确定');
}

const submissions = () => sandbox.calls(cashierApi.submit);

async function back() {
  act(goBack);
  await passTime(250);
}

describe('a provider that has the money, though its notice is late,', () => {
  test('is asked before the cashier takes another payment', async () => {
    const { app } = await openCashier();
    await startHuabei();
    await leaveAndReturn();
    await payHuabeiWithoutNotice();
    const [inReminder] = screen.getAllByRole('button', { name: '立即支付' });
    if (inReminder) fireEvent.press(inReminder);
    await passTime(3000);
    expect(screen.queryByText('请尽快完成支付')).toBeNull();
    await choose('radio', '钻石支付');
    await press('立即支付');
    await app.expectRoute('PayResult');
    expect(submissions()).toHaveLength(1);
  });

  test('is asked when the user says that a QR code has been paid', async () => {
    const { app } = await openCashier();
    await press('更多支付方式');
    await choose('radio', '微信支付');
    await press('立即支付');
    await payHuabeiWithoutNotice();
    await press('我已支付');
    await app.expectRoute('PayResult');
  });

  test.each(['list', 'detail', 'chat'])(
    'is asked before another pay order is made in the %s',
    async (place) => {
      const { app, orderId, payOrderId } = await openCashier(OrderDealType.SellerDirectWithProof);
      await startHuabei();
      await payHuabeiWithoutNotice();
      await back();
      if (place === 'list') await app.navigate('GoodsBuyListController');
      else if (place === 'detail') await app.navigate('BuyerOrderDetial', { orderId });
      else await app.navigate('OrderServiceChatDetail', orderChatParams(orderId, 'buyer', sandbox.world));
      await passTime(500);

      const row = place === 'list' ? within(screen.getByTestId(`order-${orderId}`)) : screen;
      fireEvent.press(row.getByRole('button', { name: '立即支付' }));
      await settle();
      expect(sandbox.calls(payOrderApi.create)).toHaveLength(0);
      expect(sandbox.calls(payResultApi.userState)[0]?.query).toEqual({ OrderId: payOrderId });
      await app.expectRoute('OrderServiceChatDetail', { orderId });
    },
  );

  test('is asked before the order is cancelled, and once more when the buyer confirms', async () => {
    const { app, orderId } = await openCashier();
    await startHuabei();
    await back();
    await app.navigate('BuyerOrderDetial', { orderId });
    await press('取消订单');
    expect(screen.getByText(/^订单已打开付款页面，可能正在支付/)).toBeOnTheScreen();
    await payHuabeiWithoutNotice();
    await press('确定');
    await app.expectRoute('PayResult');
    expect(sandbox.world.orders.get(orderId)?.status).not.toBe(OrderStatus.Cancelled);
  });

  test('delays the question whether to cancel by seconds only, and counts if it answers while that is open', async () => {
    const { app, orderId } = await openCashier();
    await startHuabei();
    await back();
    await app.navigate('BuyerOrderDetial', { orderId });
    await payHuabeiWithoutNotice();
    sandbox.override(payResultApi.askProvider, { delayMs: 8000 });
    await press('取消订单');
    await passTime(5500);
    expect(screen.getByText(/^订单已打开付款页面，可能正在支付/)).toBeOnTheScreen();
    await passTime(3000);
    await press('确定');
    await app.expectRoute('PayResult');
  });

  test('is asked before a bid is cancelled', async () => {
    const app = await renderApp({ account: 'buyer', route: 'BuyerPriceReductionContainer' });
    const onBid = (name: string) =>
      fireEvent.press(within(screen.getByTestId(`bid-${BIDS.unpaid.id}`)).getByRole('button', { name }));
    onBid('立即支付');
    await app.expectRoute('CashDesk');
    await startHuabei();
    await payHuabeiWithoutNotice();
    await back();
    await passTime(2000);
    onBid('取消交易');
    await app.expectRoute('PayResult');
    expect(sandbox.calls(priceReductionsApi.cancel)).toEqual([]);
  });

  test('brings up one question at a time, though two buttons were pressed', async () => {
    const app = await renderApp({ account: 'buyer', route: 'BuyerPriceReductionContainer' });
    const onBid = (id: string, name: string) =>
      fireEvent.press(within(screen.getByTestId(`bid-${id}`)).getByRole('button', { name }));
    onBid(BIDS.unpaid.id, '立即支付');
    await app.expectRoute('CashDesk');
    await startHuabei();
    await back();
    await passTime(2000);
    sandbox.override(payResultApi.askProvider, { delayMs: 2000 });
    onBid(BIDS.unpaid.id, '取消交易');
    onBid(BIDS.equipment.id, '我要撤销');
    await passTime(3000);
    expect(screen.getAllByText(/^您确定要/)).toHaveLength(1);
    expect(screen.getByText(/^您确定要取消/)).toBeOnTheScreen();
  });

  test('is asked before a bid is paid again', async () => {
    const app = await renderApp({ account: 'buyer', route: 'BuyerPriceReductionContainer' });
    const pay = () =>
      fireEvent.press(
        within(screen.getByTestId(`bid-${BIDS.unpaid.id}`)).getByRole('button', { name: '立即支付' }),
      );
    pay();
    await app.expectRoute('CashDesk');
    await startHuabei();
    await payHuabeiWithoutNotice();
    await back();
    await passTime(2000);
    pay();
    await app.expectRoute('PayResult');
    expect(sandbox.calls(payOrderApi.create)).toHaveLength(1);
  });

  test('is asked by the cashier of the next pay order too, if it gave no answer before', async () => {
    const { app, orderId } = await openCashier();
    await startHuabei();
    await payHuabeiWithoutNotice();
    await back();
    await app.navigate('BuyerOrderDetial', { orderId });
    sandbox.override(payResultApi.askProvider, { drop: true, times: 2 });
    await press('立即支付');
    await app.expectRoute('CashDesk');

    await passTime(1000);
    await press('立即支付');
    expect(screen.getByText('暂时无法确认支付结果')).toBeOnTheScreen();
    await press('重新查询');
    await app.expectRoute('BuyerOrderDetial', { orderId });
    expect(submissions()).toHaveLength(1);
  });
});

test('a provider that never answers does not stop a user from paying who says that they have not paid', async () => {
  const { app } = await openCashier();
  await startHuabei();
  sandbox.override(payResultApi.askProvider, { drop: true });
  await choose('radio', '钻石支付');
  await passTime(3000);
  await press('立即支付');
  await press('仍要支付');
  await confirmWithPassword();
  await app.expectRoute('PayResult');
  expect(submissions()).toHaveLength(2);
});

test('while a bank keeps deciding, the result page shows once, and then the user can insist on paying', async () => {
  sandbox.override(cashierApi.chargeCard, {
    raw: { StatusCode: 0, StatusData: { ResultCode: 0, ResultData: { PayStatus: '处理中' } } },
  });
  sandbox.override(quickPayApi.payResult, { data: { PayStatus: '处理中' } });
  const { app, orderId } = await openCashier();
  await choose('radio', /^招商银行/);
  await confirmWithPassword();
  await passTime(3000);
  await app.expectRoute('PayResult');
  await back();

  await app.navigate('BuyerOrderDetial', { orderId });
  await press('立即支付');
  await app.expectRoute('CashDesk');
  await passTime(3000);
  await press('立即支付');
  await press('仍要支付');
  await confirmWithPassword();
  await app.expectRoute('PayResult');
});

describe('an order that has been paid on another device leads on', () => {
  test('when the user comes back from an outside provider', async () => {
    const { app, orderId } = await openCashier();
    await startHuabei();
    await sandbox.act('buyer-pays', { order: orderId });
    await leaveAndReturn();
    await app.expectRoute('BuyerOrderDetial', { orderId });
  });

  test('when the service refuses the payment', async () => {
    const { app, orderId } = await openCashier();
    await sandbox.act('buyer-pays', { order: orderId });
    await confirmWithPassword();
    await app.expectRoute('BuyerOrderDetial', { orderId });
  });
});

test('the cashier of an order that was cancelled elsewhere closes once the user has read so', async () => {
  const { app, orderId } = await openCashier();
  const order = sandbox.world.orders.get(orderId);
  if (order) sandbox.world.orders.cancel(order);
  await confirmWithPassword();
  expect(screen.getByText('支付失败')).toBeOnTheScreen();
  await press('关闭');
  await app.expectRoute('Home');
});

test('a late answer does not offer the payment of an order that was cancelled elsewhere', async () => {
  const { orderId } = await openCashier();
  await startHuabei();
  await passTime(3000);
  const order = sandbox.world.orders.get(orderId);
  if (order) sandbox.world.orders.cancel(order);
  sandbox.override(payResultApi.askProvider, { drop: true, delayMs: 8000 });
  sandbox.override(payResultApi.state, { delayMs: 700, times: 1 });
  await leaveAndReturn();
  await press('立即支付');
  await passTime(40_000);
  expect(screen.queryByText('暂时无法确认支付结果')).toBeNull();
  expect(screen.getByRole('button', { name: '订单详情' })).toBeOnTheScreen();
});

test('the cashier of a bid that was withdrawn elsewhere closes', async () => {
  const { bids, payments } = sandbox.world;
  const bid = granted(bids.all().find(({ id }) => id === BIDS.unpaid.id));
  const { id: orderId } = granted(payments.open(granted(bids.requestPayment(bid, '')), bid.order.buyerId));
  const app = await renderApp({ account: 'buyer', route: 'CashDesk', params: { orderId } });
  bids.cancel(bid);
  await confirmWithPassword();
  expect(screen.getByText('求降价已取消')).toBeOnTheScreen();
  await app.expectRoute('Home');
});

test('an unpaid addition to an order is not taken for paid because the order is', async () => {
  const { orderId, payOrderId } = await openCashier();
  recordPayment(payOrderId, { isAddition: true });
  await startHuabei();
  await sandbox.act('buyer-pays', { order: orderId });
  await leaveAndReturn();
  expect(screen.getByText('请尽快完成支付')).toBeOnTheScreen();
});

test('after a refusal, funds that were spent elsewhere no longer show, and the dialog to pay with them closes', async () => {
  await openCashier();
  const { users, funds } = sandbox.world;
  funds.move(users.named('buyer').id, 'diamonds', -1950, { type: '购买商品' });
  await confirmWithPassword();
  await passTime(500);
  expect(screen.queryByLabelText('支付密码')).toBeNull();
  expect(screen.getByText('(余额50.00元)')).toBeOnTheScreen();
  expect(screen.getByText('需组合支付')).toBeOnTheScreen();
});

test('diamonds that are credited late count at the cashier once it is in front again', async () => {
  const { app } = await openCashier(OrderDealType.TopUp, '2100');
  await press('立即兑换');
  await choose('radio', '200钻石');
  await press('立即兑换');
  await app.expectRoute('CashDesk');
  await startHuabei();
  await back();
  await payHuabeiWithoutNotice();
  await back();
  await settle();
  expect(screen.getByText('(余额2200.00元)')).toBeOnTheScreen();
  expect(screen.queryByText('需组合支付')).toBeNull();
});

describe('diamonds', () => {
  const ordered = () => sandbox.calls(diamondsApi.buy).map(({ query }) => query.Number);

  async function exchange() {
    await passTime(2000);
    await press('立即兑换');
  }

  test('are bought once for one choice, and anew for a corrected one', async () => {
    const app = await renderApp({ account: 'buyer', route: 'DiamondExchange' });
    await exchange();
    await back();
    await exchange();
    await app.expectRoute('CashDesk', { title: '我的钱包' });
    expect(ordered()).toEqual(['10']);
    await back();
    await choose('radio', '200钻石');
    await exchange();
    expect(screen.getByText('¥ 200.00')).toBeOnTheScreen();
    expect(ordered()).toEqual(['10', '200']);
  });

  test.each(['from the same page', 'from a newly opened one'])(
    'that a provider has the money for lead to the wallet, and are not bought again %s',
    async (from) => {
      const app = await renderApp({ account: 'buyer', route: 'MyWallet' });
      await app.navigate('DiamondExchange');
      await exchange();
      await startHuabei();
      await payHuabeiWithoutNotice();
      await back();
      if (from === 'from a newly opened one') {
        await back();
        await app.navigate('DiamondExchange');
      }
      await exchange();
      await app.expectRoute('PayResult');
      await passTime(6000);
      await app.expectRoute('MyWallet');
      expect(screen.getByText('2010.00')).toBeOnTheScreen();
      expect(ordered()).toEqual(['10']);
    },
  );
});
