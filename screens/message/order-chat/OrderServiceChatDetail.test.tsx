import { fireEvent, screen, userEvent, within } from '@testing-library/react-native';
import { Platform, RefreshControl } from 'react-native';
import { chatApi } from '#/core/api/imservice/chat';
import { ChatContentType, OrderCardKind } from '#/core/api/imservice/chatMessage';
import { cancellationApi } from '#/core/api/order/cancellation';
import { OrderStatus } from '#/core/api/order/codes';
import { orderActionsApi } from '#/core/api/order/orderActions';
import { orderChatApi } from '#/core/api/order/orderChat';
import { ordersApi } from '#/core/api/order/orders';
import { uploadApi } from '#/core/api/upload/upload';
import { openAfterSaleChat } from '#/core/chat/openAfterSaleChat';
import { openOrderChat } from '#/core/chat/openOrderChat';
import { OrderBusinessID } from '#/core/constants/settings';
import { appEvents } from '#/core/events/appEvents';
import { goBack, pushScreen } from '#/core/navigation/navigate';
import type { OrderChatParams } from '#/core/navigation/params/message';
import { groupEvent, notice, said } from '#/sandbox/world/chats/content';
import { granted } from '#/sandbox/world/granted';
import { CASES, ORDERS } from '#/sandbox/world/orders/seeds';
import { buyerId, connectionCount, fire, run } from '#/testing/hub';
import { orderChatParams } from '#/testing/orderChat';
import { setAppState } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { fill, touch } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const paramsOf = (order: string) => orderChatParams(order, 'buyer', sandbox.world);
const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));

/** `others` counts the connections that the rest of the app holds. */
async function openChat(order = ORDERS.paid, change?: Partial<OrderChatParams>) {
  const app = await renderApp({ account: 'buyer' });
  const others = connectionCount();
  const params = { ...paramsOf(order), ...change };
  await app.navigate('OrderServiceChatDetail', params);
  await settle();
  return { app, params, clients: () => connectionCount() - others };
}

beforeEach(() => jest.useFakeTimers());

test('news of the order restores a lost connection, once, and leaving during the load leaves none open', async () => {
  const { clients } = await openChat();
  const drop = () => run(() => sandbox.act('drop-connection', { account: 'buyer', hub: 'im' }));
  const tell = async () => {
    await run(() => appEvents.emit('orderChanged', {}));
    await passTime(250);
  };
  await drop();
  const cut = clients();
  // The chat already has its order, so this failed load must not matter.
  sandbox.override(ordersApi.detail, { drop: true, times: 1 });
  await tell();
  expect(clients() - cut).toBe(1);
  await tell();
  expect(clients() - cut).toBe(1);

  await drop();
  const release = sandbox.hold(ordersApi.detail);
  await tell();
  await run(goBack);
  await run(release);
  // Only the Message tab's own connection comes back.
  await passTime(10_000);
  expect(clients()).toBe(0);
});

test.each([
  ['gets no answer', { drop: true, times: 1 }],
  ['is refused', { code: 1, message: '服务繁忙', times: 1 }],
])(
  'if the reload after a reconnect %s, the missed messages load later, and only then count as read',
  async (_, failure) => {
    await openChat();
    await passTime(500);
    const unread = () => sandbox.world.chats.unread(buyerId(), OrderBusinessID);
    const before = unread();
    await setAppState('background');
    await run(() => sandbox.act('say-in-order-chat', { order: ORDERS.paid, text: '还在吗' }));
    sandbox.override(chatApi.history, failure);
    await setAppState('active');
    await passTime(1000);
    expect([screen.queryByText('还在吗'), unread()]).toEqual([null, before + 1]);
    await passTime(10_000);
    expect(screen.getByText('还在吗')).toBeOnTheScreen();
    expect(unread()).toBe(before);
  },
);

