import type { App } from '#/e2e/support/app';

/** Logs in, and walks from the Mine tab through the wallet to one of its tiles or figures. */
export async function openFromWallet(app: App, account: string, entry: string | RegExp) {
  await app.open({ account });
  await app.tab('我的').click();
  await app.button('我的钱包').click();
  await app.expectRoute('MyWallet');
  await app.button(entry).click();
}
