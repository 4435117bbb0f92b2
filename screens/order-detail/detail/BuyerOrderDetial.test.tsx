import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { promptsApi } from '#/core/api/cms/prompts';
import { CASE_WAITING, serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { FieldType, FormObjectType } from '#/core/api/form/codes';
import { detailFormApi } from '#/core/api/form/generalForm';
import { gameInfoApi } from '#/core/api/game/gameInfo';
import { payOrderApi } from '#/core/api/newpay/payOrder';
import { cancellationApi, detailCancellationApi } from '#/core/api/order/cancellation';
import { OrderDealType as Deal, OrderStatus as Status } from '#/core/api/order/codes';
import { deliveryApi } from '#/core/api/order/delivery';
import { orderActionsApi } from '#/core/api/order/orderActions';
import { orderFormsApi } from '#/core/api/order/orderForms';
import { ordersApi } from '#/core/api/order/orders';
import { appEvents } from '#/core/events/appEvents';
import { goBack, pushScreen } from '#/core/navigation/navigate';
import type { OrderChatAction } from '#/core/orders/orderChatAction';
import { clipboard } from '#/core/platform/clipboard';
import { formOf } from '#/sandbox/world/forms/forms';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { type OrderSeed, stageOrder } from '#/sandbox/world/orders/staging';
import { listenToOwnOrderChanges } from '#/testing/events';
import { setAppState } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { fill, touch } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const IS_IOS = Platform.OS === 'ios';
const BUSY = { code: 1, message: '系统繁忙' };

beforeEach(() => void jest.useFakeTimers());

const open = (orderId: string, account = 'buyer', action?: OrderChatAction) =>
  renderApp({ account, route: 'BuyerOrderDetial', params: { orderId, action } });

const stage = (dealType: Deal, status: Status, more?: Partial<OrderSeed>) =>
  stageOrder({ dealType, status, ...more }, sandbox.world).id;

const statusOf = (orderId: string) => sandbox.world.orders.get(orderId)?.status;
const loads = () => sandbox.calls(ordersApi.detail).length;
const button = (name: string | RegExp) => screen.queryByRole('button', { name });

const bar = () =>
  within(screen.getByLabelText('订单操作'))
    .getAllByRole('button')
    .map(({ props }) => props.accessibilityLabel)
    .join(' ');

async function happen(something: () => unknown) {
  act(() => void something());
  await settle();
}

/** Counts the reloads: each one requests the progress, which a mere check of the order does not. */
const reloads = () => sandbox.calls(ordersApi.progress).length - 1;

/** Opens another screen above the detail, and goes back. */
async function leaveAndReturn() {
  await happen(() => pushScreen('CdkExchange'));
  await happen(goBack);
  await passTime(250);
}

describe('loading', () => {
  test('the late answer of an older load does not bring the old buttons back', async () => {
    const release = sandbox.hold(ordersApi.detail);
    await open(ORDERS.unpaid);
    expect(bar()).toBe('联系客服');

    await sandbox.act('buyer-pays', { order: ORDERS.unpaid });
    await happen(() => appEvents.emit('orderChanged', { orderId: ORDERS.unpaid }));
    await happen(release);
    await passTime(250);
    expect(bar()).toBe('联系客服 提醒发货 申请取消');
  });

  test('a change of its order reloads it, of another does not, and one without an id makes it check', async () => {
    await open(ORDERS.paid);
    const emitAndWait = async (emit: () => void) => {
      await happen(emit);
      await passTime(250);
    };
    await emitAndWait(() => appEvents.emit('orderChanged', { orderId: ORDERS.unpaid }));
    await emitAndWait(() => appEvents.emit('ServiceOrderDo', { orderId: ORDERS.unpaid, action: '确认购买' }));
    expect(loads()).toBe(1);

    const own = { orderId: ORDERS.paid };
    await emitAndWait(() => appEvents.emit('orderChanged', own));
    expect([loads(), reloads()]).toEqual([2, 1]);

    await emitAndWait(() => appEvents.emit('orderChanged', {}));
    await emitAndWait(() => appEvents.emit('PayOrderCharged', 'P1'));
    expect([loads(), reloads()]).toEqual([4, 1]);
    await sandbox.act('seller-ships', { order: ORDERS.paid });
    await emitAndWait(() => appEvents.emit('orderChanged', {}));
    expect(button('确认收货')).toBeOnTheScreen();
  });

  test('during a reload the old order stays visible, but its buttons are disabled', async () => {
    await open(ORDERS.unpaid);
    await sandbox.act('buyer-pays', { order: ORDERS.unpaid });
    const release = sandbox.hold(ordersApi.detail);
    await happen(() => appEvents.emit('orderChanged', { orderId: ORDERS.unpaid }));
    await passTime(250);
    expect(screen.getByText('收货角色:')).toBeOnTheScreen();
    expect(button('立即支付')).toBeDisabled();
    await happen(release);
    expect(screen.getByText('收货角色:')).toBeOnTheScreen();
    expect(bar()).toBe('联系客服 提醒发货 申请取消');
  });

  test('what a reload fails to load stays as it was', async () => {
    const orderId = ORDERS.afterSaleResolved;
    const openCase = { OrderId: orderId, ServiceInfoId: 'S1', ServiceState: CASE_WAITING };
    sandbox.override(serviceInfoApi.briefs, { data: [openCase], times: 1 });
    await open(orderId);
    sandbox.override(serviceInfoApi.briefs, BUSY);
    sandbox.override(ordersApi.progress, BUSY);
    sandbox.override(deliveryApi.pictures, BUSY);
    await happen(() => appEvents.emit('orderChanged', { orderId }));
    await passTime(250);
    expect(button('查看售后')).toBeOnTheScreen();
    expect(screen.getByText('订单进度')).toBeOnTheScreen();
    expect(screen.getByText('发货截图：')).toBeOnTheScreen();
  });

  test('after a failed reload, the chat is in the bar even if it was behind "更多" before', async () => {
    await open(ORDERS.firstChargeCompleted);
    expect(bar()).not.toMatch('联系客服');
    sandbox.override(ordersApi.detail, BUSY);
    await happen(() => appEvents.emit('orderChanged', { orderId: ORDERS.firstChargeCompleted }));
    await passTime(250);
    expect(bar()).toBe('联系客服');
  });

  test('a press during a reload opens no dialog after it', async () => {
    await open(ORDERS.paid, 'seller');
    const release = sandbox.hold(ordersApi.detail);
    await happen(() => appEvents.emit('orderChanged', { orderId: ORDERS.paid }));
    await passTime(250);
    await touch('验证角色名');
    await happen(release);
    expect(button('我知道了')).toBeNull();
  });

  test('an order that is found by a silent retry shows no refusals', async () => {
    sandbox.override(ordersApi.detail, { drop: true, times: 1 });
    sandbox.override(promptsApi.get, BUSY);
    await open(ORDERS.paid);
    await passTime(11_000);
    expect(button('提醒发货')).toBeOnTheScreen();
    expect(screen.queryByText(BUSY.message)).toBeNull();
  });

  test.each([ordersApi.detail, serviceInfoApi.briefs])(
    'what the buttons depend on loads by itself after a lost answer (%#)',
    async (endpoint) => {
      sandbox.override(endpoint, { drop: true, times: 2 });
      await open(ORDERS.afterSaleOpen);
      expect(button('查看售后')).toBeNull();
      await passTime(21_000);
      expect(button('查看售后')).toBeOnTheScreen();
    },
  );

  test('a change waits for the running action to end, and the next press works', async () => {
    await open(ORDERS.paid);
    const release = sandbox.hold(orderActionsApi.remind);
    await touch('提醒发货');
    await happen(() => sandbox.act('advance-order', { order: ORDERS.paid, status: String(Status.Shipping) }));
    await passTime(500);
    expect(button('提醒发货')).toBeOnTheScreen();

    await happen(release);
    await passTime(500);
    expect(button('提醒发货')).toBeNull();
    await touch('申请取消');
    expect(screen.getByText('申请取消订单')).toBeOnTheScreen();
  });

  test('a change waits for an open dialog to close', async () => {
    await open(ORDERS.shipped);
    await touch('确认收货');
    await happen(() => sandbox.act('complete-order', { order: ORDERS.shipped }));
    await passTime(500);
    await touch('关闭');
    await passTime(500);
    expect(button('评价')).toBeOnTheScreen();
  });

  test('typed text survives a notice and a return, until the order has really changed', async () => {
    const orderId = ORDERS.receivingPaid;
    await open(orderId, 'merchant');
    fireEvent.changeText(screen.getByLabelText('收货角色'), '金玉满堂');
    await happen(() => appEvents.emit('orderChanged', { orderId, isNotice: true }));
    await passTime(250);
    await leaveAndReturn();
    expect(screen.getByLabelText('收货角色')).toHaveDisplayValue('金玉满堂');

    // The form has been filled in on another device, without a notice.
    Object.assign(sandbox.world.orders.get(orderId)?.shown ?? {}, { BuyerCompletedForm: true });
    await leaveAndReturn();
    expect(button('确认收货信息')).toBeNull();
  });

  test('the order shows without its names, and what needs them loads on the next return', async () => {
    sandbox.override(gameInfoApi.entries, { ...BUSY, times: 1 });
    await open(ORDERS.paid);
    expect(screen.getByText('订单总额：')).toBeOnTheScreen();
    expect(screen.getByText('3400万金')).toBeOnTheScreen();
    expect(screen.queryByText('收货角色:')).toBeNull();
    expect(bar()).toBe('联系客服 提醒发货 申请取消');

    await leaveAndReturn();
    expect(screen.getByText('电信一区/剑啸九天/游戏币')).toBeOnTheScreen();
    expect(screen.getByText('收货角色:')).toBeOnTheScreen();
  });

  test('customer service can be reached about an order that has no goods', async () => {
    sandbox.override(ordersApi.detail, { data: { Id: ORDERS.paid, Goods: null }, times: 1 });
    const app = await open(ORDERS.paid);
    await touch('联系客服');
    await app.expectRoute('OrderServiceChatDetail', { orderId: ORDERS.paid, title: '与卖家聊天中' });
  });

  test.each([
    ['afterSaleOpen', undefined, '查看售后'],
    ['afterSaleResolved', undefined, '申请售后'],
    ['afterSaleOpen', BUSY, '申请售后'],
  ] as const)('the order %s, its case answered with %j, offers %s', async (order, reply, offer) => {
    if (reply) sandbox.override(serviceInfoApi.briefs, reply);
    await open(ORDERS[order]);
    await passTime(200);
    expect(button(offer)).toBeOnTheScreen();
    expect(screen.queryByText(BUSY.message)).toBeNull();
  });

  test.each([
    [Deal.SellerDirectWithProof, {}, ['2'], '5'],
    [Deal.TopUp, {}, ['5'], '5'],
    [Deal.ServiceDelivery, { IsAgentReceiving: true }, ['1'], '11'],
    [Deal.Account, {}, [], '5'],
  ])('deal type %p with %j asks for the tips %j and the form %s', async (deal, shown, tips, form) => {
    await open(stage(deal, Status.Paid, { shown }));
    expect(sandbox.calls(promptsApi.get).map(({ query }) => query.TradeType)).toEqual(tips);
    expect(sandbox.calls(detailFormApi.get).map(({ query }) => query.ObjectType)).toEqual([form]);
    expect(sandbox.calls(serviceInfoApi.briefs)).toEqual([]);
  });
});

describe('time', () => {
  test('the countdown ends in one reload, even when it was started twice', async () => {
    const confirmSoon = () => {
      // To the millisecond: the services' own date format would drop up to a second.
      const autoConfirmAt = sandbox.world.clock.now().add(90, 'second').toISOString();
      Object.assign(sandbox.world.orders.get(ORDERS.shipped) ?? {}, { autoConfirmAt });
    };
    confirmSoon();
    await open(ORDERS.shipped, 'seller');
    // On a busy machine the opening alone can take a second of the test's clock.
    confirmSoon();
    await happen(() => appEvents.emit('orderChanged', { orderId: ORDERS.shipped }));
    await passTime(250);
    const before = reloads();
    const changes = listenToOwnOrderChanges();
    await passTime(1000);
    expect(screen.getByText('请您耐心等待买家确认收货，还剩1分30秒自动确认收货')).toBeOnTheScreen();

    await passTime(88_000);
    expect(reloads()).toBe(before);
    await passTime(5000);
    expect(screen.getByText('交易成功')).toBeOnTheScreen();
    expect(reloads()).toBe(before + 1);
    expect(changes).toHaveBeenCalledTimes(1);
  });

  const checks = () => sandbox.calls(ordersApi.infoLite).length;

  test('a review is checked every 20 s, but not in the background, and opens the chat once it has passed', async () => {
    const app = await open(ORDERS.underReview);
    await passTime(19_000);
    expect(checks()).toBe(1);
    await passTime(2000);
    expect(checks()).toBe(2);

    await setAppState('background');
    await sandbox.act('advance-order', { order: ORDERS.underReview, status: String(Status.Paid) });
    await passTime(60_000);
    expect(checks()).toBe(2);
    await setAppState('active');
    await app.expectRoute('OrderServiceChatDetail', { orderId: ORDERS.underReview, title: '与客服聊天中' });
  });

  test('if a review passes while another screen is in front, the chat opens on the return', async () => {
    const app = await open(ORDERS.underReview);
    await happen(() => pushScreen('CdkExchange'));
    await sandbox.act('advance-order', { order: ORDERS.underReview, status: String(Status.Paid) });
    await passTime(30_000);
    await app.expectRoute('CdkExchange');
    await happen(goBack);
    await passTime(500);
    await app.expectRoute('OrderServiceChatDetail', { orderId: ORDERS.underReview });
  });

  test.each([3000, 30_000])(
    'a user who was in the chat when the review passed is not sent back there (%p ms)',
    async (wait) => {
      const app = await open(ORDERS.underReview);
      await touch('联系客服');
      await happen(() =>
        sandbox.act('advance-order', { order: ORDERS.underReview, status: String(Status.Paid) }),
      );
      await passTime(wait);
      await touch('订单详情');
      await passTime(3000);
      expect(button('提醒发货')).toBeOnTheScreen();
      expect(app.routeNames()).toEqual(['Tabbar', 'BuyerOrderDetial']);
    },
  );

  test('a user who has left the chat before the review passes is sent there', async () => {
    const app = await open(ORDERS.underReview);
    await touch('联系客服');
    await happen(goBack);
    await passTime(3000);
    await happen(() =>
      sandbox.act('advance-order', { order: ORDERS.underReview, status: String(Status.Paid) }),
    );
    await passTime(3000);
    await app.expectRoute('OrderServiceChatDetail', { orderId: ORDERS.underReview });
  });

  test.each([
    ['a cancellation', 1, () => sandbox.act('cancel-order', { order: ORDERS.underReview })],
    ['a failure', 2, () => sandbox.override(ordersApi.infoLite, BUSY)],
    ['leaving', 1, () => goBack()],
  ])('%s ends the checks, and opens no chat', async (_, count, end) => {
    const app = await open(ORDERS.underReview);
    await happen(end);
    await passTime(70_000);
    expect(checks()).toBe(count);
    expect(app.routeNames()).not.toContain('OrderServiceChatDetail');
  });

  test('if the order still shows a review that has ended, the next check comes after a pause', async () => {
    sandbox.override(ordersApi.infoLite, { data: { OrderStatus: String(Status.Paid) } });
    await open(ORDERS.underReview);
    await passTime(15_000);
    expect(checks()).toBe(1);
    await passTime(10_000);
    expect(checks()).toBe(2);
  });

  test('a login starts the checks again', async () => {
    await open(ORDERS.underReview);
    sandbox.override(ordersApi.infoLite, { ...BUSY, times: 1 });
    await passTime(21_000);
    await happen(() => appEvents.emit('UserLoginSuccessNoti'));
    await passTime(21_000);
    expect(checks()).toBe(4);
  });
});

describe('an action that the chat hands over', () => {
  const QUESTION = '您确定要购买此账号吗？';

  test.each([
    ['上传截图', 'paid', 'seller', '上传发货截图', '取消'],
    ['查看截图', 'accountPaid', 'seller', '0/200', '取消'],
    ['发货完成', 'paid', 'seller', '您还没有上传发货截图！', '取消'],
    ['申请客服介入', 'shipped', 'buyer', '申请介入原因：', '关闭'],
    ['取消购买', 'accountVerified', 'buyer', '申请取消订单', '关闭'],
    ['确认购买', 'accountNoScreenshots', 'buyer', QUESTION, '取消'],
  ] as const)(
    '%s runs after two seconds, and not again on a reload',
    async (action, order, account, shows, close) => {
      await open(ORDERS[order], account, action);
      await passTime(1750);
      expect(screen.queryByText(shows)).toBeNull();
      await passTime(500);
      expect(screen.getByText(shows)).toBeOnTheScreen();

      await touch(close);
      await happen(() => appEvents.emit('orderChanged', { orderId: ORDERS[order] }));
      await passTime(3000);
      expect(reloads()).toBe(1);
      expect(screen.queryByText(shows)).toBeNull();
    },
  );

  test.each(['上传截图', '发货完成'] as const)(
    '%s from a chat that is older than the delivery does nothing',
    async (action) => {
      await open(ORDERS.shipped, 'seller', action);
      await passTime(3000);
      expect(button('取消')).toBeNull();
      expect(sandbox.calls(deliveryApi.deliver)).toEqual([]);
    },
  );

  test.each([
    ['the same order', ORDERS.accountNoScreenshots],
    ['another order', ORDERS.accountVerified],
  ])('over the detail of %s, only the upper one runs it', async (_, below) => {
    const orderId = ORDERS.accountNoScreenshots;
    await open(below);
    await happen(() => pushScreen('BuyerOrderDetial', { orderId }));
    await happen(() => appEvents.emit('ServiceOrderDo', { action: '确认购买' }));
    await passTime(2500);
    expect(screen.getByText(QUESTION)).toBeOnTheScreen();
    expect(loads()).toBe(2);
  });

  test('it waits until the detail has loaded the changed order', async () => {
    await open(ORDERS.unpaid, 'seller');
    await happen(() => pushScreen('CdkExchange'));
    await sandbox.act('buyer-pays', { order: ORDERS.unpaid });
    const release = sandbox.hold(ordersApi.detail);
    await happen(() => {
      goBack();
      appEvents.emit('ServiceOrderDo', { orderId: ORDERS.unpaid, action: '发货完成' });
    });
    await passTime(3000);
    await happen(release);
    await passTime(2500);
    expect(screen.getByText('您还没有上传发货截图！')).toBeOnTheScreen();
  });

  test('it waits until an open question has been answered', async () => {
    await open(ORDERS.accountNoScreenshots);
    await touch('确认购买');
    await happen(() => pushScreen('CdkExchange'));
    await happen(() => {
      goBack();
      appEvents.emit('ServiceOrderDo', { action: '取消购买' });
    });
    await passTime(3000);
    await touch('取消');
    await passTime(2500);
    expect(screen.getByText('申请取消订单')).toBeOnTheScreen();
  });

  test('it is forgotten when the screen is left', async () => {
    const app = await open(ORDERS.accountConfirmed, 'buyer', '看图确认');
    await happen(goBack);
    await passTime(3000);
    expect(app.routes()).toHaveLength(1);
  });

  test.each([
    ['arrive', undefined, true],
    ['fail', BUSY, false],
    ['are none', { data: [] }, false],
  ])('the viewer waits for slow screenshots; when they %s (%j) it opens: %p', async (_, reply, opens) => {
    if (reply) sandbox.override(orderActionsApi.screenshots, reply);
    const release = sandbox.hold(orderActionsApi.screenshots);
    await open(ORDERS.accountFewScreenshots, 'buyer', '看图确认');
    await passTime(3000);
    expect(button('确认购买')).toBeNull();
    await happen(release);
    await passTime(500);
    expect(button('关闭') !== null).toBe(opens);
  });
});

test('a cancellation without an answer shows in the list below', async () => {
  const app = await renderApp({ account: 'buyer', route: 'GoodsBuyListController' });
  await app.navigate('BuyerOrderDetial', { orderId: ORDERS.unpaid });
  await settle();
  await sandbox.act('silence-connection', { account: 'buyer', hub: 'im' });
  sandbox.override(detailCancellationApi.cancel, { loseAnswer: true });
  // The order can be loaded once, before the cancellation, and then no more.
  sandbox.override(ordersApi.detail, { delayMs: 0, times: 1 });
  sandbox.override(ordersApi.detail, { drop: true });
  await touch('取消订单');
  await touch('确定');
  await passTime(500);
  await happen(goBack);
  await passTime(500);
  expect(screen.getByTestId(`order-${ORDERS.unpaid}`)).toHaveTextContent(/交易取消/);
});

describe('paying', () => {
  test('two taps make one pay order, and a payment without any event shows on the next return', async () => {
    const app = await open(ORDERS.unpaid);
    sandbox.override(orderActionsApi.pay, { drop: true, times: 1 });
    await touch('立即支付');
    const release = sandbox.hold(payOrderApi.create);
    await touch('立即支付');
    await touch('立即支付');
    await happen(release);
    await app.expectRoute('CashDesk', { isFinish: true, title: '' });
    expect(sandbox.calls(payOrderApi.create)).toHaveLength(1);
    expect(sandbox.calls(orderActionsApi.pay).at(-1)?.query).toEqual({
      OrderIds: ORDERS.unpaid,
      isWap: 'false',
      ReturnUrl: 'veltrade://BuyerOrderDetial?orderId={OrderId}',
    });

    await sandbox.act('buyer-pays', { order: ORDERS.unpaid });
    await app.navigate('BuyerOrderDetial', { orderId: ORDERS.unpaid });
    await passTime(250);
    expect(bar()).toBe('联系客服 提醒发货 申请取消');
    expect(reloads()).toBe(1);
  });

  test('a press that lands while the cashier slides in makes no second pay order; one after the return does', async () => {
    const app = await open(ORDERS.unpaid);
    const pay = screen.getByRole('button', { name: '立即支付' });
    await happen(() => fireEvent.press(pay));
    await app.expectRoute('CashDesk');
    await happen(() => fireEvent.press(pay));
    expect(sandbox.calls(payOrderApi.create)).toHaveLength(1);

    await app.navigate('BuyerOrderDetial', { orderId: ORDERS.unpaid });
    await touch('立即支付');
    expect(sandbox.calls(payOrderApi.create)).toHaveLength(2);
  });

  test('a payment that is announced reloads the order once', async () => {
    const app = await open(ORDERS.unpaid);
    await touch('立即支付');
    await app.expectRoute('CashDesk');
    await happen(() => appEvents.emit('orderChanged', {}));
    await app.navigate('BuyerOrderDetial', { orderId: ORDERS.unpaid });
    await passTime(250);
    expect(loads()).toBe(2);
  });

  test('a refusal does not reload an order that can still be paid', async () => {
    sandbox.override(orderActionsApi.pay, BUSY);
    await open(ORDERS.unpaid);
    await touch('立即支付');
    expect(sandbox.calls(ordersApi.progress)).toHaveLength(1);
  });
});

describe('cancelling', () => {
  test.each([
    ['receivingUnpaid', 'merchant', '取消订单', '取消后将按拒收处理，扣除保证金赔给出货方！', '取消成功'],
    ['receivingUnpaid', 'seller', '取消订单', '您确定要取消订单吗？', '取消成功'],
    ['receivingPaid', 'seller', '撤销交易', '多次撤销交易将会暂停当日出货资格', '订单取消成功'],
  ] as const)('%s: the %s confirms %s', async (order, account, name, warning, toast) => {
    await open(ORDERS[order], account);
    await touch(name);
    expect(screen.getByText(warning)).toBeOnTheScreen();
    await touch('确定');
    expect(screen.getByText(toast)).toBeOnTheScreen();

    await passTime(250);
    expect(reloads()).toBe(IS_IOS ? 0 : 1);
    await passTime(1000);
    expect(screen.getByText(/^取消原因：/)).toBeOnTheScreen();
  });

  test.each([
    ['buyer', '申请取消', '提交申请', '联系客服 申请客服介入 确认收货'],
    ['seller', '取消订单', '确认', '联系客服'],
  ] as const)(
    'what was shipped while the %s had %s open is not cancelled',
    async (account, name, sure, left) => {
      const sent = () => [
        ...sandbox.calls(cancellationApi.cancel),
        ...sandbox.calls(cancellationApi.cancelWithCaptcha),
      ];
      await open(ORDERS.paid, account);
      await touch(name);
      if (account === 'seller') fill('图形验证码', sandbox.world.imageCodes.latest() ?? '');
      await happen(() => sandbox.act('seller-ships', { order: ORDERS.paid }));
      await passTime(250);
      await touch(sure);
      expect(screen.getByText('订单状态已变更，请重新确认')).toBeOnTheScreen();
      expect(sent()).toEqual([]);
      await passTime(1250);
      expect(bar()).toBe(left);
    },
  );

  test('the chat is told of a cancellation even if the user leaves the detail at once', async () => {
    await open(ORDERS.unpaid);
    const refreshes = listenToOwnOrderChanges();
    await touch('取消订单');
    await touch('确定');
    await happen(goBack);
    await passTime(1250);
    expect(refreshes).toHaveBeenCalledTimes(1);
  });

  test('the buyer of an account gets no reasons when the service says no', async () => {
    sandbox.override(cancellationApi.mayCancelAccount, { data: false });
    await open(ORDERS.accountVerified);
    await touch('取消购买');
    expect(sandbox.calls(cancellationApi.mayCancelAccount)).toHaveLength(1);
    expect(sandbox.calls(cancellationApi.reasons)).toEqual([]);
  });

  test('a mall seller cancels with a reason', async () => {
    await open(ORDERS.mallPaid, 'merchant');
    await touch('取消订单');
    await touch('提交申请');
    await passTime(1250);
    expect(screen.getByText('取消原因：不想要了')).toBeOnTheScreen();
  });

  test('a cancellation with a reason, but without an answer, shows once its sheet is closed', async () => {
    await open(ORDERS.mallPaid, 'merchant');
    await touch('取消订单');
    sandbox.override(cancellationApi.cancel, { loseAnswer: true, times: 1 });
    await touch('提交申请');
    await touch('关闭');
    expect(screen.getByText('取消原因：不想要了')).toBeOnTheScreen();
  });

  test('a cancellation with a picture code, but without an answer, shows once its dialog is closed', async () => {
    await open(stage(Deal.SellerDirectWithProof, Status.Paid), 'seller');
    await touch('取消订单');
    fireEvent.changeText(screen.getByLabelText('图形验证码'), sandbox.world.imageCodes.latest() ?? '');
    sandbox.override(cancellationApi.cancelWithCaptcha, { loseAnswer: true, times: 1 });
    await touch('确认');
    await touch('取消');
    expect(screen.getByText('取消原因：卖家取消了订单')).toBeOnTheScreen();
  });
});

describe('delivering', () => {
  async function uploadProofs(count: number) {
    await touch('上传截图');
    for (let picked = 0; picked < count; picked++) {
      await touch('上传图片');
      if (button('从相册选择')) await touch('从相册选择');
    }
    await touch('确认上传');
    await passTime(2500);
  }

  test.each([
    ['paid', 'seller', deliveryApi.deliver],
    ['mallPaid', 'merchant', deliveryApi.merchantDeliver],
  ] as const)(
    '%s: the remaining pictures are sent first, and then one report',
    async (order, account, report) => {
      await open(ORDERS[order], account);
      await uploadProofs(3);
      await touch('删除第2张截图');
      expect(button('添加截图')).toBeOnTheScreen();

      await sandbox.act('expire-child-tokens');
      const release = sandbox.hold(deliveryApi.savePictures);
      await touch('发货完成');
      await touch('发货完成');
      expect(sandbox.calls(report)).toEqual([]);
      await happen(release);
      expect(screen.getByText('发货完成提交成功！')).toBeOnTheScreen();
      await touch('发货完成');
      await passTime(1250);
      expect(sandbox.calls(report)).toHaveLength(1);
      expect(sandbox.world.orders.get(ORDERS[order])?.proofs).toHaveLength(2);
    },
  );

  test('the pictures are kept while the seller is on other screens, and dropped after the delivery', async () => {
    const app = await open(ORDERS.paid, 'seller');
    const reopen = async () => {
      await happen(goBack);
      await app.navigate('BuyerOrderDetial', { orderId: ORDERS.paid });
      await passTime(250);
    };
    await uploadProofs(2);
    await reopen();
    expect(button('删除第2张截图')).toBeOnTheScreen();
    await touch('发货完成');
    await passTime(1250);
    expect(sandbox.world.orders.get(ORDERS.paid)?.proofs).toHaveLength(2);

    await sandbox.act('advance-order', { order: ORDERS.paid, status: String(Status.Shipping) });
    await reopen();
    await touch('发货完成');
    expect(screen.getByText('您还没有上传发货截图！')).toBeOnTheScreen();
  });

  test('unanswered pictures stop the delivery, refused ones do not', async () => {
    await open(ORDERS.paid, 'seller');
    await uploadProofs(1);
    sandbox.override(deliveryApi.savePictures, { drop: true, times: 1 });
    await touch('发货完成');
    expect(statusOf(ORDERS.paid)).toBe(Status.Paid);

    sandbox.override(deliveryApi.savePictures, BUSY);
    await touch('发货完成');
    expect(statusOf(ORDERS.paid)).toBe(Status.Shipped);
  });

  test.each(['cancelled elsewhere', 'delivered without an answer'])(
    'an order that was %s is offered for delivery no more',
    async (how) => {
      await open(ORDERS.paid, 'seller');
      await uploadProofs(1);
      if (how === 'cancelled elsewhere') await sandbox.act('cancel-order', { order: ORDERS.paid });
      else sandbox.override(deliveryApi.deliver, { loseAnswer: true, times: 1 });
      await touch('发货完成');
      await passTime(200);
      expect(button('发货完成')).toBeNull();
    },
  );

  test('without pictures a delivery needs a tick, which is reset when the dialog opens again', async () => {
    const tick = () => touch(/我已保存发货截图/, 'checkbox');
    await open(ORDERS.paid, 'seller');
    await touch('发货完成');
    await tick();
    await touch('取消');
    await passTime(500);
    await touch('发货完成');
    await touch('确定');
    await passTime(500);
    expect(statusOf(ORDERS.paid)).toBe(Status.Paid);

    await touch('发货完成');
    await tick();
    await touch('确定');
    expect(statusOf(ORDERS.paid)).toBe(Status.Shipped);
    expect(sandbox.calls(deliveryApi.savePictures)).toEqual([]);
  });

  test('the lines of automatically sent goods can be copied one by one, even if a reload of them fails', async () => {
    const copy = jest.spyOn(clipboard, 'copy');
    sandbox.override(deliveryApi.receiptLines, { data: ['卡一', '卡二'], times: 1 });
    sandbox.override(deliveryApi.receiptLines, BUSY);
    await open(ORDERS.autoSent);
    await touch('提取收货信息');
    await touch('关闭');
    await touch('提取收货信息');
    await touch(/卡二/);
    expect(sandbox.calls(deliveryApi.receiptLines)).toHaveLength(2);
    expect(copy.mock.calls).toEqual([['卡二']]);
  });

  test('the lines of automatically sent goods stay open while the order completes, and load again after it', async () => {
    sandbox.override(deliveryApi.receiptLines, { ...BUSY, times: 1 });
    sandbox.override(deliveryApi.receiptLines, { data: ['卡一'] });
    await open(ORDERS.autoSent);
    await touch('提取收货信息');
    await touch('重新加载');
    await sandbox.act('buyer-confirms', { order: ORDERS.autoSent });
    await happen(() => appEvents.emit('orderChanged', { orderId: ORDERS.autoSent }));
    await passTime(250);
    expect(screen.getByText('交易成功', { includeHiddenElements: true })).toBeOnTheScreen();
    expect(screen.getByText('卡一')).toBeOnTheScreen();

    await touch('关闭');
    await touch('提取收货信息');
    expect(screen.getByText('卡一')).toBeOnTheScreen();
  });

  test.each([Deal.SellerDirectWithProof, Deal.Receiving])(
    'a seller can load again where to deliver, if that has failed (deal type %p)',
    async (deal) => {
      sandbox.override(orderFormsApi.values, { ...BUSY, times: 1 });
      await open(stage(deal, Status.Paid, { shown: { BuyerCompletedForm: true } }), 'seller');
      expect(bar()).toMatch(/发货完成/);
      await touch('重新加载');
      await passTime(250);
      expect(button('重新加载')).toBeNull();
    },
  );
});

describe('a receiving trade', () => {
  test('the shipper reports being in the game once, which only the progress shows', async () => {
    await open(ORDERS.receivingUnpaid, 'seller');
    await touch('我已登录游戏');
    expect(button('我已登录游戏')).toBeDisabled();
    expect(screen.getByText('出货方已登录游戏')).toBeOnTheScreen();
    expect(loads()).toBe(1);

    await happen(() => appEvents.emit('orderChanged', { orderId: ORDERS.receivingUnpaid }));
    await passTime(250);
    expect(reloads()).toBe(2);
    expect(button('我已登录游戏')).toBeDisabled();
  });

  test('a report that got no answer, but has arrived, is not offered again', async () => {
    await open(ORDERS.receivingUnpaid, 'seller');
    sandbox.override(deliveryApi.loginGame, { loseAnswer: true, times: 1 });
    await touch('我已登录游戏');
    expect(button('我已登录游戏')).toBeDisabled();
  });

  test('the receipt form is sent once it is filled in and sound, and keeps its values only when refused', async () => {
    const [role, place] = formOf(FormObjectType.Receipt);
    const account = { ...place, FldName: '游戏账号', FldType: FieldType.VisibleAscii, IsRequired: 0 };
    sandbox.override(detailFormApi.get, { data: [{ ...role }, account] });
    sandbox.override(orderFormsApi.submitReceipt, { ...BUSY, times: 1 });
    await open(ORDERS.receivingPaid, 'merchant');
    expect(button('确认收货信息')).toBeDisabled();

    fireEvent.changeText(screen.getByLabelText('收货角色'), '金玉满堂');
    fireEvent.changeText(screen.getByLabelText('游戏账号'), 'jin yu');
    await touch('确认收货信息');
    expect(screen.getByText('账号文本未正确填写')).toBeOnTheScreen();
    fireEvent.changeText(screen.getByLabelText('游戏账号'), '');
    await touch('确认收货信息');
    expect(screen.getByLabelText('收货角色')).toHaveDisplayValue('金玉满堂');
    sandbox.override(orderFormsApi.submitReceipt, { loseAnswer: true, times: 1 });
    await touch('确认收货信息');

    expect(sandbox.calls(orderFormsApi.submitReceipt).map(({ body }) => body)).toEqual(
      Array(2).fill({
        ObjectId: ORDERS.receivingPaid,
        Data: [
          { FldId: role?.FldGuid, FldValue: '金玉满堂' },
          { FldId: place?.FldGuid, FldValue: '' },
        ],
        IsWap: false,
        ClientType: IS_IOS ? '1003' : '1004',
        ReturnUrl: 'veltrade://BuyerOrderDetial?orderId={OrderId}',
      }),
    );
    expect(screen.getByText('请您耐心等待出货方发货！')).toBeOnTheScreen();
    expect(button('确认收货信息')).toBeNull();
  });

  test('after lost answers the order offers nothing until it has loaded, and the typed text is kept', async () => {
    sandbox.override(detailFormApi.get, { data: formOf(FormObjectType.Receipt).slice(0, 1) });
    await open(ORDERS.receivingPaid, 'merchant');
    fill('收货角色', '金玉满堂');
    sandbox.override(orderFormsApi.submitReceipt, { drop: true, times: 1 });
    sandbox.override(ordersApi.detail, { drop: true, times: 1 });
    await touch('确认收货信息');
    await passTime(250);
    expect(button('重新加载')).toBeOnTheScreen();
    expect([bar(), button('确认收货信息')]).toEqual(['联系客服', null]);

    await passTime(11_000);
    expect(screen.getByLabelText('收货角色')).toHaveDisplayValue('金玉满堂');
    expect(button('确认收货信息')).toBeEnabled();
  });

  test('a half-filled receipt form keeps its values until its merchant comes back', async () => {
    const app = await open(ORDERS.receivingPaid, 'merchant');
    fill('收货角色', '金玉满堂');
    await happen(goBack);
    await app.navigate('BuyerOrderDetial', { orderId: ORDERS.receivingPaid });
    await settle();
    expect(screen.getByLabelText('收货角色')).toHaveDisplayValue('金玉满堂');
  });

  test.each([gameInfoApi.entries, detailFormApi.get, orderFormsApi.shipperValues])(
    'a merchant can load the receipt form again, if that has failed (%#)',
    async (endpoint) => {
      sandbox.override(endpoint, { ...BUSY, times: 1 });
      await open(ORDERS.receivingPaid, 'merchant');
      await touch('重新加载');
      await passTime(250);
      expect(button('确认收货信息')).toBeOnTheScreen();
      expect(button('重新加载')).toBeNull();
    },
  );

  test('a refusal of optional data is shown once, and not when that is retried', async () => {
    sandbox.override(orderFormsApi.values, BUSY);
    await open(stage(Deal.Receiving, Status.Paid, { shown: { BuyerCompletedForm: true } }), 'seller');
    await passTime(100);
    expect(screen.getByText(BUSY.message)).toBeOnTheScreen();
    await passTime(5000);
    const asked = sandbox.calls(orderFormsApi.values).length;
    await leaveAndReturn();
    await passTime(100);
    expect(sandbox.calls(orderFormsApi.values)).toHaveLength(asked + 1);
    expect(screen.queryByText(BUSY.message)).toBeNull();
  });

  test("the merchant's fee leads to the flow packets", async () => {
    const app = await open(ORDERS.receivingShipped, 'merchant');
    expect(button('验证角色名')).toBeNull();
    await touch('降低手续费');
    await touch('购买流量包');
    await app.expectRoute('MerchantFlowPacket', { title: '收货流量包' });
  });
});

describe('where the buttons lead', () => {
  test.each([
    ['completed', 'buyer', '交易证明', 'TransactionProof', { orderId: ORDERS.completed }],
    ['completed', 'seller', '评价', 'OrderComment', { title: '评价订单', role: 2 }],
    ['commented', 'buyer', '已评', 'OrderCommented', { title: '评价详情', role: 1 }],
    ['completed', 'buyer', '申请售后', 'ServiceApply', { orderInfo: { gameName: '苍穹剑歌' } }],
    ['afterSaleOpen', 'seller', '查看售后', 'AfterOrderChatDetail', { roleType: 2, goodPrice: 50 }],
    ['refunded', 'buyer', '查看退款', 'ReducePriceRefund', { isPriceReduction: false }],
    ['accountConfirmed', 'buyer', '提取账号', 'ExtractAccount', { isFirstCharge: false }],
    ['accountConfirmed', 'buyer', '追加过户', 'TransferAccount', { orderId: ORDERS.accountConfirmed }],
    ['accountConfirmed', 'buyer', '查看第3张截图', 'ImageGalleryView', { index: 2 }],
    ['firstChargeCompleted', 'buyer', '提取账号', 'ExtractAccount', { isFirstCharge: true }],
    [
      'firstChargeCompleted',
      'buyer',
      '续充此号',
      'FirstChargeVerification',
      { account: expect.stringMatching(/^xing/) },
    ],
    ['firstChargeCompleted', 'seller', '查看账号', 'CheckAccount', { route: '星渊幻想' }],
    ['firstChargePaid', 'seller', '我要发货', 'SubmitShipment', { orderDetail: { DealType: 6 } }],
  ] as const)('%s: the %s presses %s and reaches %s', async (order, account, name, route, params) => {
    const app = await open(ORDERS[order], account);
    await touch(name);
    await app.expectRoute(route, params);
  });

  test('a stored picture shows as one, and a link in the tip opens a page', async () => {
    const Value = '//img.velmora.test/role.png';
    sandbox.override(orderFormsApi.values, {
      data: [{ FldName: '角色', FldType: FieldType.Picture, Value }],
    });
    sandbox.override(promptsApi.get, {
      data: { Prompt: '<p><a href="https://m.velmora.test/">须知</a></p>' },
    });
    const app = await open(ORDERS.paid);
    expect(screen.queryByText(Value)).toBeNull();
    expect(button(/^查看角色/)).toBeOnTheScreen();
    await touch('须知', 'link');
    await app.expectRoute('webView', { url: 'https://m.velmora.test/' });
  });
});
