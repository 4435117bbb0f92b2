/*
 * Plays whole deals from the order's detail and chat, with buyer and seller on two phones where
 * both are needed. The tests cover payment, delivery, cancelling, viewing an account's
 * screenshots, receiving trades and the review of an order, and they compare wallets before and
 * after where money moves. Requests are delayed or held back to test double presses and late
 * answers. Time limits are passed by moving the page's clock forward, which has to be installed
 * before the app opens.
 */
import type { Route } from '@playwright/test';
import { payOrderApi } from '#/core/api/newpay/payOrder';
import { OrderStatus } from '#/core/api/order/codes';
import { deliveryApi } from '#/core/api/order/delivery';
import { orderActionsApi } from '#/core/api/order/orderActions';
import type { App } from '#/e2e/support/app';
import { openOrderChat, say } from '#/e2e/support/chat';
import { confirmReceipt, deliverWithProof, heading, purse } from '#/e2e/support/deals';
import { inDialog } from '#/e2e/support/dialogs';
import { expect, test } from '#/e2e/support/fixtures';
import { readImageCode } from '#/e2e/support/login';
import { payAtCashier } from '#/e2e/support/payments';
import { at } from '#/e2e/support/place';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { orderChatParams } from '#/testing/orderChat';

const copied = (app: App) => app.page.evaluate('navigator.clipboard.readText()');

/** Opens the order's detail from Home, so that it loads anew. */
async function show(app: App, orderId: string) {
  // Going to Home first takes an open detail away; the order would otherwise not be sure to load
  // with its current state.
  await app.navigate('Home');
  await app.navigate('BuyerOrderDetial', { orderId });
}

/**
 * Expects the delivery dialog to be open already. Ticking that the screenshots are kept locally
 * takes the place of uploading them, and the heading shows that the delivery went through.
 */
async function deliverWithoutProof(seller: App) {
  await seller.role('checkbox', '我已保存发货截图（录像）在本地。').click();
  await inDialog(seller, '确定').click();
  await expect(heading(seller, '卖家发货完成')).toBeVisible();
}

test('a purchase runs from Home to the confirmed receipt, and its price and fee change wallets', async ({
  app: buyer,
  seller,
}) => {
  // Triples the time limit, since this one test runs through a complete deal on two phones.
  test.slow();
  await buyer.open({ account: 'buyer' });
  // Both wallets are read before the purchase, because the amounts at the end are checked as
  // differences from these.
  const [diamonds, balance] = [await purse(buyer, '我的钻石'), await purse(seller, '我的余额')];

  await buyer.tab(/首页/).click();
  await buyer.tab(/我要买/).click();
  await buyer.role('group', '热门推荐').getByRole('button', { name: GAMES.flagship.Name }).click();
  await buyer.role('radio', '电信一区').click();
  await buyer.role('radio', '剑啸九天').click();
  await buyer.tab('装备').click();
  await buyer.field('商品关键字').fill('史诗·流光壁垒 双暴击');
  await buyer.field('商品关键字').press('Enter');
  await buyer.settle();
  await buyer.text(/史诗·流光壁垒 双暴击词条/).click();
  await buyer.button('立即购买').click();
  await buyer.field('收货角色').fill('慕容听雪');
  await buyer.role('checkbox', '同意用户服务协议').click();
  await buyer.button('确认订单 ¥88.00').click();
  await payAtCashier(buyer);
  await buyer.expectRoute('OrderServiceChatDetail');
  await say(buyer, '我在主城仓库旁');

  await seller.text('全部订单').last().click();
  await seller
    .button(/流光壁垒.*合计/)
    .first()
    .click();
  await expect(seller.text('慕容听雪')).toBeVisible();
  await openOrderChat(seller);
  await expect(seller.text('我在主城仓库旁')).toBeVisible();
  await say(seller, '马上到');
  await expect(buyer.text('马上到')).toBeVisible();
  await seller.button('上传截图').click();
  await deliverWithProof(seller);

  await buyer.button('订单详情').click();
  await expect(buyer.button(/^查看第\d张截图$/)).toHaveCount(2);
  // The buyer has paid and the goods are delivered, but the seller gets the money only when the
  // receipt is confirmed.
  expect(await purse(seller, '我的余额')).toBe(balance);
  await confirmReceipt(buyer);

  // The buyer pays 88.00. The seller receives 88.00 less the fee of 5.28, which makes 82.72. Both
  // are polled, since the wallets may change a moment later, and compared as close because the
  // sums are fractions.
  await expect.poll(() => purse(buyer, '我的钻石')).toBeCloseTo(diamonds - 88);
  await expect.poll(() => purse(seller, '我的余额')).toBeCloseTo(balance + 88 - 5.28);
});

