import { act, screen, within } from '@testing-library/react-native';
import { consultationsApi } from '#/core/api/consult/consultations';
import { userMessageApi } from '#/core/api/consult/userMessage';
import { preSalesChatApi } from '#/core/api/goods/preSalesChat';
import { ClearChatList } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { buyerId, run } from '#/testing/hub';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, press, touch } from '#/testing/steps';
import { settle } from '#/testing/time';

const rows = () => screen.getAllByRole('button', { name: /\d{2}:\d{2}|昨天|\d{4}-/ });
const tell = (goodNum: string, Content: string) =>
  run(() => sandbox.world.push.send(buyerId(), 11, { goodNum, Content }));

test('news raises its row and its count, until the consultation is open', async () => {
  await renderApp({ account: 'buyer', route: 'ImChatList' });
  expect(rows()).toHaveLength(4);
  await tell(GOODS.equipment, '已经发货了');
  expect(within(button(/已经发货了/)).getByText('1')).toBeOnTheScreen();

  act(() => appEvents.emit(ClearChatList, { goodsNum: GOODS.equipment }));
  await tell(GOODS.equipment, '还有别的问题吗？');
  expect(within(button(/还有别的问题吗/)).queryByText('1')).toBeNull();
});

test('news that comes while the list loads is not lost to the older answer', async () => {
  const app = await renderApp({ account: 'buyer' });
  const release = sandbox.hold(preSalesChatApi.pictures);
  await app.navigate('ImChatList');
  act(() => appEvents.emit(ClearChatList, { goodsNum: '' }));
  await settle();
  act(release);
  await settle();
  expect(sandbox.calls(consultationsApi.recent)).toHaveLength(2);
  expect(rows()).toHaveLength(4);
});

test('a removed row goes once the service has hidden it, and the last leaves the empty view', async () => {
  await renderApp({ account: 'merchant', route: 'ImChatList' });
  expect(screen.getByText('99')).toBeOnTheScreen();
  sandbox.override(consultationsApi.hide, { code: 1, message: '服务繁忙', times: 1 });
  await press('移除');
  expect(rows()).toHaveLength(1);
  await press('移除');
  expect(screen.getByText('什么都没找到呢～')).toBeOnTheScreen();
});

test('a row opens its consultation, but not for a barred user', async () => {
  const app = await renderApp({ account: 'buyer', route: 'ImChatList' });
  sandbox.override(userMessageApi.firstVisit, { data: { IsBlack: true }, times: 1 });
  await touch(/二次实名|换绑/);
  expect(app.routeNames()).toEqual(['Tabbar', 'ImChatList']);
  expect(screen.getByText('账户异常，暂无法联系咨询客服')).toBeOnTheScreen();
});
