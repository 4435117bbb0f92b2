/*
 * Drives the order lists of buyers and sellers in a real page: scrolling, filtering, searching,
 * paying, receiving, insuring, after-sale and screenshots. A test opens the app as one account,
 * finds its rows by seeded order ids or by the id that staging returns, acts on them, and then
 * checks the route, the visible text or the recorded API calls. What the other party or the server
 * does meanwhile comes in through `act` and `override`. Their place in a test matters, because an
 * override with `times: 1` has to meet exactly the request it is meant for.
 */
import { payOrderApi } from '#/core/api/newpay/payOrder';
import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { orderActionsApi } from '#/core/api/order/orderActions';
import { ordersApi } from '#/core/api/order/orders';
import { uploadApi } from '#/core/api/upload/upload';
import type { App } from '#/e2e/support/app';
import { wait } from '#/e2e/support/clock';
import { inDialog } from '#/e2e/support/dialogs';
import { expect, test } from '#/e2e/support/fixtures';
import { expectCashier } from '#/e2e/support/ordering';
import { orderOf, searchOrders, uploadScreenshots } from '#/e2e/support/orders';
import { payAtCashier } from '#/e2e/support/payments';
import { ORDERS } from '#/sandbox/world/orders/seeds';

/**
 * Matches on the prefix alone, so it counts rows whatever their ids; a test that needs one
 * particular order uses `orderOf` instead.
 */
const rowsOf = (app: App) => app.inFront(app.page.getByTestId(/^order-/));

/** Adds an order at the top of both parties' lists. */
const stage = (app: App, dealType: OrderDealType, status: OrderStatus) =>
  app.act<string>('stage-order', { dealType, status });

// Has to run before the app is opened, so that the timers and dates of the page belong to the
// installed clock. The last test in this file pauses that clock and moves it by hand.
test.beforeEach(({ app }) => app.page.clock.install());

test('a buyer scrolls through three years in spite of a failing load, and misses no order', async ({
  app,
  page,
}) => {
  await app.open({ account: 'email-only' });
  await app.tab('我的').click();
  await app.role('dialog', '您还没有绑定手机').getByRole('button', { name: '取消' }).click();
  await app.text('全部订单').first().click();
  await expect(rowsOf(app).first()).toBeVisible();
  await wait(app, 500);
  // Set once the first rows are visible, so that the one failure hits a later load and not the
  // opening of the list. The load after it succeeds again.
  await app.override(ordersApi.list, { code: 9000001, message: '查询过于频繁', times: 1 });

  // Gathers ids across both calls of `scrollUntil`, since one reading of the page need not contain
  // all the rows.
  const seen = new Set<string>();
  async function scrollUntil(text: string) {
    // `toPass` runs the block again as long as something in it throws. An attempt that doesn't
    // find the text has already scrolled 500 pixels, so the retries themselves move the list
    // forward.
    await expect(async () => {
      const ids = await rowsOf(app).evaluateAll((rows) => rows.map((row) => row.dataset.testid ?? ''));
      // A set drops repeated ids, so the sizes differ when an order is shown twice. This throws
      // before the scrolling below, so a duplicate that stays stops all progress and fails the
      // test.
      expect(new Set(ids).size).toBe(ids.length);
      for (const id of ids) seen.add(id);
      // `evaluateAll` doesn't wait, and passes an empty array when nothing matches; `found` is
      // then undefined and the result false. Being in the document is not enough either: the top
      // of the text must lie above the bottom edge of the window.
      const isThere = await app
        .text(text)
        .evaluateAll(([found]) => !!found && found.getBoundingClientRect().top < innerHeight);
      if (!isThere) await page.mouse.wheel(0, 500);
      expect(isThere).toBe(true);
    }).toPass({ intervals: [60] });
  }

  // Wheel events go to whatever is under the pointer, so it must be over the list before the first
  // scroll.
  await page.mouse.move(200, 400);
  await scrollUntil('查询过于频繁');
  // Moves away from the failed end, so that the next `scrollUntil` arrives there anew and the list
  // can load on.
  await page.mouse.wheel(0, -1200);
  await scrollUntil('没有更多了');
  // Counts distinct orders over the whole way down. Orders lost with the failed load would leave
  // fewer than 50.
  expect(seen.size).toBe(50);
});

