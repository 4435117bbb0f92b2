// The steps from a list to the cashier. `press` needs `app.page.clock` installed.
import { expect } from '@playwright/test';
import type { App } from '#/e2e/support/app';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';

const LONGEST_THROTTLE_MS = 2500;
export const letThrottlesPass = (app: App) => app.page.clock.fastForward(LONGEST_THROTTLE_MS);

export async function press(app: App, name: string | RegExp, role: Parameters<App['role']>[0] = 'button') {
  await letThrottlesPass(app);
  await app.role(role, name).click();
}

export const agree = (app: App) => press(app, '同意用户服务协议', 'checkbox');

export async function expectCashier(app: App, total: string) {
  await app.expectRoute('CashDesk', { isFinish: true, title: '' });
  await expect(app.text(`¥ ${total}`).first()).toBeVisible();
}

/** The flagship's coins on one server, with the merchants' offers above them. */
export async function openCoinList(app: App) {
  const game = GAMES.flagship;
  await app.open({ account: 'buyer' });
  await app.navigate('GoodsListViewNew', {
    gameId: game.Id,
    shopType: `${goodsTypeNamed(game, '游戏币').Identtify}-0`,
    gameRoute: ['电信一区', '剑啸九天'].map((name) => nodeNamed(game, name).Identify).join('-'),
    isLastLy: true,
  });
}
