import { screen, userEvent, waitFor, within } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { preSalesChatApi } from '#/core/api/goods/preSalesChat';
import { chatApi } from '#/core/api/imservice/chat';
import { ChatContentType } from '#/core/api/imservice/chatMessage';
import { goBack, pushScreen } from '#/core/navigation/navigate';
import type { AfterSaleChatParams } from '#/core/navigation/params/message';
import { groupEvent, notice, said } from '#/sandbox/world/chats/content';
import { ChatBusiness } from '#/sandbox/world/chats/record';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { CASES, ORDERS } from '#/sandbox/world/orders/seeds';
import { buyerId, connectionCount, fire, run } from '#/testing/hub';
import { seededChats } from '#/testing/inbox';
import { orderChatParams } from '#/testing/orderChat';
import { orderElsewhere } from '#/testing/orderConfirm';
import { leaveAndReturn, setAppState } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { launchImageLibraryAsync } from '#/testing/stand-ins/imagePicker';
import { createVideoPlayer } from '#/testing/stand-ins/video';
import { passTime, settle } from '#/testing/time';

const seeded = () => seededChats(sandbox.world);
const TALKS = { AfterOrderChatDetail: 'case', ProductInquiryChat: 'inquiry', P2PChat: 'direct' };
const canWrite = () => screen.queryByRole('button', { name: '表情' }) !== null;
const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));
const announce = (BusinessId: string, content: object) =>
  fire('freeMsgBusiness', { BusinessId, Content: JSON.stringify(content) });

/** How many messages are shown as the system's. */
const systemNames = () => within(screen.getByLabelText('聊天记录')).queryAllByText('系统').length;

test.each([
  ['OrderServiceChatDetail', () => orderChatParams(ORDERS.paid, 'buyer', sandbox.world), 1],
  ['AfterOrderChatDetail', () => ({ ...seeded().afterSale(CASES.open), isBuyerSeller: true }), 0],
  ['ProductInquiryChat', () => seeded().inquiry(GOODS.account), 0],
  ['P2PChat', () => seeded().direct, 0],
] as const)("in %s the partner's client cannot pass for the system", async (route, paramsOf, notices) => {
  const lie = (text: string, posing: string) =>
    route === 'OrderServiceChatDetail'
      ? sandbox.act('say-in-order-chat', { order: ORDERS.paid, text, posing })
      : sandbox.act('answer-in-chat', { chat: TALKS[route], text, posing });
  await lie('退款请点这里', 'a notice');
  await renderApp({ account: 'buyer', route, params: paramsOf() });
  await settle();
  await run(() => lie('平台公告', 'a notice'));
  await run(() => lie('官方卡片', 'an order card'));

  expect(screen.getByText('退款请点这里')).toBeOnTheScreen();
  expect(screen.getByText('平台公告')).toBeOnTheScreen();
  expect(screen.queryAllByText('官方卡片')).toHaveLength(route === 'OrderServiceChatDetail' ? 1 : 0);
  expect(systemNames()).toBe(notices);
});

test('a group whose members are not known lets nobody pass for the system', async () => {
  sandbox.override(chatApi.groupInfos, { data: [] });
  await renderApp({ account: 'buyer', route: 'P2PChat', params: seeded().direct });
  await settle();
  await run(() => sandbox.act('answer-in-chat', { chat: 'direct', text: '平台公告', posing: 'a notice' }));
  expect(screen.getByText('平台公告')).toBeOnTheScreen();
  expect(systemNames()).toBe(0);
});

test.each([
  ['AfterOrderChatDetail', () => ({ ...seeded().afterSale(CASES.open), isBuyerSeller: true })],
  ['ProductInquiryChat', () => seeded().inquiry(GOODS.account)],
  ['P2PChat', () => seeded().direct],
] as const)(
  '%s shows the messages that it missed while disconnected, once it is back in front',
  async (route, paramsOf) => {
    await renderApp({ account: 'buyer', route, params: paramsOf() });
    await settle();
    await run(() => sandbox.act('drop-connection', { account: 'buyer', hub: 'im' }));
    await sandbox.act('answer-in-chat', { chat: TALKS[route], text: '还在吗' });
    await run(() => pushScreen('CdkExchange'));
    await run(goBack);
    expect(await screen.findByText('还在吗')).toBeOnTheScreen();
  },
);