test('a chat that the hub has ended opens again with news of its order, if its group is open', async () => {
  await openChat();
  await fire('stopClient');
  expect(screen.getByText(/^订单已关闭/)).toBeOnTheScreen();
  await run(() => appEvents.emit('orderChanged', {}));
  await passTime(250);
  fireEvent.changeText(screen.getByLabelText('消息'), '又开了');
  await press('发送');
  await settle();
  expect(within(screen.getByLabelText('聊天记录')).getByText('又开了')).toBeOnTheScreen();
});

test('a chat that ends while its group is loading stays closed', async () => {
  await openChat();
  const release = sandbox.hold(orderChatApi.myGroups);
  await run(() => appEvents.emit('orderChanged', {}));
  await passTime(250);
  await fire('stopClient');
  await run(release);
  expect(screen.queryByLabelText('消息')).toBeNull();
});

test('a chat that was closed to the user opens with news of its order, if they are let in', async () => {
  const Members = [{ UserType: 1, UserMark: 'B', State: 2 }];
  const data = { CurrentRole: 1, Group: [{ GroupId: 'G', GroupType: 1, Members }] };
  sandbox.override(orderChatApi.myGroups, { data: data as never, times: 1 });
  await openChat();
  expect(screen.queryByLabelText('消息')).toBeNull();
  await run(() => appEvents.emit('orderChanged', {}));
  await passTime(250);
  expect(screen.getByLabelText('消息')).toBeOnTheScreen();
});

test('a notice about the order updates its buttons, even if missed while connecting or away, but loads no messages', async () => {
  const release = sandbox.hold(chatApi.chatToken);
  await openChat();
  expect(screen.getByText('提醒发货')).toBeOnTheScreen();
  await run(() =>
    sandbox.act('advance-order', { order: ORDERS.paid, status: OrderStatus.PreparingShipment }),
  );
  await run(release);
  await passTime(250);
  expect(screen.queryByText('提醒发货')).toBeNull();

  const historyLoads = sandbox.calls(chatApi.history).length;
  await run(() => sandbox.act('seller-ships', { order: ORDERS.paid }));
  await passTime(250);
  expect(screen.getByText('确认收货')).toBeOnTheScreen();
  expect(sandbox.calls(chatApi.history)).toHaveLength(historyLoads);

  await setAppState('background');
  await run(() => sandbox.act('complete-in-part', { order: ORDERS.paid }));
  await setAppState('active');
  await passTime(250);
  expect(screen.getByText('申请售后')).toBeOnTheScreen();
});

test('a request to cancel can be agreed to only while the order waits for that', async () => {
  const order = ORDERS.cancelRequested;
  await renderApp({
    account: 'seller',
    route: 'OrderServiceChatDetail',
    params: orderChatParams(order, 'seller', sandbox.world),
  });
  await settle();
  await touch('同意取消');
  fill('图形验证码', sandbox.world.imageCodes.latest() ?? '');
  await run(() => sandbox.act('advance-order', { order, status: OrderStatus.Shipping }));
  await passTime(250);
  await touch('确认');
  expect(sandbox.calls(cancellationApi.agreeToCancel)).toEqual([]);
  expect(screen.getByText('买家申请取消订单')).toBeOnTheScreen();
  expect(screen.queryByText('同意取消')).toBeNull();
});

test('a message that arrives before the newest page is kept', async () => {
  const release = sandbox.hold(chatApi.history);
  await openChat();
  await run(() => sandbox.act('say-in-order-chat', { order: ORDERS.paid, text: '抢先一步' }));
  await run(release);
  expect(screen.getAllByText('抢先一步')).toHaveLength(1);
  expect(screen.getByText('收到，马上处理，请稍等几分钟。')).toBeOnTheScreen();
});

test('a text sent before the group has loaded is sent once, as soon as possible', async () => {
  const release = sandbox.hold(orderChatApi.myGroups);
  const { params } = await openChat(ORDERS.shipping);
  fireEvent.changeText(screen.getByLabelText('消息'), '来得太早');
  await press('发送');
  await run(release);
  await settle();

  const messages = sandbox.world.chats.get(params.buyerSellerGroupID)?.messages ?? [];
  expect(messages.filter((message) => JSON.stringify(message).includes('来得太早'))).toHaveLength(1);
  expect(screen.getByLabelText('消息')).not.toHaveDisplayValue('来得太早');
});

