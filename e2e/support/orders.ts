import type { App } from '#/e2e/support/app';

/** An order's row in the list in front. */
export function orderOf(app: App, orderId: string) {
  const row = app.inFront(app.page.getByTestId(`order-${orderId}`));
  return { row, button: (name: string) => row.getByRole('button', { name, exact: true }) };
}

export async function searchOrders(app: App, keyword: string) {
  await app.field('请输入订单号或商品关键字').fill(keyword);
  await app.button('搜索').click();
}
