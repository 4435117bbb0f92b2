import { act } from '@testing-library/react-native';
import { gamesApi } from '#/core/api/game/games';
import { offersApi } from '#/core/api/goods/offers';
import { markFront, navigateTo } from '#/core/navigation/navigate';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { OFFERS } from '#/sandbox/world/goods/offers';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { awaitedToasts } from '#/testing/toasts';
import { getReciveShopsBuy } from './receiveTrade';

const gameId = GAMES.flagship.Id;
const row = { ShopNumber: OFFERS.receiving, SalesQuantity: 100 };
const STRICT = { gameId, title: '我要卖', tradesUnlessSaid: false };

const UNDER_MAINTENANCE = { data: { Id: gameId, Name: '', IsClose: true } };
const REFUSED = { code: 9, message: '系统繁忙' };

beforeEach(() => {
  jest.useFakeTimers();
});

test.each([
  ['a game that trades', undefined, STRICT, { title: '我要卖', goodsNum: '200' }],
  ['a game that does not say', UNDER_MAINTENANCE, { gameId }, { title: '', goodsNum: '200' }],
  ['a game that does not say, to a strict screen', UNDER_MAINTENANCE, STRICT, ['游戏官方正在维护中']],
  ['an unknown game', REFUSED, { gameId }, ['系统繁忙']],
])('%s opens a confirmation or says what is in the way', async (_, answer, options, outcome) => {
  const app = await renderApp({ account: 'seller' });
  if (answer) sandbox.override(gamesApi.model, answer);
  await act(() => getReciveShopsBuy(row, '200', { isStillThere: markFront(), ...options }));
  expect(app.routes()[1]?.params ?? (await awaitedToasts())).toMatchObject(outcome);
});

test('opens nothing over a screen that the user has gone to meanwhile', async () => {
  const app = await renderApp({ account: 'seller' });
  const release = sandbox.hold(offersApi.receiveDetail);
  const trade = getReciveShopsBuy(row, '200', { isStillThere: markFront(), gameId });
  act(() => navigateTo('CallCenter'));
  release();
  await act(() => trade);
  expect(app.routeNames()).toEqual(['Tabbar', 'CallCenter']);
});
