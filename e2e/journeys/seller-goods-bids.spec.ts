/*
 * Takes bids for a lower price through payment, consent, refusal, recall and cancelling. Buyer and
 * seller have an app each over shared data, so what one does must turn up in the other's list.
 * Bids are found by their number, which lets a test follow one of them from tab to tab as its
 * state changes. The last test stays with the buyer and checks where a new search leaves the list.
 */
import { bidOf, NEW_BID, placeBid, searchBids } from '#/e2e/support/bids';
import { expect, test } from '#/e2e/support/fixtures';
import { letThrottlesPass } from '#/e2e/support/ordering';
import { payAtCashier } from '#/e2e/support/payments';
import { scrollToEnd } from '#/e2e/support/scrolling';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { BIDS } from '#/sandbox/world/orders/bidSeeds';

test('a bid is paid from the list, accepted by the seller, and leads both to its order', async ({
  app,
  seller,
}) => {
  await app.page.clock.install();
  await app.open({ account: 'buyer' });
  await placeBid(app, GOODS.equipment, '230.5');

  await app.navigate('BuyerPriceReductionContainer');
  await app.tab('待支付').click();
  // The bid was placed without being paid, so it waits under this tab.
  await bidOf(app, NEW_BID).button('立即支付').click();
  await payAtCashier(app);
  await app.expectRoute('BuyerPriceReductionContainer');
  // The paid bid no longer belongs under 待支付, so the list comes back with the tab that holds every
  // state.
  await expect(app.tab('全部')).toHaveAttribute('aria-selected', 'true');
  // The amount entered as 230.5 is shown with two decimals.
  await expect(bidOf(app, NEW_BID).card).toContainText(/待确认.*出价：¥230\.50/);
  // The page behind is again a list of bids, whose tabs are used further below; the paid bid must
  // have left it.
  await app.back();
  await expect(bidOf(app, NEW_BID).card).toBeHidden();

  await seller.navigate('Mine');
  await seller.button(/^有求降价/).click();
  await expect(seller.tab('待确认')).toHaveAttribute('aria-selected', 'true');
  // Looks the bid up afresh at each use, so it still fits after the visit to the details and the
  // change of tab.
  const received = bidOf(seller, NEW_BID);
  await received.card.click();
  await expect(seller.text('降价后金额')).toBeVisible();
  await seller.button('商品详情').click();
  await seller.expectRoute('GoodsDetail', { ShopNumber: GOODS.equipment });
  await seller.back();
  await seller.expectRoute('PriceReductionDetail');
  await seller.back();

  // Consent takes effect after a second yes in the dialog, and then moves the bid out of the tab
  // for open ones.
  await received.button('同意降价').click();
  await seller.role('dialog').getByRole('button', { name: '同意' }).click();
  await expect(received.card).toBeHidden();
  await seller.tab('已同意').click();
  await received.button('查看订单').click();
  await expect(seller.text('¥ 230.50').first()).toBeVisible();

  await app.tab('已同意').click();
  await expect(bidOf(app, NEW_BID).card).toContainText('卖家同意');
  await bidOf(app, NEW_BID).button('查看订单').click();
  await app.expectRoute('BuyerOrderDetial');
});

test('a refused bid shows its refund; another is recalled, and an unpaid one cancelled', async ({
  app,
  seller,
}) => {
  // The seller refuses before the buyer's app opens, so the buyer finds the refund already there.
  await seller.navigate('SellerPriceReductionContainer');
  await seller.button('搜索').click();
  await searchBids(seller, GOODS.equipment);
  await bidOf(seller, BIDS.equipment.id).button('拒绝降价').click();
  await seller.role('dialog').getByRole('button', { name: '拒绝' }).click();
  await expect(bidOf(seller, BIDS.equipment.id).card).toContainText('降价失败');

  await app.open({ account: 'buyer' });
  await app.navigate('BuyerPriceReductionContainer');
  await app.tab('已失败').click();
  await bidOf(app, BIDS.equipment.id).button('查看退款').click();
  for (const text of ['降价失败', '¥ 473.00', '卖家未同意降价']) await expect(app.text(text)).toBeVisible();
  await app.back();

  // Both bids go through the same steps; tab, button and message differ with the state. A paid bid
  // that waits for an answer is recalled, an unpaid one is cancelled.
  for (const [tab, bid, action, done] of [
    ['待确认', BIDS.account, '我要撤销', '求降价已撤销！'],
    ['待支付', BIDS.unpaid, '取消交易', '求降价已取消！'],
  ] as const) {
    await app.tab(tab).click();
    await bidOf(app, bid.id).button(action).click();
    await app.role('dialog').getByRole('button', { name: '确定' }).click();
    await expect(app.text(done)).toBeVisible();
    await expect(bidOf(app, bid.id).card).toBeHidden();
  }
});

test('a further search shows its first results, however far down the last one was read', async ({ app }) => {
  await app.page.clock.install();
  await app.open({ account: 'buyer' });
  await app.navigate('BuyerPriceReductionSearch');
  await searchBids(app, '+');
  await scrollToEnd(app);
  await letThrottlesPass(app);
  await searchBids(app, '战力');
  // The whole card must be in view. If the list kept its old scroll position, the first results
  // would lie above the screen.
  await expect(bidOf(app, BIDS.account.id).card).toBeInViewport({ ratio: 1 });
});