test('if the connection has died unnoticed, a text comes back to its field, and a lost picture is reported', async () => {
  const { params } = await openChat();
  const silence = () => run(() => sandbox.act('silence-connection', { account: 'buyer', hub: 'im' }));
  const field = screen.getByLabelText('消息');
  await silence();
  fireEvent.changeText(field, '收到了吗');
  await press('发送');
  expect(field).toHaveDisplayValue('');
  await passTime(7200);
  expect(field).toHaveDisplayValue('收到了吗');
  expect(screen.getByText('请检查您的网络是否已经连接')).toBeOnTheScreen();

  await silence();
  await press('发送图片或视频');
  await press('拍照');
  await passTime(7500);
  expect(screen.getByText('图片发送失败，请检查网络后重试')).toBeOnTheScreen();
  const said = JSON.stringify(sandbox.world.chats.get(params.buyerSellerGroupID)?.messages);
  expect(said).not.toContain('收到了吗');
});

test('a text that the hub refuses comes back, with the reason', async () => {
  const { params } = await openChat(ORDERS.shipping);
  const GroupId = params.buyerSellerGroupID;
  const group = granted(sandbox.world.chats.get(GroupId));
  // The group closes without a notice to the chat.
  group.open = false;
  fireEvent.changeText(screen.getByLabelText('消息'), '在吗');
  await press('发送');
  await passTime(200);
  expect(screen.getByText('会话已关闭')).toBeOnTheScreen();
  expect(screen.getByText('订单已关闭，无法发起会话，如需帮助，')).toBeOnTheScreen();

  group.open = true;
  await fire('message', { GroupId, Content: groupEvent('会话已恢复') });
  expect(screen.getByLabelText('消息')).toHaveDisplayValue('在吗');
});

describe('a user who leaves the chat', () => {
  // Not `userEvent`, which waits: the message must still be unsent at the next step.
  const say = (text: string) => {
    fireEvent.changeText(screen.getByLabelText('消息'), text);
    fireEvent.press(screen.getByRole('button', { name: '发送' }));
  };
  const saidIn = (groupId = '') =>
    (sandbox.world.chats.get(groupId)?.messages ?? []).map(({ content }) => JSON.parse(content).MsgContent);

  test('has all pending messages sent, and finds each once on coming back', async () => {
    const { app, params, clients } = await openChat();
    const release = sandbox.hold(uploadApi.uploadFile);
    await run(() => sandbox.act('drop-connection', { account: 'buyer', hub: 'im' }));
    await press('发送图片或视频');
    await press('拍照');
    say('留言 1');
    say('留言 2');
    fireEvent.changeText(screen.getByLabelText('消息'), '还没写完');
    await run(goBack);
    await app.navigate('OrderServiceChatDetail', params);
    await run(goBack);
    await run(release);
    await passTime(500);
    expect(saidIn(params.buyerSellerGroupID).slice(-3)).toEqual([
      '留言 1',
      '留言 2',
      expect.stringContaining('http'),
    ]);
    // Only the Message tab's own connection comes back.
    await passTime(10_000);
    expect(clients()).toBe(0);

    await app.navigate('OrderServiceChatDetail', params);
    await settle();
    expect(within(screen.getByLabelText('聊天记录')).getAllByText('留言 2')).toHaveLength(1);
    expect(screen.getByLabelText('消息')).toHaveDisplayValue('还没写完');
  });

  test('is told of a refused text, and finds it in the field again', async () => {
    const { app, params } = await openChat(ORDERS.shipping);
    const group = granted(sandbox.world.chats.get(params.buyerSellerGroupID));
    await run(() => sandbox.act('drop-connection', { account: 'buyer', hub: 'im' }));
    group.open = false;
    say('在吗');
    await run(goBack);
    await passTime(200);
    expect(screen.getByText('消息未发送：会话已关闭')).toBeOnTheScreen();

    group.open = true;
    await app.navigate('OrderServiceChatDetail', params);
    await settle();
    expect(screen.getByLabelText('消息')).toHaveDisplayValue('在吗');
  });
});

