import { screen, within } from '@testing-library/react-native';
import { serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { userMessageApi } from '#/core/api/consult/userMessage';
import { preSalesChatApi } from '#/core/api/goods/preSalesChat';
import { conversationsApi } from '#/core/api/imservice/conversations';
import { profileApi } from '#/core/api/newuser/profile';
import { userTokenApi } from '#/core/api/newuser/userToken';
import { orderChatApi } from '#/core/api/order/orderChat';
import { UserLoginOutSuccessNoti, UserLoginSuccessNoti } from '#/core/constants/events';
import { UserUnreadUnmKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { storage } from '#/core/platform/storage';
import { LoginTool } from '#/core/session/LoginTool';
import { memberOf } from '#/sandbox/world/chats/chats';
import { said } from '#/sandbox/world/chats/content';
import { ChatBusiness } from '#/sandbox/world/chats/record';
import { CASES, ORDERS } from '#/sandbox/world/orders/seeds';
import { buyerId, connectionCount, fire, run } from '#/testing/hub';
import { leaveAndReturn } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { passTime, settle } from '#/testing/time';

const tab = () => within(screen.getByRole('tab', { name: '消息' }));
const tile = (name: string) => within(screen.getByRole('button', { name }));

async function openTab() {
  const app = await renderApp({ account: 'buyer' });
  await app.navigate('Message');
  await settle();
  return app;
}

test('the tab adds up every business and the consultations, and each tile shows its own', async () => {
  const counts = { [ChatBusiness.Order]: 7, [ChatBusiness.AfterSale]: 0, [ChatBusiness.Direct]: 20 };
  sandbox.override(conversationsApi.unreadSums, {
    data: Object.entries(counts).map(([BusinessId, Count]) => ({ BusinessId, Count })),
  });
  sandbox.override(userMessageApi.unreadTotal, { data: 3 });
  await openTab();
  expect(tab().getByText('30')).toBeOnTheScreen();
  expect(tile('咨询').getByText('3')).toBeOnTheScreen();
  expect(tile('订单').getByText('7')).toBeOnTheScreen();
  expect(tile('售后').queryByText(/\d/)).toBeNull();

  await run(() =>
    sandbox.world.push.unreadCount(sandbox.world.users.named('buyer').id, ChatBusiness.AfterSale, 150),
  );
  expect(tile('售后').getByText('99')).toBeOnTheScreen();
  expect(tab().getByText('99')).toBeOnTheScreen();
});

test("answers that arrive after a logout bring nothing of that user's back", async () => {
  await openTab();
  expect(screen.getByText(ORDERS.afterSaleOpen)).toBeOnTheScreen();
  const releases = [sandbox.hold(conversationsApi.unreadSums), sandbox.hold(conversationsApi.recent)];
  await run(() => appEvents.emit(UserLoginSuccessNoti));
  await fire('freeMsg');

  await LoginTool.logoutAccount();
  await run(() => appEvents.emit(UserLoginOutSuccessNoti));
  for (const release of releases) await run(release);

  expect(screen.queryByText(ORDERS.afterSaleOpen)).toBeNull();
  expect(screen.queryByText(/已交易成功/)).toBeNull();
  expect(screen.getByText(/新服开启/)).toBeOnTheScreen();
  expect(tab().queryByText(/\d/)).toBeNull();
  expect(await storage.getJson(UserUnreadUnmKey)).toBeFalsy();
  expect(connectionCount()).toBe(0);
});

test('the conversations are loaded once as the app starts, and again as the tab is opened', async () => {
  const app = await renderApp({ account: 'buyer' });
  await settle();
  expect(sandbox.calls(conversationsApi.recent)).toHaveLength(1);
  await app.navigate('Message');
  await settle();
  expect(sandbox.calls(conversationsApi.recent)).toHaveLength(2);
});

test('an unknown order is left out, and neither a failed lookup nor a refusal takes the rows away', async () => {
  const PageResult = [
    { BusinessId: ChatBusiness.Order, BusinessCode: 'gone', GroupId: 'a', UnreadNum: 77 },
    { BusinessId: ChatBusiness.AfterSale, BusinessCode: CASES.open, GroupId: 'b', LastMsg: '{' },
  ];
  sandbox.override(conversationsApi.recent, { data: { PageResult }, times: 3 });
  await openTab();
  expect(screen.queryByText('77')).toBeNull();

  for (const failing of [orderChatApi.orderInfos, conversationsApi.recent]) {
    sandbox.override(failing, { code: 1, message: '服务繁忙', times: 1 });
    await fire('freeMsg');
    expect(screen.getByText(ORDERS.afterSaleOpen)).toBeOnTheScreen();
    expect(screen.queryByText(ORDERS.afterSaleResolved)).toBeNull();
  }
  expect(screen.getByText('没有更多了')).toBeOnTheScreen();
});

test('nobody shows as offline because the request for their state has failed', async () => {
  await openTab();
  const seen = screen.getAllByText(/来过|在线/).map((each) => each.children.join(''));
  expect(seen.length).toBeGreaterThan(1);
  for (const lookup of [profileApi.chatUsers, preSalesChatApi.rows])
    sandbox.override(lookup, { drop: true, times: 1 });
  await fire('freeMsg');
  expect(screen.getAllByText(/来过|在线/).map((each) => each.children.join(''))).toEqual(seen);
});

test('a page without any row to show is followed by the next', async () => {
  const gone = Array.from({ length: 20 }, (_, index) => ({
    BusinessId: ChatBusiness.Order,
    BusinessCode: `gone ${index}`,
    GroupId: `${index}`,
  }));
  await openTab();
  const before = sandbox.calls(conversationsApi.recent).length;
  sandbox.override(conversationsApi.recent, { data: { PageResult: gone }, times: 2 });
  await fire('freeMsg');
  const pages = sandbox.calls(conversationsApi.recent).slice(before);
  expect(pages.map(({ query }) => Number(query.PageIndex)).slice(0, 3)).toEqual([1, 2, 3]);
});

test.each([
  ['orders', orderChatApi.orderInfos, ORDERS.afterSaleOpen, ORDERS.paid],
  ['cases', serviceInfoApi.batch, ORDERS.paid, ORDERS.afterSaleOpen],
] as const)('while the %s are refused the rest shows, and they follow', async (_, refused, kept, left) => {
  // Three loads fail: as the app starts, as the tab opens and as its hub client connects.
  sandbox.override(refused, { code: 1, message: '服务繁忙', times: 3 });
  await openTab();
  expect(screen.getByText(kept)).toBeOnTheScreen();
  expect(screen.queryByText(left)).toBeNull();
  await leaveAndReturn();
  await settle();
  expect(screen.getByText(left)).toBeOnTheScreen();
});

test("shows messages that arrive while it loads or belong further down, and only the user's own reading clears a count", async () => {
  await openTab();
  const { chats, users } = sandbox.world;
  async function receiveFrom(handle: string, text: string) {
    const { id } = users.named(handle);
    const group = chats.of(buyerId(), ChatBusiness.Direct).find((each) => memberOf(each, id));
    if (group) await run(() => chats.post(group, id, said(text)));
    return {
      GroupId: group?.id,
      BusinessId: ChatBusiness.Direct,
      SenderMark: group && memberOf(group, id)?.mark,
    };
  }
  const release = sandbox.hold(conversationsApi.recent);
  await fire('freeMsg');
  await receiveFrom('merchant', '又到了一批金币');
  await run(release);
  expect(screen.getByText('又到了一批金币')).toBeOnTheScreen();

  expect(screen.queryByText('不客气，下次再来。')).toBeNull();
  const theirReceipt = await receiveFrom('unbound', '又有号了');
  const row = () => screen.getByRole('button', { name: /又有号了/ });
  expect(row()).toHaveTextContent(/^1/);
  await fire('receiveMsgRead', theirReceipt);
  expect(row()).toHaveTextContent(/^1/);
  const group = chats.of(buyerId(), ChatBusiness.Direct).find(({ id }) => id === theirReceipt.GroupId);
  await run(() => group && chats.markRead(group, buyerId()));
  expect(row()).not.toHaveTextContent(/^1/);
});

test('the hub connects by itself after its token was refused, since orders depend on its news', async () => {
  jest.useFakeTimers();
  sandbox.override(userTokenApi.userToken, { code: 1, message: '服务繁忙', times: 2 });
  await renderApp({ account: 'buyer' });
  await passTime(1000);
  expect(connectionCount()).toBe(0);
  await passTime(20_000);
  expect(connectionCount()).toBe(1);
});

test('a token that failed to load is asked for again on focus, and the list loads again on a return', async () => {
  sandbox.override(userTokenApi.userToken, { code: 1, message: '服务繁忙', times: 2 });
  const app = await renderApp({ account: 'buyer' });
  await settle();
  expect(connectionCount()).toBe(0);
  await app.navigate('Message');
  expect(await screen.findByText(ORDERS.afterSaleOpen)).toBeOnTheScreen();
  await settle();

  const before = sandbox.calls(conversationsApi.recent).length;
  await leaveAndReturn();
  await settle();
  expect(sandbox.calls(conversationsApi.recent).length).toBeGreaterThan(before);
  expect(connectionCount()).toBe(1);
});