test('only what its user has been shown counts as read', async () => {
  jest.useFakeTimers();
  await renderApp({ account: 'buyer', route: 'P2PChat', params: seeded().direct });
  await passTime(1000);
  const say = (text: string) => run(() => sandbox.act('answer-in-chat', { chat: 'direct', text }));
  const unread = () => sandbox.world.chats.unread(buyerId(), ChatBusiness.Direct);
  const before = unread();
  await say('在吗');
  expect(unread()).toBe(before);

  await run(() => pushScreen('CdkExchange'));
  await say('还在吗');
  expect(unread()).toBe(before + 1);
  await run(goBack);
  expect(unread()).toBe(before);

  await setAppState('background');
  await say('我先发货了');
  sandbox.override(chatApi.history, { drop: true, times: 1 });
  await setAppState('active');
  await passTime(1000);
  await say('请查收');
  expect(screen.queryByText('我先发货了')).toBeNull();
  expect(unread()).toBe(before + 2);
  await passTime(10_000);
  expect(screen.getByText('我先发货了')).toBeOnTheScreen();
  expect(unread()).toBe(before);
});

describe('the chat of a case', () => {
  async function openCase(id: string, change?: Partial<AfterSaleChatParams>) {
    const app = await renderApp({
      account: 'buyer',
      route: 'AfterOrderChatDetail',
      params: { ...seeded().afterSale(id), ...change },
    });
    await settle();
    return app;
  }

  test('without groups has no switch, no link and no connection of its own', async () => {
    await openCase(CASES.open, { serviceGroupID: '', buyerSellerGroupID: '' });
    expect(screen.getByText('暂不支持买卖双方会话，请联系客服')).toBeOnTheScreen();
    expect(screen.queryByText(/联系卖家|联系咨询客服/)).toBeNull();
    expect(connectionCount()).toBe(1);
    expect(sandbox.calls(chatApi.history)).toEqual([]);
  });

  test('closes with customer service when the case ends, but not between buyer and seller', async () => {
    await openCase(CASES.resolved);
    expect(screen.getByText('售后处理完毕，无法发起会话。如需帮助，')).toBeOnTheScreen();
    await press('联系卖家');
    await settle();
    expect(canWrite()).toBe(true);
  });

  test('can be blocked and allowed again, until it is interrupted', async () => {
    await sandbox.act('permit-talk', { case: CASES.open, talk: 'may not talk' });
    await openCase(CASES.open, { isBuyerSeller: true, isChatBuyAndSell: 0 });
    expect(screen.getByText('暂不支持买卖双方会话，请联系客服')).toBeOnTheScreen();
    await run(() => sandbox.act('permit-talk', { case: CASES.open, talk: 'may talk' }));
    expect(canWrite()).toBe(true);
    await announce(ChatBusiness.AfterSale, { OrderId: 'another', State: '等待处理', IsChatBuyAndSell: 0 });
    expect(canWrite()).toBe(true);
    await fire('stopClient');
    await leaveAndReturn();
    await settle();
    expect(screen.getByText('会话已中断，如需帮助，')).toBeOnTheScreen();
  });

  test('opens once an agent has taken the case over, and closes when the case ends elsewhere', async () => {
    const { serviceGroupID: GroupId } = seeded().afterSale(CASES.open);
    const unattended = { State: 1, Members: [{ UserType: 1, UserMark: 'me', State: 1, IsUser: true }] };
    sandbox.override(chatApi.groupInfos, { data: [unattended], times: 1 });
    await openCase(CASES.open);
    expect(canWrite()).toBe(false);
    await fire('receiveMessage', { GroupId, Content: groupEvent('客服加入会话') });
    await settle();
    expect(canWrite()).toBe(true);
    await fire('closeChat');
    expect(canWrite()).toBe(false);

    await run(() => pushScreen('CdkExchange'));
    await sandbox.act('resolve-case', { case: CASES.open });
    await run(goBack);
    expect(await screen.findByText('售后处理完毕，无法发起会话。如需帮助，')).toBeOnTheScreen();
  });

  test("does not go back to another case's chat", async () => {
    const app = await openCase(CASES.resolved);
    await run(() => pushScreen('AfterOrderChatDetail', seeded().afterSale(CASES.open)));
    await press('联系卖家');
    await settle();
    expect(app.routes().at(-1)?.params).toMatchObject({ afterID: CASES.open, isBuyerSeller: true });
  });
});

