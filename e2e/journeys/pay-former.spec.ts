// A new form knows what an earlier one has submitted, even from another tab or before a restart.
import { createOrderApi } from '#/core/api/order/createOrder';
import { type App, driveApp } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { logInByPassword } from '#/e2e/support/login';
import { orderAccount } from '#/e2e/support/ordering';
import { openHuabei } from '#/e2e/support/payments';
import { GOODS } from '#/sandbox/world/goods/seeds';

const openOrder = (app: App) =>
  app.navigate('OrdinaryOrderSure', { shopNumber: GOODS.account, goodsVersion: 1 });

/**
 * Fills in the form but doesn't submit it, so that a test can change the session or the earlier
 * payment before it confirms.
 */
async function fillInOrder(app: App) {
  await openOrder(app);
  await app.field('收货角色').fill('慕容听雪');
  await app.role('checkbox', '同意用户服务协议').check();
  await app.role('checkbox', /^30天服务期/).click();
}

test('an order that is being paid at a provider is not made again by another tab, nor after a new start', async ({
  app,
}) => {
  await app.open({ account: 'buyer' });
  await openOrder(app);
  await orderAccount(app);
  // The order now exists and is unpaid, and the provider's page stays open until the test pays
  // there.
  const huabei = await openHuabei(app);

  // A page in the same browser context shares cookies and local storage with the first, so this
  // tab needs no account of its own.
  const other = driveApp(await app.page.context().newPage(), app.origin);
  await other.open();
  await fillInOrder(other);
  await other.button(/^确认订单/).click();
  await expect(other.text('上一笔订单可能正在支付')).toBeVisible();
  await other.page.close();

  // Reloading discards what the page held in memory. The warning can come back only if the earlier
  // submission was remembered elsewhere.
  await app.page.reload();
  // Navigation has to wait until the restarted app has a route.
  await app.page.waitForFunction('globalThis.velmora?.routes().length > 0');
  await fillInOrder(app);
  await app.button(/^确认订单/).click();
  await expect(app.text('上一笔订单可能正在支付')).toBeVisible();
  await app.button('暂不提交').click();
  await huabei.getByRole('button', { name: '付款，但通知丢失' }).click();
  await expect(huabei.getByRole('heading', { name: '支付成功' })).toBeVisible();
  // The same form is confirmed again, but the earlier order is paid by now, so it leads to a chat
  // and creates nothing.
  await app.button(/^确认订单/).click();
  await app.expectRoute('OrderServiceChatDetail');
  expect(await app.calls(createOrderApi.common)).toHaveLength(1);
});

test('a user who closes the login that an order asks for keeps the filled form', async ({ app }) => {
  await app.open({ account: 'buyer' });
  await fillInOrder(app);
  await app.settle();
  // Revoked only after the form is filled, so that confirming the order is what runs into the
  // missing login.
  await app.act('revoke-session');
  await app.button(/^确认订单/).click();
  await app.expectRoute('Login');
  await app.button('关闭').click();
  await app.settle();
  await expect(app.field('收货角色')).toHaveValue('慕容听雪');

  await app.button(/^确认订单/).click();
  await app.expectRoute('Login');
  await logInByPassword(app, (await app.account('buyer')).userName);
  await app.settle();
  await app.button(/^确认订单/).click();
  await app.expectRoute('CashDesk');
  // The two attempts that ended at the login add nothing here; the one creation belongs to the
  // last press.
  expect(await app.calls(createOrderApi.common)).toHaveLength(1);
});