test('an unpaid order is paid once, delivered with screenshots and received', async ({ app, seller }) => {
  const orderId = ORDERS.unpaid;
  await app.open({ account: 'buyer', os: 'android' });
  await show(app, orderId);
  await app.button(`复制订单编号 ${orderId}`).click();
  await expect(app.text('订单编号已复制！')).toBeVisible();
  expect(await copied(app)).toBe(orderId);

  // Keeps the first press pending for 300 ms, so that the second falls into this time. A single
  // payment must be created.
  await app.override(orderActionsApi.pay, { delayMs: 300 });
  await app.button('立即支付').dblclick();
  await payAtCashier(app);
  await app.expectRoute('OrderServiceChatDetail', { orderId });
  await app.button('返回').click();
  await expect(heading(app, '订单支付成功')).toBeVisible();
  await expect(app.button('立即支付')).toBeHidden();
  expect(await app.calls(payOrderApi.create)).toHaveLength(1);

  await show(seller, orderId);
  await seller.button('上传截图').click();
  await deliverWithProof(seller);

  await show(app, orderId);
  await expect(app.role('timer')).toHaveText(/^剩\d+分\d+秒自动确认$/);
  await confirmReceipt(app);
  await app.button('评价').click();
  await app.expectRoute('OrderComment', { orderId, role: 1 });
});

test('a buyer who has just paid can blame only themselves', async ({ app }) => {
  await app.act('buyer-pays', { order: ORDERS.unpaid });
  await app.page.clock.install();
  await app.open({ account: 'buyer', os: 'android' });
  // About five minutes after the payment, the seller cannot be blamed yet. Another seven minutes
  // further down make it twelve, and by then the choice is there.
  await app.page.clock.fastForward('05:00');
  await show(app, ORDERS.unpaid);
  await app.button('申请取消').click();
  await expect(app.role('radio', '拍错了区服')).toBeVisible();
  await expect(app.role('radio', '卖家')).toBeHidden();
  // The phone's back key does not close this sheet.
  await app.back();
  // Finding this button inside the dialog also shows that the sheet has survived the back key.
  await inDialog(app, '关闭').click();

  await app.page.clock.fastForward('07:00');
  await app.button('申请取消').click();
  await app.role('radio', '卖家').click();
  await app.role('radio', '联系不上卖家').click();
  await app.button('提交申请').click();
  await expect(app.button('申请取消')).toBeHidden();
  await expect(app.text('买家申请取消订单')).toBeVisible();
  await expect(app.text('联系不上卖家')).toBeVisible();
});

test('a seller cancels through the picture code, and the buyer is refunded', async ({ app, seller }) => {
  await app.open({ account: 'buyer' });
  const diamonds = await purse(app, '我的钻石');
  await show(seller, ORDERS.paid);
  await seller.button('取消订单').click();
  // Read before the wrong attempt. The same code is entered afterwards, so a failed try must not
  // replace it.
  const code = await readImageCode(seller);
  await seller.field('图形验证码').fill('0000');
  await seller.button('确认').click();
  await expect(seller.text('验证码输入错误')).toBeVisible();
  await seller.field('图形验证码').fill(code);
  await seller.button('确认').click();
  await expect(seller.text('取消原因：卖家取消了订单')).toBeVisible();

  // The 50 paid for the order are back in the buyer's wallet before the order is opened there.
  expect(await purse(app, '我的钻石')).toBeCloseTo(diamonds + 50);
  await show(app, ORDERS.paid);
  await expect(app.text('取消原因：卖家取消了订单')).toBeVisible();
  await app.button('查看退款').click();
  await app.expectRoute('ReducePriceRefund', { orderID: ORDERS.paid, isPriceReduction: false });
});