test('only rows of the last filter show, however slow the answer before it', async ({ app, page }) => {
  await app.open({ account: 'buyer' });
  await app.navigate('GoodsBuyListController');
  await expect(orderOf(app, ORDERS.unpaid).row).toContainText(/卖家发货.*等待支付/);

  // A swipe to the left by 340 pixels, from x = 360 to x = 20. The ten steps give the page
  // intermediate moves to follow, and the next tab ends up selected.
  await page.mouse.move(360, 400);
  await page.mouse.down();
  await page.mouse.move(20, 400, { steps: 10 });
  await page.mouse.up();
  await expect(app.tab('待支付')).toHaveAttribute('aria-selected', 'true');
  await expect(rowsOf(app)).toHaveCount(1);
  await expect(app.text('没有更多了')).toBeVisible();

  // The first load of this tab must be over before the override is set, or it could use up the
  // single delay.
  await app.settle();
  await app.override(ordersApi.list, { delayMs: 1500, times: 1 });
  await app.tab('已支付').click();
  // Waits until the slow request has really been sent. If the filter changed earlier, there might
  // be no outdated answer to arrive late.
  await expect
    .poll(async () => (await app.calls(ordersApi.list)).at(-1))
    .toMatchObject({ query: { TabStatus: '2' } });
  await app.button('我购买的商品').click();
  await app.role('radio', '首充').click();
  await app.settle();
  // Checked after settling, when the delayed answer for the former filter has had its chance to
  // replace the rows.
  await expect(rowsOf(app)).toHaveCount(1);
  await expect(orderOf(app, ORDERS.firstChargePaid).row).toBeVisible();

  await app.tab('已发货').click();
  await expect(app.text('什么都没找到呢～')).toBeVisible();
  // The filter button carries the name of the current choice: it was 我购买的商品 before 首充 was
  // selected.
  await app.button('首充号订单').click();
  await app.role('dialog').getByRole('button', { name: '搜索' }).click();
  await app.expectRoute('GoodsBuySearchList');
});

test('a buyer pays once, reminds the seller and confirms receipt', async ({ app }) => {
  const order = orderOf(app, ORDERS.unpaid);
  await app.open({ account: 'buyer', os: 'android' });
  await app.navigate('GoodsBuyListController', { initialIndex: 1 });
  // The delay keeps the first request open while the second click of the double click arrives.
  // Both clicks together may create one payment, which the count of `payOrderApi.create` calls
  // confirms below.
  await app.override(orderActionsApi.pay, { delayMs: 300 });
  await order.button('立即支付').dblclick();
  await payAtCashier(app);
  await app.expectRoute('OrderServiceChatDetail', { orderId: ORDERS.unpaid });
  expect(await app.calls(payOrderApi.create)).toHaveLength(1);

  await app.navigate('GoodsBuyListController');
  await app.tab('已支付').click();
  await order.button('提醒发货').click();
  await expect(app.text('发货提醒已发送！')).toBeVisible();
  // No time is advanced after the first reminder, so this press falls within the five minutes and
  // is refused.
  await order.button('提醒发货').click();
  await expect(app.text('每隔五分钟可再次提醒！')).toBeVisible();

  // The seller's step happens without changing the account. The tab is opened afterwards, so that
  // it shows the order as shipped.
  await app.act('seller-ships', { order: ORDERS.unpaid });
  await app.tab('已发货').click();
  await order.button('确认收货').click();
  await app.role('checkbox').click();
  await app.field('请输入支付密码').fill((await app.account('buyer')).payPassword);
  await app.field('请输入支付密码').press('Enter');
  // Seeing another shipped order first proves that the list has rendered; otherwise an empty list
  // would also satisfy the check that the confirmed order is gone.
  await expect(orderOf(app, ORDERS.shipped).row).toBeVisible();
  await expect(order.row).toBeHidden();
});

test('an account is bought after ten of its twelve screenshots, seen over two openings', async ({
  app,
  page,
}) => {
  const order = orderOf(app, ORDERS.accountVerified);
  // Opens the viewer at the first picture, steps to picture `last` and tries to buy. Waiting for
  // the counter after a key press makes sure that no picture is skipped; with `last` = 1 the loop
  // doesn't run at all.
  async function viewUpTo(last: number) {
    await order.button('看图确认').click();
    await expect(app.role('img', '第1张图片')).toBeInViewport();
    for (let position = 2; position <= last; position++) {
      await page.keyboard.press('ArrowRight');
      await expect(app.text(`${position}/12`)).toBeVisible();
    }
    await app.button('确认购买').click();
  }

  await app.open({ account: 'buyer' });
  await app.navigate('GoodsBuyListController');
  // Nine of twelve is one short of the ten required, so the purchase is refused. The second
  // opening starts at picture 1 again and goes on to the tenth, which is enough to be asked for
  // confirmation.
  await viewUpTo(9);
  await expect(app.text('查看10张或全部截图后才能确认购买')).toBeVisible();
  await app.button('关闭').click();
  await viewUpTo(10);
  await app.button('取消').click();
  await expect(app.text('您确定要购买此账号吗？')).toBeHidden();
  await app.settle();
  // Dragging the picture down by 300 pixels, in small steps, closes the viewer; the hidden
  // purchase button shows that it has gone.
  await page.mouse.move(195, 300);
  await page.mouse.down();
  await page.mouse.move(195, 600, { steps: 60 });
  await page.mouse.up();
  await expect(app.button('确认购买')).toBeHidden();

  // One picture suffices now, because those viewed in the earlier openings still count.
  await viewUpTo(1);
  await app.button('确定').click();
  await app.expectRoute('BuyerOrderDetial', { orderId: ORDERS.accountVerified });

  await app.navigate('GoodsBuyListController');
  await app.tab('已支付').click();
  await order.button('提取账号').click();
  await app.expectRoute('ExtractAccount', { orderID: ORDERS.accountVerified, isFirstCharge: false });
});

