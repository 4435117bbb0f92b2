/*
 * Follows a seller from the choice of a game to the page where the goods are sold. The path of
 * picks (goods type, server, trade way) decides the route, so the tests tap whole paths and then
 * check the route and its parameters. The first test also goes through the remembered choices,
 * which a visit to the coin form creates and a button clears. Games and ids are taken from the
 * sandbox catalogue, so expectations follow its data.
 */
import { publishHistoryApi } from '#/core/api/game/publishHistory';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { pick } from '#/e2e/support/pickers';
import { skipCallOffer } from '#/e2e/support/publishing';
import { scrollToEnd } from '#/e2e/support/scrolling';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { nodeNamed, toGameListRow } from '#/sandbox/world/catalogue/lookups';

const { flagship, mobileFlagship } = GAMES;
/**
 * Id of the server picked last in the path; routes carry it as lastId, and looking it up by name
 * avoids a fixed number here.
 */
const lastId = nodeNamed(flagship, '剑啸九天').Id;

test.beforeEach(({ app }) => app.page.clock.install());

/**
 * Starts at the chooser with the game already given, in the shape of a row of the game list.
 */
const openChooser = (app: App, game: typeof flagship) =>
  app.navigate('PublishGameRoute', { gameInfo: toGameListRow(game) });

test('a seller walks to the coin form, reopens it from the history, and clears that', async ({ app }) => {
  await skipCallOffer(app);
  await app.open({ account: 'seller' });
  await app.tab('我要卖').click();
  // Nothing has been chosen yet, so there is no history to offer; the button must show up after
  // the first visit to the form.
  await expect(app.button('历史选择')).toBeHidden();
  await app.role('group', '热门推荐').getByRole('button', { name: flagship.Name }).click();

  await pick(app, '游戏币', '电信一区', '剑啸九天');
  // Two quick taps must open the form once. The list of routes below would show a second copy.
  await app.role('radio', '卖家发货').dblclick();
  await app.expectRoute('PublishGameCoins', { gameId: flagship.Id, lastId, dealType: 4 });
  expect(await app.routeNames()).toEqual(['Tabbar', 'Sell', 'PublishGameRoute', 'PublishGameCoins']);

  await app.navigate('Sell');
  // A list as the expected text also fixes the count: exactly one recent game.
  await expect(app.role('group', '最近选择').getByRole('button')).toHaveText([flagship.Name]);
  await app.button('历史选择').click();
  await app.button(/^苍穹剑歌\/游戏币\/卖家发货/).click();
  await app.expectRoute('PublishGameCoins', { lastId });
  await app.back();

  await app.button('清空历史选择').click();
  await expect(app.text('已清空发布记录')).toBeVisible();
  await app.expectRoute('Sell');
  await expect(app.button('历史选择')).toBeHidden();
});

test('a seller pages through the games that a search finds', async ({ app }) => {
  await app.open({ account: 'seller' });
  await app.navigate('Sell');
  await app.button('搜索游戏名称').click();
  await app.field('搜索内容').fill('a');
  await app.button('搜索').click();
  await expect(app.text('搜索结果')).toBeVisible();
  // Scrolling to the end brings in the further pages before a result is tapped.
  await scrollToEnd(app);

  await app.button('玄甲军魂').click();
  await app.expectRoute('PublishGameRoute', { gameInfo: { Name: '玄甲军魂' } });
});

test('each way to sell has a place of its own', async ({ app }) => {
  await app.open({ account: 'seller' });
  await openChooser(app, flagship);
  // This goods type has no server step: it leads to an application, and coming back leaves the
  // chooser ready for another path.
  await pick(app, '坐骑');
  await app.button('立即申请').click();
  await app.expectRoute('ApplyMechant', { merchantType: 6 });
  await app.button('返回').click();
  await app.expectRoute('PublishGameRoute');

  await pick(app, '游戏币', '电信一区', '剑啸九天', '极速出货');
  await app.expectRoute('FastShipping', { lastId });
  await app.back();
  // Counts the calls since the test began, so neither the application nor the fast route may have
  // entered the history.
  expect(await app.calls(publishHistoryApi.add)).toHaveLength(0);

  await app.navigate('Home');
  await openChooser(app, mobileFlagship);
  // Each pick brings up the next level, so the names must stay in this order.
  await pick(app, '成品号', '高战号', '安卓', '官方版', '晨曦之森', '极速回收');
  await app.expectRoute('ChooseRecycleGame');
  await app.back();

  // Accounts have only one trade way, which is chosen without a tap.
  await app.role('tab', /^商品类型/).click();
  await pick(app, '账号', '安卓', '官方版', '晨曦之森');
  await app.expectRoute('webView', { url: expect.stringMatching(/#\/publish_account_form\?shopTypeId=/) });
});
