import type { App } from '#/e2e/support/app';

/** The row of published goods in the list in front. */
export function goodsRow(app: App, number: string) {
  const row = app.inFront(app.page.getByTestId(`goods-${number}`));
  return {
    row,
    button: (name: string) => row.getByRole('button', { name, exact: true }),
    field: (name: string) => row.getByLabel(name, { exact: true }),
  };
}

export async function searchPublished(app: App, keyword: string) {
  await app.field('请输入商品编号或商品关键字').fill(keyword);
  await app.button('搜索').click();
}

/** The number of the goods whose detail is in front. */
export async function shownGoods(app: App) {
  await app.expectRoute('GoodsDetail');
  return String(Reflect.get((await app.routes()).at(-1)?.params ?? {}, 'ShopNumber'));
}