test('the next page ends before the oldest message shown, or before the first received if none is shown', async () => {
  const eventsAndTexts = (first: number, events: number) => ({
    data: Array.from({ length: 20 }, (_, index) => ({
      GroupId: '',
      MsgNum: first + index,
      Content: index < events ? groupEvent('加入') : said(`第 ${first + index} 条`),
    })),
    times: 1,
  });
  sandbox.override(chatApi.history, eventsAndTexts(23, 18));
  sandbox.override(chatApi.history, eventsAndTexts(3, 20));
  await openChat();
  const pull = () => run(() => screen.UNSAFE_getAllByType(RefreshControl).at(-1)?.props.onRefresh());
  await pull();
  await pull();
  const cursors = sandbox.calls(chatApi.history).map(({ query }) => query.MsgNum);
  expect(cursors).toEqual(['-1', '41', '3']);
  expect(screen.getByText('你好，已经付款了，大概多久能好？')).toBeOnTheScreen();
  expect(screen.queryByText('加入')).toBeNull();
});

test('a mention reaches an agent who has joined since the chat was opened', async () => {
  const { members } = granted(sandbox.world.chats.get(paramsOf(ORDERS.paid).buyerSellerGroupID ?? ''));
  const { params } = await openChat(ORDERS.paid, { serviceMemberMark: '' });
  fireEvent.changeText(screen.getByLabelText('消息'), '@');
  await press('接手客服');
  await press('发送');
  await settle();
  const sent = sandbox.world.chats.get(params.buyerSellerGroupID)?.messages.at(-1);
  expect(sent?.receiverMark).toBe(members.at(-1)?.mark);
});

test('events of other groups and orders, repeats and unreadable messages change nothing', async () => {
  const { app, params } = await openChat(ORDERS.shipping);
  const GroupId = params.buyerSellerGroupID;
  fireEvent.changeText(screen.getByLabelText('消息'), '在吗');
  await press('发送');
  await settle();
  const SenderMark = sandbox.world.chats.get(GroupId)?.messages.at(-1)?.receiverMark;

  const live = { GroupId, SenderMark, CreateDate: '2025-01-01 10:00:00' };
  await fire('receiveMsgRead', { GroupId: 'another', SenderMark });
  await fire('message', { ...live, Content: '{"Ty' });
  await fire('message', { ...live, Content: said('重复'), IsRepetitionSend: true });
  await fire('freeMsgBusiness', { BusinessId: OrderBusinessID, BusinessCode: 'another' });
  expect(screen.getByText('未读')).toBeOnTheScreen();
  expect(screen.queryByText('重复')).toBeNull();

  await fire('message', { GroupId, SenderMark });
  expect(screen.queryByText('未读')).toBeNull();
  await fire('freeMsgBusiness', { BusinessId: OrderBusinessID, BusinessCode: params.orderId });
  expect(app.routes()).toHaveLength(1);
});

test('a message that reaches a chat which failed to load makes it load again', async () => {
  sandbox.override(orderChatApi.myGroups, { code: 1, message: '系统繁忙', times: 1 });
  await openChat();
  expect(screen.getByRole('button', { name: '重新加载' })).toBeOnTheScreen();
  await run(() => sandbox.act('say-in-order-chat', { order: ORDERS.paid, text: '在吗' }));
  await settle();
  expect(within(screen.getByLabelText('聊天记录')).getByText('在吗')).toBeOnTheScreen();
  expect(screen.getByText('你好，已经付款了，大概多久能好？')).toBeOnTheScreen();
});

test('a failed order load keeps what was typed, and can be tried again', async () => {
  sandbox.override(ordersApi.detail, { code: 1, message: '系统繁忙', times: 1 });
  await openChat();
  expect(screen.getByRole('button', { name: '重新加载' })).toBeOnTheScreen();
  fireEvent.changeText(screen.getByLabelText('消息'), '在吗');
  await press('发送');
  await passTime(200);
  expect(screen.getByLabelText('消息')).toHaveDisplayValue('在吗');
  await press('发送');
  await settle();
  expect(screen.getByText('在吗')).toBeOnTheScreen();
});

