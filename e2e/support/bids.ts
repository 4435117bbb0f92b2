import type { App } from '#/e2e/support/app';
import { agree, press } from '#/e2e/support/ordering';
import { bidIds } from '#/sandbox/world/orders/bids';

/** The id of the first price-reduction request that a journey makes. */
export const NEW_BID = bidIds(1001).id;

/** Fills the confirmation of a bid, up to the cashier. Needs `app.page.clock` installed. */
export async function placeBid(app: App, shopNumber: string, price: string) {
  await app.navigate('OrdinaryOrderSure', { shopNumber, goodsVersion: 1, isReduction: true });
  await app.field('收货角色').fill('慕容听雪');
  await app.field('您的出价').fill(price);
  await agree(app);
  await press(app, /^确认订单/);
  await app.expectRoute('CashDesk');
}

/** A request's card in the list in front. */
export function bidOf(app: App, bidId: string) {
  const card = app.inFront(app.page.getByTestId(`bid-${bidId}`));
  return { card, button: (name: string) => card.getByRole('button', { name, exact: true }) };
}

export async function searchBids(app: App, keyword: string) {
  await app.field('请输入商品编号或商品关键字').fill(keyword);
  await app.button('搜索').click();
}
