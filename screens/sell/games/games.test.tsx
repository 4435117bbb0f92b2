import { fireEvent, screen } from '@testing-library/react-native';
import { gamesApi } from '#/core/api/game/games';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { OrderDealType } from '#/core/api/order/codes';
import { appEvents } from '#/core/events/appEvents';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { choiceOf } from '#/testing/publishing';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const { flagship, oneLevel } = GAMES;

async function search(text: string) {
  await passTime(1500);
  fireEvent.changeText(screen.getByLabelText('搜索内容'), text);
  await press('搜索');
}

async function fling() {
  const anyCell = screen.getAllByRole('button', { name: /^游戏/ })[0];
  if (!anyCell) throw new Error('No game is shown');
  fireEvent(anyCell, 'momentumScrollBegin');
  fireEvent(anyCell, 'endReached');
  await settle();
}

beforeEach(() => jest.useFakeTimers());

test('the Sell screen follows the publish history, and leads back to Home after a publication', async () => {
  const app = await renderApp({ account: 'seller', route: 'CdkExchange' });
  await app.navigate('Sell', { fromType: '1' });
  expect(screen.queryByText('历史选择')).toBeNull();

  appEvents.emit('AddPublishHistory');
  expect(await screen.findByText('历史选择')).toBeOnTheScreen();
  appEvents.emit('ClearPublishHistory');
  await settle();
  expect(screen.queryByText('历史选择')).toBeNull();

  await press(/搜索游戏名称/);
  await app.expectRoute('SellGameSearch');
  const choice = choiceOf(flagship, '剑啸九天', GoodsTypeProperty.Coins, OrderDealType.SellerDelivery);
  await app.navigate('PublishGameCoins', choice);
  await press('重选');
  await press('返回');
  await app.expectRoute('Home');
});

test('a game opens its chooser once, and counts as recent', async () => {
  const app = await renderApp({ account: 'seller', route: 'SellGameSearch' });
  await search('苍穹');
  await press(flagship.Name, 2);
  await app.expectRoute('PublishGameRoute', { gameInfo: { Id: flagship.Id, Icon: flagship.Icon } });
  expect(app.routeNames()).toHaveLength(3);

  await app.navigate('Sell');
  expect(screen.getByLabelText('最近选择')).toHaveTextContent(/苍穹剑歌/);
});

test('only the newest search counts, and a failed one leaves its games standing', async () => {
  await renderApp({ account: 'seller', route: 'SellGameSearch' });
  await search('  ');
  expect(screen.getByText('请先输入搜索内容')).toBeOnTheScreen();

  const release = sandbox.hold(gamesApi.searchList);
  await search('苍穹');
  await search('铁血');
  release();
  await settle();
  expect(button(oneLevel.Name)).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: flagship.Name })).toBeNull();

  sandbox.override(gamesApi.searchList, { code: 1, message: '繁忙' });
  await search('星渊');
  expect(button(oneLevel.Name)).toBeOnTheScreen();
  expect(screen.queryByText('搜索结果')).toBeNull();
});

test('a long answer is shown in parts of thirty', async () => {
  await renderApp({ account: 'seller', route: 'SellGameSearch' });
  const found = Array.from({ length: 45 }, (_, index) => ({ Id: `${index}`, Name: `游戏${index}` }));
  sandbox.override(gamesApi.searchList, { data: found });
  await search('游戏');
  expect(screen.queryByText('已经到底了呢')).toBeNull();
  expect(screen.queryByRole('button', { name: '游戏30' })).toBeNull();

  // After a failed search, the earlier games stay and can be scrolled further.
  sandbox.override(gamesApi.searchList, { code: 1, message: '繁忙', times: 1 });
  await search('星渊');
  await fling();
  expect(button('游戏44')).toBeOnTheScreen();
  expect(screen.queryByText('已经到底了呢')).toBeNull();

  await fling();
  expect(screen.getByText('已经到底了呢')).toBeOnTheScreen();
});