test('a retry of the order also retries what else has failed on the screen', async () => {
  for (const endpoint of [ordersApi.detail, orderChatApi.quickReplies])
    sandbox.override(endpoint, { code: 1, message: '系统繁忙', times: 1 });
  await openChat();
  expect(screen.queryByLabelText('下一页快捷回复')).toBeNull();
  await press('重新加载');
  await settle();
  expect(screen.getByLabelText('下一页快捷回复')).toBeOnTheScreen();
  expect(sandbox.calls(ordersApi.detail)).toHaveLength(2);
});

test('a photo is sent as a picture, although the camera has put the app in the background', async () => {
  const { params } = await openChat();
  await press('发送图片或视频');
  await setAppState('background');
  const release = sandbox.hold(uploadApi.uploadFile);
  await press('拍照');
  await setAppState('active');
  expect(screen.getByText('图片上传中...')).toBeOnTheScreen();
  await run(release);
  await passTime(500);
  expect(screen.queryByText('图片上传中...')).toBeNull();
  const sent = sandbox.world.chats.get(params.buyerSellerGroupID)?.messages.at(-1);
  expect(JSON.parse(sent?.content ?? '')).toMatchObject({ Type: 1, ContentType: 2 });
});

test('a long press copies the words on Android; elsewhere they can be selected', async () => {
  await openChat();
  const isAndroid = Platform.OS === 'android';
  await run(() => fireEvent(screen.getByText('收到，马上处理，请稍等几分钟。'), 'longPress'));
  expect(screen.queryByText('复制成功') !== null).toBe(isAndroid);
  const selectable = within(screen.getByLabelText('聊天记录')).UNSAFE_queryAllByProps({ selectable: true });
  expect(selectable.length === 0).toBe(isAndroid);
});

test('quick replies are loaded for the partner, and show once the service has posted them', async () => {
  await openChat();
  expect(sandbox.calls(orderChatApi.quickReplies).at(-1)?.query).toMatchObject({ userType: '2' });
  const release = sandbox.hold(orderChatApi.sendQuickReply);
  await press('我已上线');
  await passTime(1000);
  await press('我已上线');
  release();
  await settle();
  expect(within(screen.getByLabelText('聊天记录')).getAllByText(/我已上线/)).toHaveLength(1);
});

test("a link in the order service's own words opens, as one in a message does", async () => {
  const { app, params } = await openChat();
  const url = 'https://m.velmora.test/#/safety';
  const card = { SubType: OrderCardKind.Notice, Text: `请阅读 ${url}` };
  const { chats } = sandbox.world;
  const group = granted(chats.get(params.buyerSellerGroupID));
  await run(() => chats.post(group, undefined, notice(JSON.stringify(card), ChatContentType.OrderCard)));
  await userEvent.press(screen.getByRole('link', { name: url }));
  await app.expectRoute('webView', { url });
});

test("an order's case is opened with customer service", async () => {
  const { app } = await openChat(ORDERS.afterSaleOpen);
  await press('查看售后');
  await app.expectRoute('AfterOrderChatDetail', {
    title: '与接手客服聊天中',
    afterID: CASES.open,
    goodPrice: 50,
  });
});

test("an action returns to this order's detail, and never to another's", async () => {
  const orderId = ORDERS.shipped;
  const received = jest.fn();
  const app = await renderApp({
    account: 'buyer',
    route: 'BuyerOrderDetial',
    params: { orderId: ORDERS.paid },
  });
  appEvents.on('ServiceOrderDo', received);
  await app.navigate('OrderServiceChatDetail', paramsOf(orderId));
  await press('申请客服介入');
  await app.expectRoute('BuyerOrderDetial', { orderId, action: '申请客服介入' });
  expect(received).not.toHaveBeenCalled();

  await run(() => pushScreen('OrderServiceChatDetail', paramsOf(orderId)));
  await press('申请客服介入');
  expect(received.mock.calls).toEqual([[{ orderId, action: '申请客服介入' }]]);
  expect(app.routes()).toHaveLength(4);
});

