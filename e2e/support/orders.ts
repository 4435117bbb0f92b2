import type { App } from '#/e2e/support/app';
import { choosePictures } from '#/e2e/support/pictures';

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
  choosePictures(app, () => app.role('dialog').getByRole('button', { name: '上传图片' }).click(), count);

/** Passes the demo buyer's identity re-check. */
export async function enterPayPassword(app: App, button: string) {
  await app.settle();
  await app.field('支付密码').fill((await app.account('buyer')).payPassword);
  await app.button(button).click();
}
