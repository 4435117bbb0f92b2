import type { Locator } from '@playwright/test';
import type { App } from '#/e2e/support/app';
import { digitsPicture } from '#/sandbox/art/digits';

/** An order's row in the list in front. */
export function orderOf(app: App, orderId: string) {
  const row = app.inFront(app.page.getByTestId(`order-${orderId}`));
  return { row, button: (name: string | RegExp) => row.getByRole('button', { name, exact: true }) };
}

export async function searchOrders(app: App, keyword: string) {
  await app.field('请输入订单号或商品关键字').fill(keyword);
  await app.button('搜索').click();
}

/** Picks pictures in the open upload dialog. */
export const uploadScreenshots = (app: App, count: number) =>
  choosePictures(app, app.role('dialog').getByRole('button', { name: '上传图片' }), count);

export async function choosePictures(app: App, button: Locator, count: number) {
  const chooser = app.page.waitForEvent('filechooser');
  await button.click();
  const files = Array.from({ length: count }, (_, index) => ({
    name: `${index}.png`,
    mimeType: 'image/png',
    buffer: Buffer.from(digitsPicture(String(1000 + index)), 'base64'),
  }));
  await (await chooser).setFiles(files);
}

/** Passes the demo buyer's identity re-check. */
export async function enterPayPassword(app: App, button: string) {
  await app.settle();
  await app.field('支付密码').fill((await app.account('buyer')).payPassword);
  await app.button(button).click();
}
