import { act, fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { ResultCode } from '#/core/api/envelope';
import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { sessionApi } from '#/core/api/login/session';
import { cashierApi } from '#/core/api/newpay/cashier';
import { payResultApi } from '#/core/api/newpay/payResult';
import { CardKind, CardPayStatus, quickPayApi } from '#/core/api/newpay/quickPay';
import { OrderDealType } from '#/core/api/order/codes';
import { ordersApi } from '#/core/api/order/orders';
import { VerifyWay } from '#/core/api/securityverify/configuration';
import { boundCodeApi } from '#/core/api/thirdbind/boundCode';
import { AliPayLink } from '#/core/constants/settings';
import { appEvents } from '#/core/events/appEvents';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { goBack, pushScreen } from '#/core/navigation/navigate';
import { createPayOrder } from '#/core/pay/createPayOrder';
import { NO_NETWORK } from '#/core/request/failures';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { listenTo } from '#/testing/events';
import { orderChatParams } from '#/testing/orderChat';
import { leaveAndReturn, setAppState } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { passTime, settle } from '#/testing/time';

beforeEach(() => jest.useFakeTimers());

async function press(name: string | RegExp, role: 'button' | 'radio' = 'button') {
  fireEvent.press(screen.getByRole(role, { name }));
  await settle();
}

const stage = (account: string, dealType = OrderDealType.TopUp) =>
  sandbox.act('stage-payment', { account, dealType }) as Promise<{ payOrderId: string; orderId: string }>;

function settlePayment(payOrderId: string) {
  const { payments } = sandbox.world;
  const payOrder = payments.get(payOrderId);
  if (payOrder) payments.settle(payOrder, 0);
}

async function openCashier(account = 'buyer') {
  const staged = await stage(account);
  const app = await renderApp({ account, route: 'CashDesk', params: { orderId: staged.payOrderId } });
  const stack = () => app.routes().map(({ name }) => name);
  return { ...staged, app, stack };
}

async function confirmWithPassword() {
  await press('立即支付');
  fireEvent.changeText(screen.getByLabelText('支付密码'), '258369');
  await press('确定');
}

async function payByCard(bank: RegExp) {
  await press('换卡');
  await press(bank);
  await passTime(250);
  await press(bank, 'radio');
  await confirmWithPassword();
}

function answerCharge(PayStatus: string, ResultMsg = '') {
  const StatusData = { ResultCode: 0, ResultMsg, ResultData: { PayStatus } };
  sandbox.override(cashierApi.chargeCard, { raw: { StatusCode: 0, StatusData } });
}

async function showQrCode() {
  await press('更多支付方式');
  await press('微信支付', 'radio');
  await press('立即支付');
}

describe('the cashier', () => {
  test('opens for unchanged pay parameters only, and not for a screen that has gone', async () => {
    const app = await renderApp({ account: 'buyer' });
    const { payments, users } = sandbox.world;
    const parameters = payments.requestDiamonds(users.named('buyer').id, 66, 'veltrade://MyWallet');

    await act(() => createPayOrder({ ...parameters, Money: '1.00' }));
    await act(() => createPayOrder(parameters, { isStillThere: () => false }));
    expect(app.routes()).toHaveLength(1);

    await act(() => createPayOrder(parameters));
    await app.expectRoute('CashDesk', { isFinish: true, title: '', isDismiss: false });
    expect(await screen.findByText('¥ 66.00')).toBeOnTheScreen();
    expect(screen.queryByText('立即兑换')).toBeNull();
  });

  test('offers no payment without its amount, and can load again', async () => {
    sandbox.override(cashierApi.payInfo, { code: 1, message: '系统繁忙', times: 1 });
    await openCashier();
    expect(screen.queryByText('立即支付')).toBeNull();
    await press('重新加载');
    expect(screen.getByText('¥ 100.00')).toBeOnTheScreen();
    expect(sandbox.calls(cashierApi.payInfo)[0]?.query).toMatchObject({
      'payScene[0]': '1',
      'payScene[1]': '3',
    });
  });

  test('counts the diamonds that were bought from it, as does the wallet, however soon the user comes back', async () => {
    const app = await renderApp({ account: 'buyer', route: 'MyWallet' });
    const staged = await sandbox.act('stage-payment', { account: 'buyer', amount: '2100' });
    await app.navigate('CashDesk', { orderId: (staged as { payOrderId: string }).payOrderId });
    expect(screen.getByText('需组合支付')).toBeOnTheScreen();

    const diamonds = await sandbox.act('stage-diamond-payment', { account: 'buyer', amount: '200' });
    const { payOrderId: orderId } = diamonds as { payOrderId: string };
    settlePayment(orderId);
    await app.navigate('PayResult', { orderId });
    await settle();
    act(goBack);
    await settle();
    expect(screen.queryByText('需组合支付')).toBeNull();
    act(goBack);
    await settle();
    expect(screen.getByText('2200.00')).toBeOnTheScreen();
  });

  test('is returned to only for its own pay order', async () => {
    const { payOrderId, stack } = await openCashier();
    const other = await stage('buyer');
    act(() => NavigationHelper.goModalCashDesk(true, other.payOrderId));
    await settle();
    expect(stack()).toEqual(['Tabbar', 'CashDesk', 'CashDesk']);
    act(() => NavigationHelper.goModalCashDesk(true, payOrderId));
    await settle();
    expect(stack()).toEqual(['Tabbar', 'CashDesk']);
  });

  test('closes with its banks once its order has been paid by another, which was opened above it', async () => {
    const { app, orderId, payOrderId } = await openCashier();
    await app.navigate('SpeedBindCard', { orderId: payOrderId, velThirdOrderId: '' });
    await app.navigate('BuyerOrderDetial', { orderId });
    await passTime(500);
    await press('立即支付');
    expect(app.routeNames().slice(1)).toEqual(['CashDesk', 'SpeedBindCard', 'BuyerOrderDetial', 'CashDesk']);

    await confirmWithPassword();
    await passTime(10_000);
    expect(app.routeNames()).not.toContain('CashDesk');
    expect(app.routeNames()).not.toContain('SpeedBindCard');
  });

  test('sends one submission while one is open, and another after a network failure', async () => {
    const { app } = await openCashier();
    sandbox.override(cashierApi.submit, { drop: true, times: 1 });
    sandbox.override(cashierApi.submit, { delayMs: 2000 });
    await confirmWithPassword();
    await passTime(1000);
    await press('确定');
    await passTime(1000);
    await press('确定');
    await passTime(2500);

    expect(sandbox.calls(cashierApi.submit)).toHaveLength(2);
    await app.expectRoute('PayResult');
  });

  test.each([0, 2])(
    'finds what it has taken of own funds after a lost answer, also when %i questions fail',
    async (times) => {
      const { app } = await openCashier();
      sandbox.override(cashierApi.submit, { loseAnswer: true });
      if (times > 0) sandbox.override(payResultApi.state, { drop: true, times });
      await confirmWithPassword();
      await passTime(1000 + times * 1000);
      await app.expectRoute('PayResult');
      expect(sandbox.calls(cashierApi.submit)).toHaveLength(1);
    },
  );

  test('takes no money if the buyer cancels while it checks a submission that got no answer', async () => {
    await openCashier();
    sandbox.override(cashierApi.submit, { drop: true, times: 1 });
    await confirmWithPassword();
    await passTime(1000);
    const release = sandbox.hold(payResultApi.state);
    await press('确定');
    await press('取消');
    release();
    await passTime(1000);
    expect(sandbox.calls(cashierApi.submit)).toHaveLength(1);
  });

  test.each([
    ['own funds', cashierApi.submit, confirmWithPassword],
    ['a card', cashierApi.chargeCard, () => payByCard(/^招商银行/)],
  ])('that is left while it charges %s reports the payment once it is there', async (_, charge, pay) => {
    const charged = listenTo('PayOrderCharged');
    const { payOrderId } = await openCashier();
    const release = sandbox.hold(charge);
    await pay();
    sandbox.override(payResultApi.state, { data: { State: '等待支付' }, times: 2 });
    sandbox.override(quickPayApi.payResult, { data: { PayStatus: CardPayStatus.InProgress }, times: 2 });
    act(goBack);
    await passTime(5000);
    expect(charged).not.toHaveBeenCalled();
    await passTime(5000);
    release();
    await passTime(10_000);
    expect(charged.mock.calls).toEqual([[payOrderId]]);
    expect(sandbox.calls(payResultApi.state)).toHaveLength(3);
  });

  test('that is left after own funds got no answer reports the payment as well', async () => {
    const charged = listenTo('PayOrderCharged');
    const { payOrderId } = await openCashier();
    sandbox.override(cashierApi.submit, { loseAnswer: true });
    sandbox.override(payResultApi.state, { drop: true, times: 2 });
    await confirmWithPassword();
    act(goBack);
    await passTime(10_000);
    expect(charged.mock.calls).toEqual([[payOrderId]]);
  });

  test('says why no code was sent, and nothing of a poll that failed while the provider was in front', async () => {
    await sandbox.act('set-verify-way', { account: 'buyer', way: VerifyWay.Phone });
    await openCashier();
    await press('立即支付');
    sandbox.override(boundCodeApi.send, { code: 1, message: '验证码发送过于频繁', times: 1 });
    await press('获取验证码');
    await passTime(500);
    expect(screen.getByText('验证码发送过于频繁')).toBeOnTheScreen();
    await press('取消');
    await passTime(3000);

    await press('花呗支付', 'radio');
    await press('立即支付');
    sandbox.override(payResultApi.state, { drop: true, times: 2 });
    await leaveAndReturn();
    await passTime(1000);
    expect(sandbox.calls(payResultApi.state).length).toBeGreaterThan(1);
    expect(screen.queryByText(NO_NETWORK)).toBeNull();
  });

  test('charges no own funds in place of a way to pay that has gone', async () => {
    await openCashier();
    await press('花呗支付', 'radio');
    const PayTypes = [{ Id: 1, PayType: 1, PayMaxMoney: 5000 }];
    sandbox.override(cashierApi.payInfo, { data: { TotalPayMoney: 100, LeftMoney: 2000, PayTypes } });
    await leaveAndReturn();
    expect(screen.getByRole('radio', { name: /^钻石支付/ })).toBeChecked();
    await press('立即支付');
    expect(screen.getByLabelText('支付密码')).toBeOnTheScreen();
    expect(sandbox.calls(cashierApi.submit)).toHaveLength(0);
  });

  test('takes own funds once, however long the result stays unknown', async () => {
    const { app } = await openCashier();
    sandbox.override(payResultApi.state, { data: { State: '等待支付' } });
    await confirmWithPassword();
    await passTime(4000);
    expect(screen.getByRole('button', { name: '立即支付' })).toBeDisabled();

    await leaveAndReturn();
    await app.expectRoute('BuyerOrderDetial');
    expect(sandbox.calls(cashierApi.submit)).toHaveLength(1);
  });

  test('keeps the QR code under the reminder of an earlier hand-off', async () => {
    const { app } = await openCashier();
    await press('花呗支付', 'radio');
    await press('立即支付');
    await passTime(3000);
    await showQrCode();
    await leaveAndReturn();
    await press('暂不支付');
    await passTime(500);

    await sandbox.act('pay-outside', {});
    await press('我已支付');
    await app.expectRoute('PayResult');
  });

  test('saves the QR code on a long press, as it says', async () => {
    await openCashier();
    await showQrCode();
    fireEvent(screen.getByLabelText('微信支付二维码'), 'longPress');
    await passTime(500);
    expect(screen.getByText('图片已保存到相册')).toBeOnTheScreen();
  });

  test('asks the provider of the latest payment, not of one that was given up', async () => {
    const { app, orderId } = await openCashier();
    await press('花呗支付', 'radio');
    await press('立即支付');
    await leaveAndReturn();
    await press('暂不支付');
    await passTime(3000);
    await showQrCode();
    await sandbox.act('pay-outside', { notice: 'is lost' });
    await leaveAndReturn();
    await app.expectRoute('BuyerOrderDetial', { orderId });
  });

  test('asks the last provider that has an id', async () => {
    await openCashier();
    sandbox.override(cashierApi.submit, {
      data: { ActionType: 'redirect', VelThirdOrderId: 'V1' },
      times: 1,
    });
    await press('花呗支付', 'radio');
    await press('立即支付');
    await passTime(3000);
    sandbox.override(cashierApi.submit, { data: { ActionType: 'qrcode' } });
    await showQrCode();
    await leaveAndReturn();
    await press('已完成支付');
    expect(sandbox.calls(payResultApi.askProvider)[0]?.query).toEqual({ velThirdOrderId: 'V1' });
  });

  test("lets Alipay's hidden page start the Alipay app and nothing else", async () => {
    await openCashier();
    await press('支付宝', 'radio');
    await press('立即支付');
    const page = screen.getByTestId('web-view', { includeHiddenElements: true });
    for (const url of ['evil://x?next=alipays://pay', 'https://x.test/?alipay://', 'alipays://pay?a=1']) {
      page.props.onShouldStartLoadWithRequest({ url });
    }
    expect(jest.mocked(Linking.openURL).mock.calls).toEqual([['alipays://pay?a=1']]);
  });

  test('says so when the Alipay app is missing', async () => {
    jest.mocked(Linking.openURL).mockRejectedValueOnce(new Error('No Activity found to handle Intent'));
    await openCashier();
    await press('花呗支付', 'radio');
    await press('立即支付');
    expect(screen.getByText('请先安装支付宝')).toBeOnTheScreen();
  });

  test('opens another page in Alipay, reminds on return, and survives a failed check', async () => {
    const { app, orderId } = await openCashier();
    await press('花呗支付', 'radio');
    await press('立即支付');
    const link = jest.mocked(Linking.openURL).mock.calls[0]?.[0] ?? '';
    expect(link.slice(AliPayLink.length)).toMatch(/^https%3A.*%26trade%3D/);

    // An iPhone reports 'inactive' while Alipay opens, and again while it asks whether it may.
    for (const state of ['inactive', 'active', 'inactive'] as const) await setAppState(state);
    expect(screen.queryByText('请尽快完成支付')).toBeNull();
    await leaveAndReturn();
    const asked = sandbox.calls(payResultApi.state).length;
    await passTime(3000);
    expect(sandbox.calls(payResultApi.state)).toHaveLength(asked);

    sandbox.override(payResultApi.askProvider, { drop: true });
    await press('已完成支付');
    await passTime(500);
    expect(screen.queryByText('检测中…')).toBeNull();

    await sandbox.act('pay-outside', {});
    await leaveAndReturn();
    await app.expectRoute('BuyerOrderDetial', { orderId });
    expect(sandbox.calls(payResultApi.returnUrl)).toHaveLength(1);
  });

  test('reminds a user who comes back offline as soon as there is a connection', async () => {
    await openCashier();
    await press('花呗支付', 'radio');
    await press('立即支付');
    sandbox.override(payResultApi.state, { drop: true, times: 1 });
    await leaveAndReturn();
    await passTime(1500);
    expect(screen.getByText('请尽快完成支付')).toBeOnTheScreen();
  });

  test('opens no provider over a screen that the user has opened since', async () => {
    const { app } = await openCashier();
    await press('花呗支付', 'radio');
    const release = sandbox.hold(cashierApi.submit);
    await press('立即支付');
    await app.navigate('MyWallet');
    release();
    await passTime(500);
    expect(Linking.openURL).not.toHaveBeenCalled();
  });

  test.each([
    ['the order', ordersApi.infoLite],
    ['the goods to return to', shopDetailApi.get],
  ])('opens the result page once it is paid, even if a request for %s gets no answer', async (_, asked) => {
    const { app } = await openCashier();
    await press('花呗支付', 'radio');
    await press('立即支付');
    await sandbox.act('pay-outside', {});
    sandbox.override(payResultApi.returnUrl, { data: `veltrade://GoodsDetail?ShopNumber=${GOODS.account}` });
    sandbox.override(asked, { drop: true, times: 1 });
    await leaveAndReturn();
    await app.expectRoute('PayResult');
  });

  test('lets no late answer about a QR code interrupt the next payment', async () => {
    await openCashier();
    await showQrCode();
    sandbox.override(payResultApi.askProvider, { drop: true, delayMs: 20_000, times: 1 });
    await press('我已支付');
    await press('重新支付');
    await passTime(3000);
    await press(/^钻石支付/, 'radio');
    await press('立即支付');
    await passTime(20_000);
    expect(screen.queryByText('暂时无法确认支付结果')).toBeNull();
    expect(screen.getByLabelText('支付密码')).toBeOnTheScreen();
  });

  test('tells a press that the provider does not answer, though a check on return has ended meanwhile', async () => {
    await openCashier();
    await press('花呗支付', 'radio');
    await press('立即支付');
    await passTime(3000);
    sandbox.override(payResultApi.askProvider, { drop: true, delayMs: 8000 });
    sandbox.override(payResultApi.state, { delayMs: 700, times: 1 });
    await leaveAndReturn();
    await press('立即支付');
    await passTime(7000);
    await press('暂不支付');
    await passTime(30_000);
    expect(screen.getByText('暂时无法确认支付结果')).toBeOnTheScreen();
  });
});

describe('a bound card', () => {
  test('that is declined says why and can be tried again', async () => {
    const { stack } = await openCashier();
    await payByCard(/^广发银行 信用卡/);
    expect(screen.getByText('银行卡可用余额不足')).toBeOnTheScreen();
    await passTime(1000);
    await press('确定');
    expect(sandbox.calls(cashierApi.chargeCard)).toHaveLength(2);
    expect(stack()).toEqual(['Tabbar', 'CashDesk']);
  });

  test('that stays in progress is charged once, and hands over without claiming success', async () => {
    const { app } = await openCashier('merchant');
    await payByCard(/^交通银行/);
    await passTime(2000);
    await press('确定');
    await passTime(1000);

    await app.expectRoute('PayResult');
    expect(sandbox.calls(cashierApi.submitCard)).toHaveLength(1);
    expect(screen.queryByText('支付中...')).toBeNull();
    expect(screen.getByText('正在查询支付结果...')).toBeOnTheScreen();
  });

  test('that its bank declines after the result page has taken over is told there, which leads back', async () => {
    const { app, stack } = await openCashier('merchant');
    await payByCard(/^交通银行/);
    await passTime(3500);
    await app.expectRoute('PayResult');
    expect(screen.queryByText(/秒后自动/)).toBeNull();
    sandbox.override(quickPayApi.payResult, { data: { PayStatus: CardPayStatus.Failed } });
    await passTime(5000);
    expect(screen.getByText('支付失败')).toBeOnTheScreen();
    expect(screen.getByText(/^\d秒后自动返回$/)).toBeOnTheScreen();
    await passTime(5000);
    expect(stack()).toEqual(['Tabbar']);
  });

  test('that its bank declines once the pay order is closed is told as well', async () => {
    await openCashier('merchant');
    await payByCard(/^交通银行/);
    await passTime(3500);
    sandbox.override(quickPayApi.payResult, { data: { PayStatus: CardPayStatus.Failed } });
    sandbox.override(payResultApi.state, { code: 1, message: '支付单已关闭' });
    sandbox.override(payResultApi.userState, { code: 1, message: '支付单已关闭' });
    await passTime(5000);
    expect(screen.getByText('支付失败')).toBeOnTheScreen();
  });

  test('that fails late closes the cashier and leaves the message up', async () => {
    const { stack } = await openCashier('merchant');
    await payByCard(/^建设银行/);
    await passTime(1500);
    expect(stack()).toEqual(['Tabbar']);
    expect(screen.getByText('支付失败')).toBeOnTheScreen();
    expect(screen.queryByText('支付中...')).toBeNull();
  });

  test.each([
    ['an unknown status', () => answerCharge('关闭')],
    ['a lost answer', () => sandbox.override(cashierApi.chargeCard, { loseAnswer: true })],
  ])('with %s may have paid, so its result is waited for', async (_, arrange) => {
    arrange();
    const { stack } = await openCashier();
    await payByCard(/^招商银行/);
    await passTime(500);
    expect(screen.queryByText('支付中...')).toBeNull();
    expect(stack()).toEqual(['Tabbar', 'PayResult']);
  });

  test.each([
    ['left', () => act(goBack)],
    ['gone on', () => act(() => pushScreen('MyWallet'))],
    ['cancelled', () => press('取消')],
  ])('is not charged once the user has %s', async (_, leave) => {
    await openCashier();
    const release = sandbox.hold(cashierApi.submitCard);
    await payByCard(/^招商银行/);
    await leave();
    await settle();
    release();
    await settle();
    expect(sandbox.calls(cashierApi.chargeCard)).toHaveLength(0);
  });
});

describe('a new card', () => {
  const params = { orderId: 'ZF1', velThirdOrderId: 'WB1', requestNo: 'BK1' };

  async function comeFromTheBank(orderId = params.orderId) {
    act(() => pushScreen('QueryBindBanKResult', { ...params, orderId }));
    await passTime(250);
  }

  async function askForNewCard() {
    await press('换卡');
    await press('使用新卡付款');
    await passTime(250);
  }

  test.each(['成功', '处理中', 'nothing'])(
    'that answers %s leaves no way back to paying that order',
    async (PayStatus) => {
      sandbox.override(quickPayApi.bindResult, { data: { JDBindCardStatus: 4, BindId: 'KJ1' } });
      if (PayStatus === 'nothing') sandbox.override(cashierApi.chargeCard, { loseAnswer: true });
      else answerCharge(PayStatus);
      sandbox.override(quickPayApi.payResult, { data: { PayStatus } });
      const { app, payOrderId: otherId } = await openCashier();
      const { payOrderId } = await stage('buyer');
      act(() => NavigationHelper.goModalCashDesk(true, payOrderId));
      await passTime(250);
      await askForNewCard();
      await comeFromTheBank(payOrderId);
      await passTime(3000);

      expect(app.routes()).toMatchObject([
        { name: 'Tabbar' },
        { name: 'CashDesk', params: { orderId: otherId } },
        { name: 'PayResult', params: { orderId: payOrderId } },
      ]);
    },
  );

  test('that is still being charged is not joined by another way to pay', async () => {
    sandbox.override(quickPayApi.bindResult, { data: { JDBindCardStatus: 4, BindId: 'KJ1' } });
    answerCharge('处理中');
    const { app, payOrderId, stack } = await openCashier();
    await askForNewCard();
    await comeFromTheBank(payOrderId);
    act(goBack);
    act(goBack);
    await passTime(3000);
    expect(stack()).toEqual(['Tabbar', 'CashDesk']);
    await press('支付宝', 'radio');
    await press('立即支付');
    await app.expectRoute('PayResult');
    expect(sandbox.calls(cashierApi.submit)).toHaveLength(0);
  });

  test.each([
    ['支付通道维护中', 1],
    // The session could not be renewed, so the charge never reached the bank.
    ['请检查您的网络是否已经连接', ResultCode.ChildTokenExpired],
  ])('whose charge is refused says so for as long as its page shows: %s', async (message, code) => {
    sandbox.override(quickPayApi.bindResult, { data: { JDBindCardStatus: 4, BindId: 'KJ1' } });
    sandbox.override(cashierApi.chargeCard, { code, message });
    await renderApp({ account: 'buyer', route: 'QueryBindBanKResult', params });
    sandbox.override(sessionApi.getChildToken, { drop: true });
    await passTime(10_000);
    expect(screen.getByText(message)).toBeOnTheScreen();
  });

  test('is no longer offered once an earlier QR code has been paid', async () => {
    const { stack } = await openCashier();
    await showQrCode();
    const payment = sandbox.world.checkout.all().at(-1)?.id;
    await press('重新支付');
    await passTime(500);
    await askForNewCard();
    expect(stack()).toEqual(['Tabbar', 'CashDesk', 'SpeedBindCard']);

    await sandbox.act('pay-outside', { payment });
    await passTime(1000);
    expect(stack()).toEqual(['Tabbar', 'PayResult']);
  });

  test('that cannot be bound is not charged, and leads to the banks or to the cashier', async () => {
    sandbox.override(quickPayApi.bindResult, { data: { JDBindCardStatus: 2 } });
    const { payOrderId, stack } = await openCashier();
    await askForNewCard();
    await comeFromTheBank(payOrderId);
    await press('换绑其他卡');
    expect(stack()).toEqual(['Tabbar', 'CashDesk', 'SpeedBindCard']);

    await comeFromTheBank(payOrderId);
    await press('其他支付方式');
    expect(stack()).toEqual(['Tabbar', 'CashDesk']);
    expect(sandbox.calls(cashierApi.chargeCard)).toHaveLength(0);
  });

  test.each([
    ['换绑其他卡', 'Sell'],
    ['其他支付方式', 'GoodsPublishListNew'],
  ] as const)('has a fixed page, where %s gives way to %s', async (button, route) => {
    const app = await renderApp({ account: 'buyer', route: 'ShowBindBanKResult' });
    await press(button);
    await app.expectRoute(route, { fromType: '1' });
    expect(app.routes()).toHaveLength(2);
  });

  test('over the limit submits nothing', async () => {
    const PayTypes = [{ Id: 8, PayType: 8, PayMaxMoney: 50 }];
    sandbox.override(cashierApi.payInfo, { data: { TotalPayMoney: 100, LeftMoney: 200, PayTypes } });
    await openCashier();
    await askForNewCard();
    expect(sandbox.calls(cashierApi.submitCard)).toHaveLength(0);
    expect(screen.getByRole('button', { name: '立即支付' })).toBeDisabled();
  });

  test('that is declined leaves the one chosen before at the cashier', async () => {
    const { payOrderId, app, stack } = await openCashier();
    await press('换卡');
    await press(/^广发银行/);
    await passTime(250);
    await app.navigate('SpeedBindCard', { orderId: payOrderId, velThirdOrderId: '', msg: '卡片已过期' });
    await press('其他支付方式');
    expect(stack()).toEqual(['Tabbar', 'CashDesk']);
    expect(screen.getByRole('radio', { name: /^广发银行/ })).toBeOnTheScreen();
  });

  test('that is declined twice for one reason shows the alert twice', async () => {
    sandbox.override(quickPayApi.bindResult, { data: { JDBindCardStatus: 4, BindId: 'KJ1' } });
    answerCharge('失败', '卡片已过期');
    const app = await renderApp({ account: 'buyer', route: 'SpeedBindCard', params });

    for (const _attempt of [1, 2]) {
      await comeFromTheBank();
      expect(screen.getByText('卡片已过期')).toBeOnTheScreen();
      await press('换绑其他卡');
      await passTime(500);
      expect(screen.queryByText('卡片已过期')).toBeNull();
    }
    expect(app.routes()).toHaveLength(2);
  });

  test('that is declined below another screen leaves that open, and says why once it is closed', async () => {
    sandbox.override(quickPayApi.bindResult, { data: { JDBindCardStatus: 4, BindId: 'KJ1' } });
    answerCharge('失败', '卡片已过期');
    const app = await renderApp({ account: 'buyer', route: 'SpeedBindCard', params });
    const release = sandbox.hold(cashierApi.chargeCard);
    await comeFromTheBank();
    await app.navigate('MyWallet');
    release();
    await settle();
    expect(app.routeNames()).toEqual(['Tabbar', 'SpeedBindCard', 'QueryBindBanKResult', 'MyWallet']);

    act(goBack);
    await settle();
    expect(app.routeNames()).toEqual(['Tabbar', 'SpeedBindCard']);
    expect(screen.getByText('卡片已过期')).toBeOnTheScreen();
  });

  test('that is bound below another screen is not charged unasked, but chosen at the cashier', async () => {
    const { payOrderId, app, stack } = await openCashier();
    await askForNewCard();
    const { quickPay, checkout } = sandbox.world;
    const attempt = checkout.all().at(-1);
    const requestNo = attempt && quickPay.applyToBind(attempt, '光大银行', CardKind.Debit);
    const binding = quickPay.binding(requestNo);
    if (binding) quickPay.finishBinding(binding, 'pays');
    const release = sandbox.hold(quickPayApi.bindResult);
    await app.navigate('QueryBindBanKResult', {
      orderId: payOrderId,
      velThirdOrderId: attempt?.id ?? '',
      requestNo: requestNo ?? '',
    });
    await app.navigate('MyWallet');
    release();
    await passTime(1000);
    act(goBack);
    await passTime(500);
    expect(stack()).toEqual(['Tabbar', 'CashDesk']);
    expect(screen.getByRole('radio', { name: /^光大银行 储蓄卡/ })).toBeChecked();
    expect(sandbox.calls(cashierApi.chargeCard)).toHaveLength(0);
  });

  test('waits on after a lost answer about its binding', async () => {
    sandbox.override(quickPayApi.bindResult, { drop: true, times: 2 });
    sandbox.override(quickPayApi.bindResult, { data: { JDBindCardStatus: 2 } });
    await renderApp({ account: 'buyer', route: 'QueryBindBanKResult', params });
    await passTime(1000);
    expect(screen.getByText('绑定银行卡失败')).toBeOnTheScreen();
  });

  test('asks again once the user has logged in again', async () => {
    sandbox.override(quickPayApi.bindResult, { code: 1, message: '系统繁忙', times: 1 });
    await renderApp({ account: 'buyer', route: 'QueryBindBanKResult', params });
    sandbox.override(quickPayApi.bindResult, { data: { JDBindCardStatus: 2 } });
    expect(screen.queryByText('绑定银行卡失败')).toBeNull();
    await act(async () => appEvents.emit('UserLoginSuccessNoti'));
    await settle();
    expect(screen.getByText('绑定银行卡失败')).toBeOnTheScreen();
  });

  test('is waited for 50 seconds at most', async () => {
    sandbox.override(quickPayApi.bindResult, { data: { JDBindCardStatus: 1 } });
    await renderApp({ account: 'buyer', route: 'QueryBindBanKResult', params });
    await passTime(50_000);
    const asked = sandbox.calls(quickPayApi.bindResult).length;
    await passTime(5000);
    expect(asked).toBeGreaterThan(50);
    expect(sandbox.calls(quickPayApi.bindResult)).toHaveLength(asked);
  });
});

describe('the result page', () => {
  test('polls after a failed first query, keeps the first paid answer and leaves after five seconds', async () => {
    const { payOrderId, orderId } = await stage('buyer');
    sandbox.override(payResultApi.userState, { code: 1, message: '系统繁忙', times: 1 });
    const app = await renderApp({ account: 'buyer', route: 'PayResult', params: { orderId: payOrderId } });
    const releaseUnpaid = sandbox.hold(payResultApi.userState);
    await passTime(5000);
    settlePayment(payOrderId);
    await passTime(5000);
    releaseUnpaid();
    await passTime(4000);

    expect(screen.getByText('支付成功')).toBeOnTheScreen();
    expect(screen.getByText('1秒后自动跳转到支付结果页面')).toBeOnTheScreen();
    await passTime(1000);
    await app.expectRoute('BuyerOrderDetial', { orderId });
    expect(sandbox.calls(payResultApi.userState)).toHaveLength(3);
  });

  test('does not call a payment failed while the service may yet take own funds whose answer was lost', async () => {
    const { app, payOrderId } = await openCashier();
    sandbox.override(cashierApi.submit, { drop: true, delayMs: 10_000 });
    await confirmWithPassword();
    await app.navigate('PayResult', { orderId: payOrderId });
    await passTime(180_000);
    expect(screen.getByText('正在查询支付结果...')).toBeOnTheScreen();
    await passTime(33_000);
    expect(screen.getByText('支付失败')).toBeOnTheScreen();
  });

  test('says only once that the network is down', async () => {
    const { payOrderId } = await stage('buyer');
    sandbox.override(payResultApi.userState, { drop: true });
    await renderApp({ account: 'buyer', route: 'PayResult', params: { orderId: payOrderId } });
    await passTime(500);
    expect(screen.getByText(NO_NETWORK)).toBeOnTheScreen();
    await passTime(5000);
    expect(screen.queryByText(NO_NETWORK)).toBeNull();
    expect(sandbox.calls(payResultApi.userState)).toHaveLength(2);
  });

  test('finds a payment that was made after it had stopped polling, once the user is back', async () => {
    const { payOrderId } = await stage('buyer');
    await renderApp({ account: 'buyer', route: 'PayResult', params: { orderId: payOrderId } });
    await passTime(505_000);
    settlePayment(payOrderId);
    await passTime(10_000);
    expect(screen.getByText('正在查询支付结果...')).toBeOnTheScreen();
    await leaveAndReturn();
    await passTime(500);
    expect(screen.getByText('支付成功')).toBeOnTheScreen();
  });

  test('tries again when the goods that it leads to could not be looked up', async () => {
    const { payOrderId } = await stage('buyer');
    settlePayment(payOrderId);
    sandbox.override(payResultApi.returnUrl, { data: `veltrade://GoodsDetail?ShopNumber=${GOODS.account}` });
    sandbox.override(shopDetailApi.get, { drop: true, times: 1 });
    const app = await renderApp({ account: 'buyer', route: 'PayResult', params: { orderId: payOrderId } });
    await passTime(6000);
    expect(sandbox.calls(shopDetailApi.get)).toHaveLength(1);
    await app.expectRoute('PayResult');
    await passTime(6000);
    await app.expectRoute('GoodsDetail', { ShopNumber: GOODS.account });
  });

  test('closes below another screen, also when the goods could not be looked up as that was opened', async () => {
    const { payOrderId } = await stage('buyer');
    settlePayment(payOrderId);
    sandbox.override(payResultApi.returnUrl, { data: `veltrade://GoodsDetail?ShopNumber=${GOODS.account}` });
    sandbox.override(shopDetailApi.get, { drop: true, delayMs: 1000 });
    const app = await renderApp({ account: 'buyer', route: 'PayResult', params: { orderId: payOrderId } });
    await passTime(5250);
    expect(sandbox.calls(shopDetailApi.get)).toHaveLength(1);
    act(() => pushScreen('MyWallet'));
    await passTime(7000);
    expect(app.routeNames()).toEqual(['Tabbar', 'MyWallet']);
  });

  test('gives up on goods that can never be looked up', async () => {
    const { payOrderId } = await stage('buyer');
    settlePayment(payOrderId);
    sandbox.override(payResultApi.returnUrl, { data: 'veltrade://GoodsDetail?ShopNumber=gone' });
    await renderApp({ account: 'buyer', route: 'PayResult', params: { orderId: payOrderId } });
    await passTime(505_000);
    const asked = sandbox.calls(shopDetailApi.get).length;
    expect(asked).toBeGreaterThan(50);
    await passTime(60_000);
    expect(sandbox.calls(shopDetailApi.get)).toHaveLength(asked);
    expect(screen.getByText('支付成功')).toBeOnTheScreen();
  });

  test("opens the paid order's chat, and returns to it only for that order", async () => {
    const app = await renderApp({ account: 'buyer' });
    const first = await stage('buyer', OrderDealType.Account);
    const second = await stage('buyer', OrderDealType.SellerDirectWithProof);
    for (const { payOrderId, orderId } of [first, second, first]) {
      settlePayment(payOrderId);
      await app.navigate('PayResult', { orderId: payOrderId });
      await app.expectRoute('OrderServiceChatDetail', { orderId, isBuyerSeller: orderId === second.orderId });
    }
    expect(app.routes()).toHaveLength(2);
  });

  test.each([
    ['the chat of its order', OrderDealType.Account, 'above'],
    ['a form, and not the chat that lies below both', OrderDealType.Account, 'below'],
    ['a form, and no return address opens', OrderDealType.TopUp, 'nowhere'],
  ])('leaves the user at %s', async (_, dealType, chat) => {
    const { payOrderId, orderId } = await stage('buyer', dealType);
    const app = await renderApp({ account: 'buyer' });
    const openChat = () =>
      app.navigate('OrderServiceChatDetail', orderChatParams(orderId, 'buyer', sandbox.world));
    if (chat === 'below') await openChat();
    await app.navigate('PayResult', { orderId: payOrderId });
    if (chat === 'above') await openChat();
    else await app.navigate('CdkExchange');
    const expected = app.routeNames().filter((name) => name !== 'PayResult');

    settlePayment(payOrderId);
    await passTime(10_000);
    expect(app.routeNames()).toEqual(expected);
  });

  test('tries again to open the chat when that has failed', async () => {
    const { payOrderId, orderId } = await stage('buyer', OrderDealType.Account);
    settlePayment(payOrderId);
    sandbox.override(ordersApi.detail, { drop: true, times: 1 });
    const app = await renderApp({ account: 'buyer', route: 'PayResult', params: { orderId: payOrderId } });
    expect(screen.getByText('支付成功')).toBeOnTheScreen();
    await passTime(5000);
    await app.expectRoute('OrderServiceChatDetail', { orderId });
    expect(sandbox.calls(payResultApi.userState)).toHaveLength(1);
  });

  test('takes the return address for an order that awaits review', async () => {
    const { payOrderId, orderId } = await stage('buyer', OrderDealType.Account);
    settlePayment(payOrderId);
    sandbox.override(ordersApi.infoLite, { data: { OrderStatus: '23', OrderDealType: 3 } });
    const app = await renderApp({ account: 'buyer', route: 'PayResult', params: { orderId: payOrderId } });
    await passTime(5000);
    await app.expectRoute('BuyerOrderDetial', { orderId });
  });
});
