// How an order that the seller delivers comes to its end, and what that does to the parties' money.
import { expect } from '@playwright/test';
import { pointsApi } from '#/core/api/point/points';
import type { App } from '#/e2e/support/app';
import { inDialog } from '#/e2e/support/dialogs';
import { uploadScreenshots } from '#/e2e/support/orders';

export const heading = (app: App, name: string) => app.role('heading', name);

export async function deliverWithProof(seller: App) {
  await uploadScreenshots(seller, 2);
  await expect(seller.text('2/6')).toBeVisible();
  await inDialog(seller, '确认上传').click();
  await expect(seller.button(/^删除第\d张截图$/)).toHaveCount(2);
  await seller.button('发货完成').click();
  await expect(seller.text(/^请您耐心等待买家确认收货，还剩.+自动确认收货$/)).toBeVisible();
}

/** Confirms the receipt, on any screen that offers it. */
export async function giveReceipt(buyer: App) {
  await buyer.button('确认收货').click();
  await buyer.field('支付密码').fill((await buyer.account('buyer')).payPassword);
  await buyer.role('checkbox', '同意打款给卖家').click();
  await inDialog(buyer, '确认收货').click();
}

export async function confirmReceipt(buyer: App) {
  await giveReceipt(buyer);
  await expect(heading(buyer, '交易成功')).toBeVisible();
}

/** The amount that the Mine tab shows for one purse, in yuan. */
export async function purse(app: App, name: '我的钻石' | '我的余额') {
  await app.navigate('Home');
  // Until the last of its figures has come, the tab shows older ones, or zeros.
  const counted = app.page.waitForResponse((response) => response.url().includes(pointsApi.balance.path));
  await app.tab('我的').click();
  await counted;
  await app.settle();
  const label = await app.button(new RegExp(`^${name} `)).getAttribute('aria-label');
  return Number(label?.slice(name.length));
}
