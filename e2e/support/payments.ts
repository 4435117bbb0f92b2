import type { App } from '#/e2e/support/app';

interface Staging {
  account?: string;
  amount?: number;
  dealType?: number;
}

/** Creates an unpaid order and its pay order. */
export const stagePayment = (app: App, staging: Staging = {}) =>
  app.act<{ payOrderId: string; orderId: string }>('stage-payment', staging);

/** The cashier's parameters for a new order. */
export const cashierParams = async (app: App, staging?: Staging) => ({
  orderId: (await stagePayment(app, staging)).payOrderId,
});

/** Pays with diamonds and the pay password. */
export async function payAtCashier(app: App, account = 'buyer') {
  await app.expectRoute('CashDesk');
  await app.button('立即支付').click();
  await app.field('支付密码').fill((await app.account(account)).payPassword);
  await app.button('确定').click();
}

/** Hands the bill to Huabei, whose page opens in a tab of its own. */
export async function openHuabei(app: App) {
  await app.role('radio', '花呗支付').click();
  const opened = app.page.context().waitForEvent('page');
  await app.button('立即支付').click();
  return opened;
}