test('an account is bought only after its screenshots, seen over two openings', async ({ app, page }) => {
  await app.open({ account: 'buyer' });
  await show(app, ORDERS.accountFewScreenshots);
  await expect(app.text('账号安全信息验证结果：')).toBeVisible();
  // This first opening shows the first picture. The account has three, fewer than the ten asked
  // for, so all of them have to be seen.
  await app.button('看图确认').click();
  await app.button('确认购买').click();
  await expect(app.text('查看10张或全部截图后才能确认购买')).toBeVisible();
  await app.button('关闭').click();

  // Opens at the second picture, and the arrow key leads to the third. Together with the first
  // one, seen before, that makes all three, so the views of both openings must be added up.
  await app.button('查看第2张截图').click();
  await expect(app.role('img', '第2张图片')).toBeInViewport();
  await page.keyboard.press('ArrowRight');
  await expect(app.text('3/3')).toBeVisible();
  await app.button('确认购买').click();
  await app.button('确定').click();
  await expect(heading(app, '买家确认购买')).toBeVisible();
  await expect(app.role('dialog')).toBeHidden();
  await expect(app.button('提取账号')).toBeVisible();
  await app.button('追加过户').click();
  await app.expectRoute('TransferAccount', { orderId: ORDERS.accountFewScreenshots });
});

test('screenshots that arrive late do not move the button that cancels the purchase', async ({
  app,
  page,
}) => {
  // Takes the opening as a function, because the route has to be in place before the screen asks
  // for its screenshots.
  async function expectSteadyBar(open: () => Promise<unknown>) {
    const asked = new Promise<Route>((held) => page.route(/GetScreenImgs/, held, { times: 1 }));
    await open();
    const request = await asked;
    // Measured while the request is held back. After it continues and the new button has appeared,
    // the cancel button must be in the same place, or a press could hit the wrong one.
    const place = await app.button('取消购买').boundingBox();
    await request.continue();
    await expect(app.button('看图确认')).toBeVisible();
    expect(await app.button('取消购买').boundingBox()).toEqual(at(place));
  }

  await app.open({ account: 'buyer' });
  // The chat and the detail both have this button, and each is checked with a request of its own.
  await expectSteadyBar(() =>
    app.navigate('OrderServiceChatDetail', orderChatParams(ORDERS.accountVerified)),
  );
  await expectSteadyBar(() => show(app, ORDERS.accountVerified));
});

