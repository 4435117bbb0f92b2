// The steps from a list to the cashier. `press` needs `app.page.clock` installed.
import { expect } from '@playwright/test';
import type { App } from '#/e2e/support/app';
import { listOnServer } from '#/e2e/support/goodsList';

const LONGEST_THROTTLE_MS = 3000;
export const letThrottlesPass = (app: App) => app.page.clock.fastForward(LONGEST_THROTTLE_MS);

export async function press(app: App, name: string | RegExp, role: Parameters<App['role']>[0] = 'button') {
  await letThrottlesPass(app);
  await app.role(role, name).click();
}

/** Presses the button that would send a form, and expects this complaint instead. */
export const complaintOn = (app: App, button: string) => async (text: string) => {
  await press(app, button);
  await expect(app.text(text)).toBeVisible();
};

export const agree = (app: App) => press(app, '同意用户服务协议', 'checkbox');

/** Fills in the open confirmation of an account, and orders it, up to the cashier. */
export async function orderAccount(app: App) {
  await app.field('收货角色').fill('慕容听雪');
  await app.role('checkbox', '同意用户服务协议').check();
  await app.role('checkbox', /^30天服务期/).click();
  await app.button(/^确认订单/).click();
  await app.expectRoute('CashDesk');
}

export async function expectCashier(app: App, total: string) {
  await app.expectRoute('CashDesk', { isFinish: true, title: '' });
  await expect(app.text(`¥ ${total}`).first()).toBeVisible();
}

/** The flagship's coins on one server, with the merchants' offers above them. */
export async function openCoinList(app: App) {
  await app.open({ account: 'buyer' });
  await app.navigate('GoodsListViewNew', listOnServer('游戏币'));
}
