/*
 * Checks that screens which are already open follow an order while the other party changes it. Two
 * phones, one for the buyer and one for the seller, work on the same unpaid order. One test keeps
 * list, detail and chat open on both and walks back through them after each step. Another lets the
 * connection fail at first, and the last ones compare an open screen with a newly opened one. No
 * open screen may be reloaded before it is read, or the comparison would prove nothing.
 */
import { chatApi } from '#/core/api/imservice/chat';
import { userTokenApi } from '#/core/api/newuser/userToken';
import type { App } from '#/e2e/support/app';
import { openOrderChat } from '#/e2e/support/chat';
import { wait } from '#/e2e/support/clock';
import { deliverWithProof, giveReceipt } from '#/e2e/support/deals';
import { expect, test } from '#/e2e/support/fixtures';
import { orderOf } from '#/e2e/support/orders';
import { payAtCashier } from '#/e2e/support/payments';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { orderChatParams } from '#/testing/orderChat';
import type { OpenRoute } from '#/testing/routes';

const order = ORDERS.unpaid;

/** Opens the order and its chat from the list, so that all three screens are open. */
async function openUp(app: App) {
  await orderOf(app, order).row.click();
  await openOrderChat(app);
  await app.expectRoute('OrderServiceChatDetail', { orderId: order });
}

/** Goes back from the chat to the detail, and then to the list. Expects the given button on each. */
async function lookBack(app: App, { chat, detail, list }: Record<'chat' | 'detail' | 'list', string>) {
  await expect(app.button(chat)).toBeVisible();
  await app.back();
  await expect(app.button(detail)).toBeVisible();
  await app.back();
  await expect(orderOf(app, order).row).toContainText(list);
}

test('buyer and seller both see each change of an order, whichever of them has made it', async ({
  app: buyer,
  seller,
}) => {
  await buyer.open({ account: 'buyer' });
  await buyer.navigate('GoodsBuyListController');
  await seller.navigate('GoodsSaleListController');
  // Both phones must stand on the chat, with detail and list beneath it, because lookBack starts
  // there and ends on the list. This is repeated after each walk back.
  for (const party of [buyer, seller]) await openUp(party);

  await buyer.button('立即支付').click();
  await payAtCashier(buyer);
  await buyer.expectRoute('OrderServiceChatDetail');
  // The seller has done nothing since the payment, so these labels can only have changed through
  // an update from outside.
  await lookBack(seller, { chat: '发货完成', detail: '发货完成', list: '支付成功' });
  await lookBack(buyer, { chat: '提醒发货', detail: '提醒发货', list: '提醒发货' });
  for (const party of [buyer, seller]) await openUp(party);

  // The seller delivers from the detail and then opens the chat again, so that all three screens
  // are in place for the next walk back.
  await seller.back();
  await seller.button('上传截图').click();
  await deliverWithProof(seller);
  await openOrderChat(seller);
  await lookBack(buyer, { chat: '确认收货', detail: '确认收货', list: '确认收货' });
  await openUp(buyer);

  await giveReceipt(buyer);
  // Wait until the dialog has closed. It shows the success for a moment, and would take the first press of "back".
  await expect(buyer.role('dialog')).toHaveCount(0);
  await lookBack(seller, { chat: '申请售后', detail: '评价', list: '评价' });
  await lookBack(buyer, { chat: '申请售后', detail: '评价', list: '评价' });
});

test('a list shows a payment although its connection to the hub has failed at first', async ({ app }) => {
  // Each of the two tokens is refused once, so the connection needs two retries before it stands.
  for (const endpoint of [userTokenApi.userToken, chatApi.chatToken]) {
    await app.override(endpoint, { code: 1, message: '服务繁忙', times: 1 });
  }
  await app.page.clock.install();
  await app.open({ account: 'buyer' });
  await app.navigate('GoodsBuyListController');
  // Each of the two is requested again after ten seconds.
  for (let retry = 0; retry < 2; retry++) {
    // The refusal has to arrive first, because the wait for the next attempt starts with it.
    await app.settle();
    await wait(app, 10_000);
  }
  await app.settle();
  // The payment is made after the retries, with the list open all the time, so the row has to
  // change without being loaded again.
  await app.act('buyer-pays', { order });
  await expect(orderOf(app, order).row).toContainText('支付成功');
});

type Party = 'buyer' | 'seller';

/**
 * List and chat depend on who is looking, while the detail has the same route for both parties.
 */
const SCREENS: Record<string, (party: Party) => OpenRoute> = {
  list: (party) => ({ name: party === 'buyer' ? 'GoodsBuyListController' : 'GoodsSaleListController' }),
  detail: () => ({ name: 'BuyerOrderDetial', params: { orderId: order } }),
  chat: (party) => ({ name: 'OrderServiceChatDetail', params: orderChatParams(order, party) }),
};

/** All texts and controls of a screen, without the time that is left. For a list, only the order's row. */
async function read(app: App, screen: string) {
  const place = screen === 'list' ? orderOf(app, order).row : app.page.locator('body');
  // Time runs on between two readings. A text such as 剩29分30秒 becomes 剩, so that the countdown
  // makes no difference.
  return (await place.ariaSnapshot()).replace(/\d+[时分秒]/g, '');
}

for (const [screen, routeFor] of Object.entries(SCREENS)) {
  test(`after each step of a deal an open ${screen} shows the same as a newly opened one`, async ({
    app,
    seller,
  }) => {
    await app.open({ account: 'buyer' });
    const parties = [
      ['buyer', app],
      ['seller', seller],
    ] as const;
    for (const [party, phone] of parties) await phone.enter(routeFor(party));

    for (const step of ['buyer-pays', 'seller-ships', 'buyer-confirms']) {
      for (const [, phone] of parties) await phone.settle();
      // Read before the step, as the state that both screens have to leave.
      const former = await Promise.all(parties.map(([, phone]) => read(phone, screen)));
      await app.act(step, { order });
      for (const [index, [party, phone]] of parties.entries()) {
        // Waits for the open screen to change by itself. A step that changes nothing for one of
        // the parties would fail here.
        await expect.poll(() => read(phone, screen)).not.toBe(former[index]);
        await phone.settle();
        const open = await read(phone, screen);
        // Leaving for Home makes the screen load anew. It must then show what the open one showed,
        // and it serves as the open screen for the next step.
        await phone.navigate('Home');
        await phone.enter(routeFor(party));
        await expect.poll(() => read(phone, screen), `${party}, ${step}`).toBe(open);
      }
    }
  });
}
