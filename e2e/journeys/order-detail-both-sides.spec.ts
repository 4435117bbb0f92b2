import type { App } from '#/e2e/support/app';
import { openOrderChat } from '#/e2e/support/chat';
import { deliverWithProof, giveReceipt } from '#/e2e/support/deals';
import { expect, test } from '#/e2e/support/fixtures';
import { orderOf } from '#/e2e/support/orders';
import { payAtCashier } from '#/e2e/support/payments';
import { ORDERS } from '#/sandbox/world/orders/seeds';

const order = ORDERS.unpaid;

/** From the list, so that this, the detail and the chat all lie open. */
async function openUp(app: App) {
  await orderOf(app, order).row.click();
  await openOrderChat(app);
  await app.expectRoute('OrderServiceChatDetail', { orderId: order });
}

/** What each of the three offers as it comes to the front, from the chat down. */
async function lookBack(app: App, { chat, detail, list }: Record<'chat' | 'detail' | 'list', string>) {
  await expect(app.button(chat)).toBeVisible();
  await app.back();
  await expect(app.button(detail)).toBeVisible();
  await app.back();
  await expect(orderOf(app, order).row).toContainText(list);
}

test('two people see one order, whoever of them has moved it on', async ({ app: buyer, seller }) => {
  await buyer.open({ account: 'buyer' });
  await buyer.navigate('GoodsBuyListController');
  await seller.navigate('GoodsSaleListController');
  for (const party of [buyer, seller]) await openUp(party);

  await buyer.button('立即支付').click();
  await payAtCashier(buyer);
  await buyer.expectRoute('OrderServiceChatDetail');
  await lookBack(seller, { chat: '发货完成', detail: '发货完成', list: '支付成功' });
  await lookBack(buyer, { chat: '提醒发货', detail: '提醒发货', list: '提醒发货' });
  for (const party of [buyer, seller]) await openUp(party);

  await seller.back();
  await seller.button('上传截图').click();
  await deliverWithProof(seller);
  await openOrderChat(seller);
  await lookBack(buyer, { chat: '确认收货', detail: '确认收货', list: '确认收货' });
  await openUp(buyer);

  await giveReceipt(buyer);
  // It stays for a moment to say so, and would take the first step back.
  await expect(buyer.role('dialog')).toHaveCount(0);
  await lookBack(seller, { chat: '申请售后', detail: '评价', list: '评价' });
  await lookBack(buyer, { chat: '申请售后', detail: '评价', list: '评价' });
});
