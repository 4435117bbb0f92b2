/*
 * Covers the tab where a buyer picks a game: filtering, jumping to a letter, the recent choices
 * and links that open the tab. A picked game leads to the goods list and is expected among the
 * recent choices on return.
 */
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { GAMES } from '#/sandbox/world/catalogue/games';

const recentChoices = (app: App) => app.role('group', '最近选择').getByRole('button');

test('a buyer filters the games, jumps to a letter and finds the game again', async ({ app }) => {
  await app.open();
  await app.tab(/我要买/).click();
  await app.tab('手游').click();
  await app.button('M').click();

  await expect(app.button('墨影侠踪')).toBeInViewport();
  await expect(app.button(GAMES.noLevels.Name)).toBeHidden();
  await expect(app.button('M')).toHaveAttribute('aria-current', 'true');

  await app.button(GAMES.singleRoute.Name).last().click();
  await app.expectRoute('GoodsListViewNew', { gameId: GAMES.singleRoute.Id });
  // A single region with a single server is chosen without a tap.
  await expect(app.button('四海同服')).toBeVisible();

  await app.button('返回').click();
  await expect(recentChoices(app)).toHaveText([GAMES.singleRoute.Name]);
});

test('a sixth game pushes the oldest out of the recent choices', async ({ app }) => {
  const games = [GAMES.flagship, GAMES.mobileFlagship, GAMES.oneLevel, GAMES.singleRoute, GAMES.noRoute];
  // Seeds the storage with five games, so that a single pick is enough to go over the limit.
  await app.open({ storage: { BuyRecentChoices: JSON.stringify(games) } });
  await app.tab(/我要买/).click();

  await app.role('group', '热门推荐').getByRole('button', { name: '万象灵契' }).click();
  await app.expectRoute('GoodsListViewNew');
  await app.navigate('Buy');

  // The new game goes in front and the fifth stored one, `GAMES.noRoute`, drops out, which keeps
  // the number at five.
  await expect(recentChoices(app)).toHaveText(['万象灵契', ...games.slice(0, 4).map((game) => game.Name)]);
});

test('a link to the tab presets the goods type, or leads back to Home', async ({ app }) => {
  await app.open();
  await app.openURL('https://m.velmora.test/#/buy_index?property=装备');
  await app.role('group', '热门推荐').getByRole('button', { name: GAMES.flagship.Name }).click();
  await expect(app.tab('装备')).toHaveAttribute('aria-selected', 'true');

  await app.openURL('https://m.velmora.test/#/buy_index?fromType=1');
  // Opened through a link with `fromType`, the tab's back button leads to Home.
  await app.button('返回').click();
  await expect(app.tab(/首页/)).toHaveAttribute('aria-selected', 'true');
});
