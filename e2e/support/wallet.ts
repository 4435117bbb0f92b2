import { expect } from '@playwright/test';
import type { App } from '#/e2e/support/app';

/** Logs in, and walks from the Mine tab through the wallet to one of its tiles or figures. */
export async function openFromWallet(app: App, account: string, entry: string | RegExp) {
  await app.open({ account });
  await app.tab('我的').click();
  await app.button('我的钱包').click();
  await app.expectRoute('MyWallet');
  await app.button(entry).click();
}

/** Presses a button that sends a code, and returns the code. */
export async function newCode(app: App, button: string) {
  const earlier = (await app.inbox()).length;
  await app.button(button).click();
  await expect.poll(() => app.inbox()).toHaveLength(earlier + 1);
  return (await app.inbox()).at(-1)?.code ?? '';
}

/** Fills in the form for a card to withdraw to. */
export async function describeCard(app: App) {
  await app.role('radio', '银行卡').click();
  await app.button(/^开户行/).click();
  await app.button(/^招商银行/).click();
  await app.field('开户账号').fill('6214830112345678');
  await app.field('银行预留手机').fill('13900001234');
}