test('an order of several pieces shows its whole amount, and its pay button shows that it is busy', async () => {
  const app = await renderApp({ account: 'buyer' });
  const order = granted(sandbox.world.orders.get(ORDERS.unpaid));
  order.price *= 2;
  await app.navigate('OrderServiceChatDetail', paramsOf(ORDERS.unpaid));
  await settle();
  expect(screen.getByText(new RegExp(order.price.toFixed(2)))).toBeOnTheScreen();

  const release = sandbox.hold(orderActionsApi.pay);
  await press('立即支付');
  expect(screen.getByRole('button', { name: '立即支付' })).toBeBusy();
  expect(screen.getByRole('button', { name: '订单详情' })).not.toBeBusy();
  await run(release);
  await app.expectRoute('CashDesk');
});

test('a press that lands while the cashier slides in makes no second pay order', async () => {
  const { app } = await openChat(ORDERS.unpaid);
  const pay = screen.getByRole('button', { name: '立即支付' });
  await run(() => fireEvent.press(pay));
  await app.expectRoute('CashDesk');
  await run(() => fireEvent.press(pay));
  expect(sandbox.calls(orderActionsApi.pay)).toHaveLength(1);

  await run(goBack);
  await press('立即支付');
  await app.expectRoute('CashDesk');
});

test('an irregular order leads to its detail instead of the cashier', async () => {
  sandbox.override(orderActionsApi.pay, { code: 10020, message: '异常' });
  const { app } = await openChat(ORDERS.unpaid);
  await press('立即支付');
  await app.expectRoute('BuyerOrderDetial', { orderId: ORDERS.unpaid, isChat: 1 });
  expect(screen.getByText('交易异常订单取消')).toBeOnTheScreen();
});

test("the ways in: each order's own chat, with the partner or with customer service", async () => {
  const app = await renderApp({ account: 'buyer' });
  const open = (id: string) => {
    const { orderId, roleType, dealType, lastId, shopTypeId } = paramsOf(id);
    return run(() => openOrderChat({ orderId, currentRole: roleType, dealType, lastId, shopTypeId }));
  };

  await open(ORDERS.paid);
  const { gameIcon: _, ...expected } = paramsOf(ORDERS.paid);
  await app.expectRoute('OrderServiceChatDetail', expected);
  await open(ORDERS.accountPaid);
  await app.expectRoute('OrderServiceChatDetail', { title: '与客服聊天中', isBuyerSeller: false });
  await open(ORDERS.paid);
  expect(app.routes()).toHaveLength(2);

  const groupIdModels = [{ GroupId: paramsOf(ORDERS.shipped).serviceGroupID ?? '', GroupType: 2 }];
  sandbox.override(orderChatApi.orderInfo, { data: { State: '交易成功', groupIdModels } as never, times: 1 });
  await open(ORDERS.shipped);
  await app.expectRoute('OrderServiceChatDetail', { title: '与客服聊天中', isBuyerSeller: false });
  expect(screen.queryByText('联系卖家')).toBeNull();

  await run(() => openAfterSaleChat(CASES.open, { orderId: ORDERS.afterSaleOpen, roleType: 1 }));
  await app.expectRoute('AfterOrderChatDetail', {
    title: '与接手客服聊天中',
    afterID: CASES.open,
    orderState: '等待处理',
  });
});

test('messages missed while disconnected show once a send has restored the connection', async () => {
  await openChat();
  await run(() => sandbox.act('drop-connection', { account: 'buyer', hub: 'im' }));
  await run(() => sandbox.act('say-in-order-chat', { order: ORDERS.paid, text: '留言 1' }));
  fireEvent.changeText(screen.getByLabelText('消息'), '留言 2');
  await press('发送');
  await settle();

  const log = within(screen.getByLabelText('聊天记录'));
  expect(['留言 1', '留言 2'].map((text) => log.queryAllByText(text).length)).toEqual([1, 1]);
});