test('a buyer insures a paid order, and returns to all orders', async ({ app }) => {
  const order = orderOf(app, ORDERS.accountVerified);
  await app.open({ account: 'buyer' });
  await app.navigate('GoodsBuyListController', { initialIndex: 2 });
  await order.button('追加投保').click();
  const plan = app.role('radio', /^90天服务期/);
  await plan.click();
  // Takes the amount from the option itself, so the test holds no price of its own: a text with "¥
  // 12.50" would yield "12.50". Without a match, the fallback text goes to `expectCashier` and
  // names the problem there.
  const premium = /¥ ([\d.]+)/.exec(await plan.innerText())?.[1] ?? 'no premium';
  await app.button('确定').click();
  await expectCashier(app, premium);
  await payAtCashier(app);

  // The list was opened at another tab, so 全部 being selected is a result of the payment.
  await expect(app.tab('全部')).toHaveAttribute('aria-selected', 'true');
  await expect(orderOf(app, ORDERS.unpaid).row).toBeVisible();
  // This button proves that the row is rendered, so the missing insurance button below means that
  // the order can't be insured a second time.
  await expect(order.button('看图确认')).toBeVisible();
  await expect(order.button('追加投保')).toBeHidden();
});

test('a finished order is commented on and taken to after-sale, whose chat its row reopens', async ({
  app,
}) => {
  // Staged before the app opens, so the first load of the list already contains the order.
  const orderId = await stage(app, OrderDealType.ServiceDelivery, OrderStatus.Completed);
  const order = orderOf(app, orderId);
  await app.open({ account: 'buyer' });
  await app.navigate('GoodsBuyListController');
  await order.button('评价').click();
  await app.button('提交评价').click();
  await expect(app.role('heading', '评价详情')).toBeVisible();
  await app.back();
  await expect(order.button('已评')).toBeVisible();

  await order.button('申请售后').click();
  await app.field('标题').fill('游戏币少了一成');
  await app.field('描述').fill('到账数量与订单不符。');
  await app.button('提交').click();
  await app.expectRoute('AfterOrderChatDetail', { orderId });
  await app.back();
  await app.expectRoute('GoodsBuyListController');
  // The row now offers 查看售后 in place of 申请售后. It leads to the same chat, this time with the state
  // of the after-sale case in the route.
  await order.button('查看售后').click();
  await app.expectRoute('AfterOrderChatDetail', { orderId, orderState: '等待处理' });
});

test('a seller shows roles and accounts, is kept from an unassigned order and edits a form', async ({
  app,
}) => {
  await app.open({ account: 'seller' });
  await app.navigate('GoodsSaleListController', { initialIndex: 1 });
  // Both boxes add text to the rows. The last check of this test relies on them still being ticked
  // after the list has reloaded.
  await app.role('checkbox', '查看角色名称').click();
  await app.role('checkbox', '查看游戏账号').click();
  await app.button('我出售的商品').click();
  await app.role('radio', '客服代发').click();
  await orderOf(app, ORDERS.awaitingAgent).row.click();
  await expect(app.text('该订单正在等待分配客服，为了交易安全暂不支持查看详情')).toBeVisible();

  await app.button('客服代发订单').click();
  await app.role('radio', '账号').click();
  // Let the list load first: while it is loading, the edit would not reload it.
  await expect(orderOf(app, ORDERS.awaitingAgent).row).toBeHidden();
  await orderOf(app, ORDERS.accountPaid).button('修改表单').click();
  await app.expectRoute('EditForm', { orderId: ORDERS.accountPaid, status: OrderStatus.Paid });
  // Added while the form covers the list, which therefore can't know it yet. Its row can appear
  // below only if the confirmed edit makes the list load again.
  const soldMeanwhile = await stage(app, OrderDealType.Account, OrderStatus.Paid);
  await app.field('备用账号').fill('xinghe_b');
  await app.button('确认修改').click();
  await app.expectRoute('GoodsSaleListController');
  // The texts of neighbouring elements are joined without a space, hence 游戏账号 directly after the
  // role name.
  await expect(orderOf(app, soldMeanwhile).row).toContainText(/角色名称：一剑霜寒游戏账号：xinghe0612/);
});

