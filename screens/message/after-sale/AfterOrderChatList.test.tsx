import { act, fireEvent, screen } from '@testing-library/react-native';
import { serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { gameInfoApi } from '#/core/api/game/gameInfo';
import { userTokenApi } from '#/core/api/newuser/userToken';
import { afterSalesOrdersApi } from '#/core/api/order/afterSalesOrders';
import { detours } from '#/core/navigation/detours';
import { goBack } from '#/core/navigation/navigate';
import { CASES, ORDERS } from '#/sandbox/world/orders/seeds';
import { run } from '#/testing/hub';
import { leaveAndReturn } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { expectTexts } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';
import { awaitedToasts } from '#/testing/toasts';

async function flingToEnd() {
  const [anyRow] = screen.getAllByText(/^DD\d+$/);
  if (!anyRow) return;
  fireEvent(anyRow, 'momentumScrollBegin');
  fireEvent(anyRow, 'endReached');
  await settle();
}

test('a message shows in the row of its case', async () => {
  await renderApp({ account: 'buyer', route: 'AfterOrderChatList' });
  await settle();
  await run(() => sandbox.act('answer-in-chat', { chat: 'case', text: '已经补发了' }));
  expect(screen.getByText('已经补发了')).toBeOnTheScreen();
});

test('cases show without the titles of their goods, which come at the next chance, and a short page ends the list', async () => {
  const { orders, afterSales, users } = sandbox.world;
  const buyerId = users.named('email-only').id;
  const troubled = orders.all().filter((order) => order.buyerId === buyerId);
  for (const order of troubled.slice(0, 23)) afterSales.apply(order, buyerId, '数量不符');
  const app = await renderApp({ account: 'email-only' });
  await settle();
  // Two loads fail: one as the list opens, one as its hub client connects.
  sandbox.override(afterSalesOrdersApi.list, { code: 1, message: '系统繁忙', times: 2 });
  await app.navigate('AfterOrderChatList');
  await settle();
  expect(screen.getAllByText('数量不符').length).toBeGreaterThan(0);
  await flingToEnd();
  await flingToEnd();
  const asked = sandbox.calls(serviceInfoApi.list).map(({ query }) => query.PageIndex);
  expect(asked.filter((page) => page !== '1')).toEqual(['2']);
  expect(screen.getByText(/没有更多了/)).toBeOnTheScreen();
  await leaveAndReturn();
  expect(screen.queryAllByText('数量不符')).toEqual([]);
});

test('a list whose unread counts are refused is not loaded again by itself', async () => {
  jest.useFakeTimers();
  sandbox.override(userTokenApi.userToken, { code: 1, message: '服务繁忙' });
  await renderApp({ account: 'buyer', route: 'AfterOrderChatList' });
  await passTime(30_000);
  expect(sandbox.calls(serviceInfoApi.list)).toHaveLength(1);
});

test('a user who has closed the login is not sent there again by a return to the app or a lost connection', async () => {
  jest.useFakeTimers();
  const app = await renderApp({ route: 'AfterOrderChatList' });
  await passTime(3000);
  await app.expectRoute('Login');
  act(goBack);
  await passTime(3000);
  // Allows requests to open the login, as any press does.
  detours.allow();
  await leaveAndReturn();
  await passTime(3000);
  await app.expectRoute('AfterOrderChatList');

  detours.allow();
  await app.navigate('CdkExchange');
  const requests = jest.spyOn(globalThis, 'fetch');
  await passTime(15_000);
  expect(requests).not.toHaveBeenCalled();
  await app.expectRoute('CdkExchange');
});

test('a case shows without the name of its game, which comes at the next chance, and a refusal shows no message', async () => {
  jest.useFakeTimers();
  const app = await renderApp({ account: 'buyer' });
  await settle();
  sandbox.override(gameInfoApi.rows, { code: 1, message: '系统繁忙', times: 1 });
  await app.navigate('AfterOrderDetail', { orderID: ORDERS.afterSaleOpen, afterID: CASES.open });
  await settle();
  expectTexts('等待处理');
  expect(screen.queryByText('苍穹剑歌')).toBeNull();
  expect(await awaitedToasts()).toEqual([]);
  await leaveAndReturn();
  expectTexts('苍穹剑歌');
});
