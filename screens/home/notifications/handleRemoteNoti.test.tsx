import { act } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { gameInfoApi } from '#/core/api/game/gameInfo';
import { CodePurpose } from '#/core/api/login/codes';
import { sessionApi } from '#/core/api/login/session';
import { profileApi } from '#/core/api/newuser/profile';
import { afterSalesOrdersApi } from '#/core/api/order/afterSalesOrders';
import { orderChatApi } from '#/core/api/order/orderChat';
import { SendRemoteNoti } from '#/core/constants/events';
import {
  AfterSaleBusinessID,
  BeforeSaleBusinessID,
  GoodsDetailServiceAppID,
  IMBusinessID,
  OrderBusinessID,
} from '#/core/constants/settings';
import { appEvents } from '#/core/events/appEvents';
import { sdkControl } from '#/core/platform/sdk/standIns';
import { CASES, ORDERS } from '#/sandbox/world/orders/seeds';
import { seededChats } from '#/testing/inbox';
import { setAppState } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { settle } from '#/testing/time';

const aboutGoods = (relateId: string) => ({
  sysType: 3,
  businessId: GoodsDetailServiceAppID,
  ExtendInfo: JSON.stringify({ relateId }),
});
const aboutCase = () => ({ sysType: 2, businessId: AfterSaleBusinessID, businessCode: CASES.open });

async function tap(payload: object) {
  act(() => appEvents.emit(SendRemoteNoti, payload));
  await settle();
}

test("a notification that leads nowhere opens nothing, but still resets Android's badge", async () => {
  const app = await renderApp({ account: 'buyer' });
  const resets = sdkControl.calls('badge').length;
  sandbox.override(orderChatApi.orderInfo, { data: null });
  sandbox.override(serviceInfoApi.batch, { data: [] });

  const payloads = [
    { sysType: '订单' },
    { sysType: 2, businessId: 'unknown' },
    { sysType: 2, businessId: OrderBusinessID, businessCode: ORDERS.paid },
    aboutCase(),
    { sysType: 3, businessId: GoodsDetailServiceAppID, ExtendInfo: '{broken' },
  ];
  for (const payload of payloads) await tap(payload);

  expect(app.routes()).toHaveLength(1);
  expect(sdkControl.calls('badge').length - resets).toBe(Platform.OS === 'android' ? payloads.length : 0);
});

test('a chat opens without what only its title and its goods strip show', async () => {
  const { groupId } = seededChats(sandbox.world).direct;
  const app = await renderApp({ account: 'buyer' });
  sandbox.override(gameInfoApi.rows, { drop: true });
  sandbox.override(afterSalesOrdersApi.list, { drop: true });
  sandbox.override(profileApi.partnerNickname, { drop: true });
  await tap({ sysType: 2, businessId: IMBusinessID, groupId });
  await app.expectRoute('P2PChat', { groupId });
  await tap({ sysType: 2, businessId: OrderBusinessID, businessCode: ORDERS.paid });
  await app.expectRoute('OrderServiceChatDetail', { orderId: ORDERS.paid, gameIcon: undefined });
  await tap(aboutCase());
  await app.expectRoute('AfterOrderChatDetail', { afterID: CASES.open, goodTitle: undefined });
});

test.each([
  ['an order', { sysType: 2, businessId: OrderBusinessID, businessCode: ORDERS.paid }],
  ['a case', aboutCase()],
])('news of %s that brings the app to the front asks a visitor to log in', async (_, payload) => {
  const app = await renderApp();
  await setAppState('background');
  act(() => appEvents.emit(SendRemoteNoti, payload));
  await setAppState('active');
  await app.expectRoute('Login');
});

test('a notification leaves a visitor alone who is already logging in', async () => {
  const app = await renderApp({ route: 'Login' });
  await app.navigate('CodeLoginInputCode', { phone: '13800000001', Purpose: CodePurpose.Login });
  await tap(aboutCase());
  await app.expectRoute('CodeLoginInputCode');
});

test('news of customer service opens a chat once, and leaves one about other goods where it is', async () => {
  const app = await renderApp({ account: 'buyer' });
  for (const payload of [{ sysType: 3 }, { sysType: 3 }, aboutGoods('A'), aboutGoods('B'), aboutGoods('B')])
    await tap(payload);
  const goods = app.routes().map(({ params }) => (params as { goodsNum?: string } | undefined)?.goodsNum);
  expect(goods).toEqual([undefined, undefined, 'A', 'B']);
});

test('a user whom customer service would take for a visitor gets no chat about goods', async () => {
  const app = await renderApp({ account: 'buyer' });
  sandbox.override(sessionApi.getChildToken, { code: 1, message: '繁忙' });
  await tap(aboutGoods('A'));
  expect(app.routes()).toHaveLength(1);
});

test('a notification closes no cashier, and one of another buyer opens their own chat', async () => {
  const app = await renderApp({ account: 'seller' });
  await tap(aboutGoods('A'));
  await app.navigate('CashDesk', { isFinish: true, orderId: 'P1' });
  await tap(aboutGoods('A'));
  expect(app.routeNames()).toEqual(['Tabbar', 'RobotChat', 'CashDesk', 'RobotChat']);

  const inquiry = (groupId: string) => ({
    sysType: 2,
    businessId: BeforeSaleBusinessID,
    businessCode: 'A',
    groupId,
  });
  for (const groupId of ['first', 'second', 'second']) await tap(inquiry(groupId));
  expect(app.routes().slice(4)).toMatchObject([
    { params: { groupId: 'first' } },
    { params: { groupId: 'second' } },
  ]);
});