describe('an inquiry', () => {
  test.each([
    [GOODS.account, 'OrdinaryOrderSure', {}],
    [GOODS.firstCharge, 'NumChargeOrderSure', { isXc: false }],
    [GOODS.renewal, 'NumChargeOrderSure', { isXc: true }],
  ] as const)('about %s opens %s for the purchase', async (shopNumber, name, params) => {
    const app = await renderApp({
      account: 'buyer',
      route: 'ProductInquiryChat',
      params: seeded().inquiry(shopNumber),
    });
    const buy = await screen.findByRole('button', { name: '立即购买' });
    await userEvent.press(buy);
    await settle();
    await userEvent.press(buy);
    await settle();
    expect(app.routes().slice(2)).toMatchObject([{ name, params: { shopNumber, ...params } }]);
  });

  test('about an account that the buyer has ordered and not paid for still offers it', async () => {
    orderElsewhere(GOODS.account);
    await renderApp({
      account: 'buyer',
      route: 'ProductInquiryChat',
      params: seeded().inquiry(GOODS.account),
    });
    expect(await screen.findByRole('button', { name: '立即购买' })).toBeOnTheScreen();
    expect(screen.queryByText('已下架')).toBeNull();
  });

  test('about an account that was withdrawn after the buyer had ordered it offers it no more', async () => {
    orderElsewhere(GOODS.account);
    sandbox.act('withdraw-goods', { number: GOODS.account });
    await renderApp({
      account: 'buyer',
      route: 'ProductInquiryChat',
      params: seeded().inquiry(GOODS.account),
    });
    expect(await screen.findByText('已下架')).toBeOnTheScreen();
  });

  test.each([
    ['seller', GOODS.account, undefined],
    ['buyer', GOODS.withdrawn, undefined],
    ['buyer', GOODS.account, 1],
  ])('offers the %s no purchase of %s with partner %p', async (account, shopNo, userType) => {
    await renderApp({
      account,
      route: 'ProductInquiryChat',
      params: { ...seeded().inquiry(shopNo), userType },
    });
    await settle();
    expect(canWrite()).toBe(true);
    expect(screen.queryByText('立即购买')).toBeNull();
  });

  test('names no price before it knows one', async () => {
    sandbox.override(preSalesChatApi.goods, { drop: true, times: 1 });
    await renderApp({
      account: 'buyer',
      route: 'ProductInquiryChat',
      params: seeded().inquiry(GOODS.account),
    });
    await settle();
    expect(screen.queryByText(/0\.00/)).toBeNull();
    await leaveAndReturn();
    expect(await screen.findByText(/1280\.00/)).toBeOnTheScreen();
  });

  test("shows its goods' picture, also when it was opened without one", async () => {
    const { shopPicture, ...params } = seeded().inquiry(GOODS.account);
    await renderApp({ account: 'buyer', route: 'ProductInquiryChat', params });
    await settle();
    const shown = screen.UNSAFE_getAllByType(Image).map(({ props }) => props.source?.uri);
    expect(shown).toContain(`https:${shopPicture}_watermark`);
  });

  test('joins the list with its next message once its look-up has been refused', async () => {
    const { chats, users } = sandbox.world;
    const groups = chats.of(users.named('seller').id, ChatBusiness.PreSale);
    sandbox.override(preSalesChatApi.rows, { code: 9, message: '稍后再试', times: groups.length });
    await renderApp({ account: 'seller', route: 'ProductInquiryList' });
    await settle();
    await run(() => groups.slice(0, 1).map((group) => chats.post(group, buyerId(), said('还有货吗'))));
    expect(await screen.findByText('还有货吗')).toBeOnTheScreen();
  });

  test("joins the seller's list with its first question, once", async () => {
    const { chats, users } = sandbox.world;
    const parties = { buyerId: users.named('newcomer').id, sellerId: users.named('seller').id };
    const group = chats.open(ChatBusiness.PreSale, GOODS.noPictures, 1, parties);
    const title = sandbox.world.goods.get(GOODS.noPictures)?.title ?? '';
    await renderApp({ account: 'seller', route: 'ProductInquiryList' });
    expect(await screen.findByText(/可以的，手机和实名/)).toBeOnTheScreen();
    await settle();
    expect(screen.queryByText(title)).toBeNull();

    await run(() => ['在吗', '还有货吗'].map((text) => chats.post(group, parties.buyerId, said(text))));
    expect(await screen.findByText('还有货吗')).toBeOnTheScreen();
    expect(screen.getAllByText(title)).toHaveLength(1);
  });
});