test('a receiving trade goes from the login to a call for customer service', async ({
  app: merchant,
  seller: shipper,
}) => {
  const orderId = ORDERS.receivingUnpaid;
  // The shipper has to log in to the game before the merchant pays, so this trade begins on the
  // seller's phone.
  await show(shipper, orderId);
  await shipper.button('我已登录游戏').click();
  await expect(shipper.button('我已登录游戏')).toBeDisabled();

  await merchant.open({ account: 'merchant' });
  await show(merchant, orderId);
  await expect(merchant.text('出货方已登录游戏')).toBeVisible();
  await merchant.button('立即支付').click();
  await payAtCashier(merchant);
  // Stays disabled while role and place are missing; both are filled in below, after the shipper
  // has been told to wait for them.
  await expect(merchant.button('确认收货信息')).toBeDisabled();
  await show(shipper, orderId);
  await expect(shipper.text('请等待收货方提供收货角色信息！')).toBeVisible();

  // The name has a space and mixed case on purpose, for the comparison that follows.
  await merchant.field('收货角色').fill('金玉 满堂Vx');
  await merchant.field('交易地点').fill('主城仓库旁');
  await merchant.button('确认收货信息').click();
  await expect(merchant.text('请您耐心等待出货方发货！')).toBeVisible();

  await show(shipper, orderId);
  await shipper.button('验证角色名').click();
  // Differs from the merchant's name in one letter, v for V, and must fail. The check respects
  // case.
  await shipper.field('包含1个空格').fill('金玉 满堂vx');
  await expect(shipper.text('验证失败')).toBeVisible();
  await shipper.field('验证名称').fill('金玉 满堂Vx');
  await expect(shipper.text('验证通过')).toBeVisible();
  await shipper.button('我知道了').click();
  await shipper.button('复制').click();
  await expect(shipper.text('角色名已复制')).toBeVisible();
  // The copied name must keep its space and its capital letter, as the shipper has to find exactly
  // this role.
  expect(await copied(shipper)).toBe('金玉 满堂Vx');
  await shipper.button('发货完成').click();
  await deliverWithoutProof(shipper);

  await show(merchant, orderId);
  await merchant.button('申请客服介入').click();
  await merchant.button('提交申请').click();
  await expect(heading(merchant, '客服介入')).toBeVisible();
  // Once customer service is called in, no countdown may be shown any longer.
  await expect(merchant.role('timer')).toBeHidden();
});

// Runs both tests twice: with the chat opened directly, and with the chat opened from a detail
// that stays beneath it.
for (const isOpen of [false, true]) {
  const where = isOpen ? 'returns to the detail' : 'opens the detail';

  async function openChat(app: App, orderId: string, account: 'buyer' | 'seller') {
    await app.open({ account });
    if (!isOpen) return app.navigate('OrderServiceChatDetail', orderChatParams(orderId, account));
    await show(app, orderId);
    await openOrderChat(app);
    await app.expectRoute('OrderServiceChatDetail');
  }

  test(`the chat ${where} to deliver, and then no longer offers to deliver`, async ({ app }) => {
    await openChat(app, ORDERS.paid, 'seller');
    await app.button('发货完成').click();
    await deliverWithoutProof(app);
    // With the detail already beneath, the chat goes back to it and two routes remain. Opened
    // directly, the chat stays and the detail comes on top, which makes three.
    expect(await app.routes()).toHaveLength(isOpen ? 2 : 3);
    expect(await app.calls(deliveryApi.deliver)).toHaveLength(1);

    await openOrderChat(app);
    await expect(app.text('卖家发货完成，等待买家确认收货')).toBeVisible();
    await expect(app.button('订单详情')).toBeVisible();
    // Lets the chat finish loading first. Otherwise the button might be absent only because it has
    // not appeared yet.
    await app.settle();
    await expect(app.button('发货完成')).toBeHidden();
  });

  test(`the chat ${where} to show an account's screenshots`, async ({ app }) => {
    await openChat(app, ORDERS.accountVerified, 'buyer');
    await app.button('看图确认').click();
    await expect(app.text('1/12')).toBeVisible();
    await app.button('关闭').click();
    await expect(app.role('dialog')).toBeHidden();
    await app.expectRoute('BuyerOrderDetial', { orderId: ORDERS.accountVerified });
  });
}

test('an order under review opens its chat once it has passed', async ({ app }) => {
  await app.page.clock.install();
  await app.open({ account: 'buyer' });
  await show(app, ORDERS.underReview);
  await expect(heading(app, '等待审核')).toBeVisible();
  // The screen must have loaded the order as under review before the sandbox marks it as paid, so
  // that the change is met by an open screen.
  await app.settle();
  await app.act('advance-order', { order: ORDERS.underReview, status: OrderStatus.Paid });
  // No press follows. Within these 21 seconds the open detail has to notice the new status and
  // move on to the chat by itself.
  await app.page.clock.fastForward(21_000);
  await app.expectRoute('OrderServiceChatDetail', { orderId: ORDERS.underReview });
});
