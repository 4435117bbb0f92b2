/*
 * Runs the game-choosing tab inside the whole app against a sandboxed server, covering loading,
 * failure, an empty catalogue, navigation and the letter index. Tests change the server's answers
 * through `sandbox.override` and check what is on screen or which route is open.
 */
import { fireEvent, screen, userEvent, within } from '@testing-library/react-native';
import { gamesApi } from '#/core/api/game/games';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button } from '#/testing/steps';
import { passTime } from '#/testing/time';

/**
 * A function, so that each use searches the screen as it is then, after navigation or a reload.
 */
const recentChoices = () => within(screen.getByLabelText('最近选择'));

test('loads the catalogue once, at start-up', async () => {
  const app = await renderApp();
  // Counts only requests for the full catalogue, so others to the same endpoint do not disturb the
  // number.
  const asked = () => sandbox.calls(gamesApi.mobileList).filter(({ query }) => query.gameType === '全部游戏');
  expect(asked()).toHaveLength(1);

  await app.navigate('Buy');
  expect(button(GAMES.flagship.Name)).toBeOnTheScreen();
  expect(asked()).toHaveLength(1);
});

test('hands the property of a link to the goods list, and remembers the game', async () => {
  const app = await renderApp({ route: 'Buy', params: { property: '游戏币' } });

  await userEvent.press(button(GAMES.longName.Name));
  await app.expectRoute('GoodsListViewNew', { gameId: GAMES.longName.Id, property: '游戏币' });

  await app.navigate('Buy');
  // Leaving and returning shows that the pressed game was recorded.
  expect(recentChoices().getByText('山海奇谭之')).toBeOnTheScreen();
});

test('leads to the game search, and back to Home', async () => {
  const app = await renderApp({ route: 'Buy' });
  await userEvent.press(button('搜索游戏名称'));
  await app.expectRoute('BuyGameSearch');

  await app.navigate('Buy', { fromType: '1' });
  await userEvent.press(button('返回'));
  await app.expectRoute('Home');
});

test('still offers the recent choices when the catalogue fails, and loads it on request', async () => {
  sandbox.override(gamesApi.mobileList, { code: 1, message: '服务繁忙' });
  const { Id, Name } = GAMES.oneLevel;
  // The recent choice comes from storage, so it can appear although the catalogue request fails.
  await renderApp({ route: 'Buy', storage: { BuyRecentChoices: JSON.stringify([{ Id, Name }]) } });
  expect(await screen.findByText('服务繁忙')).toBeOnTheScreen();
  expect(recentChoices().getByText(Name)).toBeOnTheScreen();

  // Replaces the failing answer before the retry, which would otherwise fail again.
  sandbox.override(gamesApi.mobileList, { delayMs: 0 });
  await userEvent.press(button('重新加载'));
  expect(await screen.findByText('热门推荐')).toBeOnTheScreen();
});

test('says so when there are no games', async () => {
  sandbox.override(gamesApi.mobileList, { data: null });
  await renderApp({ route: 'Buy' });

  expect(screen.getByText('暂无游戏')).toBeOnTheScreen();
  // `queryByText` returns null for a missing text, where `getByText` would throw.
  expect(screen.queryByText('热门推荐')).toBeNull();
});

// M is tapped at 0 ms and W at 1000 ms. At 2000 ms a timer left from M would have ended the bubble
// at 1500, so seeing W proves that the second tap restarted the time. At 2500 ms W's own 1.5 s are
// over.
test('shows the bubble of a letter for 1.5 s from the latest tap', async () => {
  jest.useFakeTimers();
  await renderApp({ route: 'Buy' });
  // The letters appear only after the layout, which says where they belong.
  expect(screen.queryByRole('button', { name: 'M' })).toBeNull();
  // The test renderer computes no layout, so the event is fired by hand with a made-up size.
  const layout = { x: 0, y: 0, width: 390, height: 240 };
  fireEvent(screen.getByText('热门推荐'), 'layout', { nativeEvent: { layout } });

  await userEvent.press(button('M'));
  await passTime(1000);
  await userEvent.press(button('W'));
  await passTime(1000);
  expect(screen.getByTestId('letter-bubble')).toHaveTextContent('W');

  await passTime(500);
  expect(screen.queryByTestId('letter-bubble')).toBeNull();
});