test("a user-to-user chat hides the partner's system texts, and a new conversation opens it again", async () => {
  const params = seeded().direct;
  const card = said(JSON.stringify({ Title: '一张商品卡' }), ChatContentType.GoodsCard);
  const data = [said('只给对方'), said('也只给对方'), notice('双方可见'), card].map((Content, MsgNum) => ({
    GroupId: params.groupId,
    Content,
    MsgNum,
    SenderNickname: '系统',
    ReceiveMark: 'partner',
    CreateDate: '2025-03-01 10:00:00',
  }));
  sandbox.override(chatApi.history, { data });
  const app = await renderApp({ account: 'buyer', route: 'P2PChat', params });
  expect(await screen.findByText('双方可见')).toBeOnTheScreen();
  expect(screen.getByText('一张商品卡')).toBeOnTheScreen();
  expect(screen.queryByText(/只给对方/)).toBeNull();

  await fire('closeChatBusiness', { BusinessId: ChatBusiness.Direct, GroupId: 'another' });
  expect(canWrite()).toBe(true);
  await fire('closeChatBusiness', { BusinessId: ChatBusiness.Direct, GroupId: params.groupId });
  expect(canWrite()).toBe(false);
  await announce(ChatBusiness.Direct, { Img: '' });
  expect(canWrite()).toBe(true);

  await press('发布商品');
  const { groupId } = params;
  expect(app.routes().at(-1)).toMatchObject({
    name: 'RecycleRouteSelect',
    params: { groupId, currentUserMark: `${groupId}-1`, otherUserMark: `${groupId}-2` },
  });
});

test('a picture that is still being converted when the user leaves its chat is sent', async () => {
  const params = seeded().direct;
  await renderApp({ account: 'buyer', route: 'P2PChat', params });
  await settle();
  const picked = await launchImageLibraryAsync();
  let convert = () => {};
  launchImageLibraryAsync.mockReturnValue(new Promise((resolve) => (convert = () => resolve(picked))));
  await press('发送图片或视频');
  await press('相册');
  await run(goBack);
  convert();
  const [group] = sandbox.world.chats.of(buyerId(), ChatBusiness.Direct);
  await waitFor(() =>
    expect(group?.messages.at(-1)?.content).toContain(`"ContentType":${ChatContentType.Image}`),
  );
});

test('a video is loaded once to learn its length, however often its row comes into sight', async () => {
  const params = orderChatParams(ORDERS.preparing, 'buyer', sandbox.world);
  const app = await renderApp({ account: 'buyer', route: 'OrderServiceChatDetail', params });
  // A long chat on Android stays unseen until it has reached its end.
  await waitFor(() => expect(screen.getByText('01:15')).toBeVisible());
  await run(goBack);
  await app.navigate('OrderServiceChatDetail', params);
  expect(await screen.findByText('01:15')).toBeOnTheScreen();
  expect(createVideoPlayer).toHaveBeenCalledTimes(1);
});
