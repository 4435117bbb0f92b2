import { fireEvent, screen } from '@testing-library/react-native';
import { gameHistoryApi } from '#/core/api/game/gameHistory';
import { gamesApi } from '#/core/api/game/games';
import { promotionCodesApi } from '#/core/api/tg/promotionCodes';
import { storage } from '#/core/platform/storage';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const { flagship, oneLevel } = GAMES;

async function search(text: string) {
  await passTime(1500);
  fireEvent.changeText(screen.getByLabelText('搜索内容'), text);
  fireEvent.press(button('搜索'));
  await settle();
}

beforeEach(() => jest.useFakeTimers());

test('shows the latest search, keeps it through a lost network, and browses again on blanks', async () => {
  await renderApp({ route: 'BuyGameSearch' });
  sandbox.override(promotionCodesApi.isCode, { drop: true, times: 1 });
  sandbox.override(gamesApi.mobileList, { drop: true, times: 1 });
  await search('苍穹');
  expect(screen.getByText('热门搜索')).toBeOnTheScreen();

  const release = sandbox.hold(gamesApi.mobileList);
  await search('苍穹');
  await search('铁血');
  release();
  sandbox.override(gamesApi.mobileList, { drop: true });
  await search('星渊');
  expect(button(oneLevel.Name)).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: flagship.Name })).toBeNull();

  await search('  ');
  expect(screen.getByText('请先输入搜索内容')).toBeOnTheScreen();
  expect(screen.getByText('热门搜索')).toBeOnTheScreen();
  expect(screen.queryByText('历史搜索')).toBeNull();
});

test('finds a game although the service for promotion codes never answers', async () => {
  await renderApp({ route: 'BuyGameSearch' });
  sandbox.hold(promotionCodesApi.isCode);
  await search('铁血');
  await passTime(2000);
  expect(button(oneLevel.Name)).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: flagship.Name })).toBeNull();
});

test('opens a game once, also when the history refuses it, but not without a network', async () => {
  const app = await renderApp({ account: 'buyer', route: 'BuyGameSearch' });
  const lists = () => app.routes().filter(({ name }) => name === 'GoodsListViewNew');
  sandbox.override(gameHistoryApi.add, { drop: true, times: 1 });
  sandbox.override(gameHistoryApi.add, { code: 1, message: '繁忙', times: 1 });

  fireEvent.press(button(flagship.Name));
  await settle();
  expect(lists()).toHaveLength(0);

  fireEvent.press(button(flagship.Name));
  fireEvent.press(button(flagship.Name));
  await settle();
  expect(lists()).toHaveLength(1);
  expect(await storage.get('BuyRecentChoices')).toBeNull();
});

test('finds games and goods although the service for promotion codes refuses to answer', async () => {
  const app = await renderApp({ route: 'BuyGameSearch' });
  sandbox.override(promotionCodesApi.isCode, { code: 1, message: '繁忙' });
  await search('苍穹');
  expect(button(flagship.Name)).toBeOnTheScreen();
  expect(screen.queryByText('繁忙')).toBeNull();

  await search('VEL88888');
  await passTime(500);
  expect(screen.getByText('繁忙')).toBeOnTheScreen();

  await search(GOODS.account);
  await app.expectRoute('GoodsDetail');
});

test('lets a promotion code add nothing to the address of its page', async () => {
  const app = await renderApp({ route: 'BuyGameSearch' });
  sandbox.override(promotionCodesApi.isCode, { data: true });
  await search('a&b=1');
  await app.expectRoute('webView', {
    url: expect.stringMatching(/^\/\/.+\/#\/promotion_registration\?tgCode=a%26b%3D1$/),
  });
});