// Registers one test per account, with the same steps on the buyer's and the seller's pages. `as
// const` keeps the route names as literal types.
for (const [account, search, singleScreen] of [
  ['buyer', 'GoodsBuySearchList', 'GoodsBuyListNew'],
  ['seller', 'GoodsSaleSearchList', 'GoodsSaleListNew'],
] as const) {
  test(`the ${account} finds an order from the single-screen list, and acts on it`, async ({ app }) => {
    await app.open({ account });
    await app.navigate(singleScreen);
    await app.tab('待评价').click();
    await expect(orderOf(app, ORDERS.completed).row).toBeInViewport();
    await expect(orderOf(app, ORDERS.paid).row).toBeHidden();
    await app.button('搜索').click();
    await app.expectRoute(search);

    // Two spaces are not an empty string, yet they must be refused like one.
    await searchOrders(app, '  ');
    await expect(app.text('搜索内容不能为空')).toBeVisible();
    await wait(app, 1500);
    await searchOrders(app, '没有这件商品');
    await expect(app.text('什么都没找到呢～')).toBeVisible();
    await wait(app, 1500);
    await searchOrders(app, ORDERS.completed);
    await expect(rowsOf(app)).toHaveCount(1);
    // The search has left a single row, so the button needs no order to identify it.
    await app.button('打赏').click();
    await app.expectRoute('RewardCustomer', { orderId: ORDERS.completed });
  });
}

test("a seller's screenshots survive a cancelled deletion, and those of an account can be viewed", async ({
  app,
}) => {
  await app.open({ account: 'seller' });
  await app.navigate('BuyerOrderDetial', { orderId: ORDERS.paid });
  await app.button('上传截图').click();
  // One more than the limit of six. The whole selection is refused: after two more pictures the
  // counter reads 2/6, so none of the seven was kept.
  await uploadScreenshots(app, 7);
  await expect(app.text('最大可选择6张照片')).toBeVisible();
  await uploadScreenshots(app, 2);
  await expect(app.text('2/6')).toBeVisible();
  await inDialog(app, '确认上传').click();
  await expect(app.text('发货截图：')).toBeVisible();

  await app.button('上传截图').click();
  // Deleting changes only the draft in the dialog. Cancelling drops that draft, so the next
  // opening shows 2/6 again, and no file may have been deleted on the server.
  await inDialog(app, '删除第1张图片').click();
  await expect(app.text('1/6')).toBeVisible();
  await inDialog(app, '取消').click();
  await app.button('上传截图').click();
  await expect(app.text('2/6')).toBeVisible();
  expect(await app.calls(uploadApi.deleteFile)).toEqual([]);
  await inDialog(app, '取消').click();

  await app.navigate('GoodsSaleSearchList');
  await searchOrders(app, ORDERS.accountPaid);
  await orderOf(app, ORDERS.accountPaid).button(/合计/).click();
  await app.button('上传截图').click();
  await uploadScreenshots(app, 3);
  // An account order accepts up to 200 pictures, where the order above stopped at six.
  await expect(app.text('3/200')).toBeVisible();
  await inDialog(app, '确认上传').click();
  await expect(app.text('截图上传成功!')).toBeVisible();
  await app.button('查看截图').click();
  await inDialog(app, '查看第3张图片').click();
  await expect(app.role('img', '第3张图片')).toBeInViewport();
  await app.button('关闭').click();
  await inDialog(app, '我知道了').click();
  await expect(app.role('dialog')).toBeHidden();
});

test('a list shrinks while the sizes of its rows are still on their way', async ({ app, page }) => {
  // The tall window shows many rows at once; `nth(8)` is the ninth. So there are many row sizes to
  // wait for when the width changes.
  await page.setViewportSize({ width: 360, height: 2400 });
  await app.open({ account: 'seller' });
  await app.navigate('GoodsSaleListController', { initialIndex: 1 });
  await expect(rowsOf(app).nth(8)).toBeVisible();
  // The filter is opened while the clock still runs, so that only the choice itself remains to be
  // made during the pause.
  await app.button('我出售的商品').click();
  await app.settle();

  // The target is computed from the page's own time, because the installed clock may differ from
  // that of the test runner, and the clock can't be paused at a moment in the past.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 60_000));
  await page.setViewportSize({ width: 390, height: 2400 });
  await app.settle();
  // The list makes its rows wider, and then waits for the paused clock to use their new sizes.
  await page.clock.runFor(1);
  await app.settle();
  await app.role('radio', '客服代发').click();
  await expect(rowsOf(app)).toHaveCount(2);
  // Lets the delayed work run now that the list is down to two rows. Sizes measured for rows that
  // no longer exist must not break it.
  await page.clock.runFor(1000);
  await expect(orderOf(app, ORDERS.awaitingAgent).row).toBeVisible();
});
