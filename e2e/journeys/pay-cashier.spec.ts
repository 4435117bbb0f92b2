/*
 * Pays at the cashier with diamonds, with a combination of diamonds and Huabei, by WeChat code and
 * by bank card, and checks where the user lands afterwards. Most tests stage a payment, open the
 * cashier for it and keep the order id to compare with the final route; the WeChat test comes from
 * the wallet instead. Request counts show that nothing is paid or created twice. Balances, bound
 * cards and coupons carry over within a test, so its steps depend on their order.
 */
import { cashierApi } from '#/core/api/newpay/cashier';
import { payOrderApi } from '#/core/api/newpay/payOrder';
import { payResultApi } from '#/core/api/newpay/payResult';
import { OrderDealType } from '#/core/api/order/codes';
import type { App } from '#/e2e/support/app';
import { wait } from '#/e2e/support/clock';
import { expect, test } from '#/e2e/support/fixtures';
import { stagePayment } from '#/e2e/support/payments';

/**
 * Two ids are in play: the cashier's route takes the id of the payment, though its parameter is
 * called `orderId`, while the pages after it use the id of the order. The latter is returned.
 */
async function openCashier(app: App, account: string, dealType = OrderDealType.SellerDirectWithProof) {
  const { payOrderId, orderId } = await stagePayment(app, { account, dealType });
  await app.navigate('CashDesk', { orderId: payOrderId });
  return orderId;
}

test.beforeEach(({ app }) => app.page.clock.install());

test('diamonds pay an order once, after a wrong password, and lead into its chat', async ({ app }) => {
  await app.open({ account: 'buyer' });
  const orderId = await openCashier(app, 'buyer');
  await app.button('立即支付').click();
  await expect(app.field('支付密码')).toBeFocused();
  await app.field('支付密码').fill('000000');
  await app.button('确定').click();
  await expect(app.text('支付密码错误')).toBeVisible();

  await app.field('支付密码').fill((await app.account('buyer')).payPassword);
  await wait(app, 1000);
  // Keeps the submission open long enough for the second click of the double click to arrive.
  await app.override(cashierApi.submit, { delayMs: 300 });
  await app.button('确定').dblclick();

  await app.expectRoute('OrderServiceChatDetail', { orderId, title: '与卖家聊天中' });
  // One submission had the wrong password and one came from the double click; a third would mean
  // that both clicks got through.
  expect(await app.calls(cashierApi.submit)).toHaveLength(2);
  // Only the result page makes this request.
  expect(await app.calls(payResultApi.userState)).toHaveLength(1);
  // This second payment is never made; the cashier is opened just to read the balance. The account
  // starts with 2000.00, as the WeChat test shows, so 1900.00 means that 100.00 was taken once.
  await openCashier(app, 'buyer');
  await expect(app.text('(余额1900.00元)')).toBeVisible();
  await app.navigate('DiamondRecord');
  await expect(app.text('剩余 1900.00')).toBeVisible();
});

test.describe('too few diamonds, combined with Huabei', () => {
  // Brings a combined payment to the point where the provider's page is open, nothing has been
  // paid there and the app shows its reminder. The caller decides the outcome through `choose`,
  // which also closes the provider's page and so works once.
  async function comeBackUnpaid(app: App) {
    await app.open({ account: 'seller' });
    const orderId = await openCashier(app, 'seller', OrderDealType.TopUp);
    await app.button('立即支付').click();
    await app.role('radio', '花呗支付').click();
    await wait(app, 3000);
    await app.button('组合共支付¥ 100.56').click();
    // Of 100.56 in total, the diamonds cover 30.00, which leaves 70.56 for Huabei. The provider's
    // page must ask for that remainder and not for the total.
    await expect(app.text('剩余 ¥ 70.56 由其他方式支付')).toBeVisible();
    await app.button('获取验证码').click();
    await expect(app.text('发送成功')).toBeVisible();
    await expect(app.field('验证码')).toBeFocused();
    // Takes the newest message. Without one, the field stays empty and the payment can't go on.
    await app.field('验证码').fill((await app.inbox()).at(-1)?.code ?? '');

    // Starts listening before the click, since the page could open before a later listener is
    // ready. The promise is awaited only after the click that fulfils it.
    const opened = app.page.context().waitForEvent('page');
    await app.button('确定').click();
    const huabei = await opened;
    await expect(huabei.getByText('¥70.56')).toBeVisible();
    // Imitates a user who went to the provider and came back, which is when the app asks about the
    // payment.
    await app.setAppState('background');
    await app.setAppState('active');
    await expect(app.text('请尽快完成支付')).toBeVisible();

    async function choose(button: string, answer: string) {
      await huabei.getByRole('button', { name: button }).click();
      await expect(huabei.getByRole('heading', { name: answer })).toBeVisible();
      await huabei.close();
    }
    return { orderId, choose };
  }

  test('the reminder returns until the provider has the money', async ({ app }) => {
    const { orderId, choose } = await comeBackUnpaid(app);
    // Claiming to have paid doesn't help while the provider has no money. Settling first lets the
    // check see the reminder after the claim has been answered.
    await app.button('已完成支付').click();
    await app.settle();
    await expect(app.text('请尽快完成支付')).toBeVisible();

    // The provider has the money but its notice never arrives, so the app can move on only if the
    // payment's state is asked for.
    await choose('付款，但通知丢失', '支付成功');
    await app.button('已完成支付').click();
    await app.expectRoute('BuyerOrderDetial', { orderId });
  });

  test('a cancelled order fails the payment', async ({ app }) => {
    const { orderId, choose } = await comeBackUnpaid(app);
    await choose('让订单超时取消', '订单已取消');
    await app.button('已完成支付').click();
    await expect(app.text('支付失败')).toBeVisible();
    await app.button('订单详情').click();
    await app.expectRoute('BuyerOrderDetial', { orderId, title: '订单详情' });
  });
});

test('an order is not paid again from its list before the platform knows of its payment', async ({ app }) => {
  await app.open({ account: 'buyer' });
  const orderId = await openCashier(app, 'buyer');
  await app.role('radio', '花呗支付').click();
  const opened = app.page.context().waitForEvent('page');
  await app.button('立即支付').click();
  const huabei = await opened;
  await huabei.getByRole('button', { name: '付款，但通知丢失' }).click();
  await expect(huabei.getByRole('heading', { name: '支付成功' })).toBeVisible();
  await huabei.close();
  // Leaves the cashier without confirming anything, so the list still offers to pay the order.
  await app.back();

  await app.navigate('GoodsBuyListController');
  await app.page.getByTestId(`order-${orderId}`).getByRole('button', { name: '立即支付' }).click();
  await app.expectRoute('OrderServiceChatDetail', { orderId });
  // The staged payment isn't among these calls. Zero therefore means that the press in the list
  // found the existing payment and created no second one.
  expect(await app.calls(payOrderApi.create)).toHaveLength(0);
  await app.back();
  await expect(app.page.getByTestId(`order-${orderId}`)).toContainText('支付成功');
});

test('WeChat buys diamonds, and the result page counts down to the wallet', async ({ app }) => {
  await app.open({ account: 'buyer' });
  await app.navigate('MyWallet');
  await expect(app.button('剩余钻石 2000.00')).toBeVisible();
  await app.button('钻石兑换').click();
  await app.role('radio', '50钻石').click();
  await app.button('立即兑换').click();
  await app.button('更多支付方式').click();
  await app.role('radio', '微信支付').click();
  await app.button('立即支付').click();
  await expect(app.role('img', '微信支付二维码')).toBeVisible();

  await app.act('pay-outside');
  // Accepts 1 to 4, because the countdown may have moved on before the text is read.
  await expect(app.text(/^[1-4]秒后自动跳转到支付结果页面$/)).toBeVisible();
  await wait(app, 4000);
  await app.expectRoute('MyWallet', { title: '我的钱包' });
  // The 50 diamonds bought are added to the 2000.00 seen at the start.
  await expect(app.button('剩余钻石 2050.00')).toBeVisible();
});

test('a new card is declined, another pays late, and then pays the next order with the coupon', async ({
  app,
}) => {
  await app.open({ account: 'seller' });
  const orderId = await openCashier(app, 'seller');
  await app.role('radio', '银行卡快捷支付').click();
  await app.button('立即支付').click();

  await app.button('工商银行').click();
  await app.button('《服务协议》').click();
  await expect(app.button('工商银行信用卡快捷支付协议')).toBeHidden();
  await app.button('工商银行储蓄卡快捷支付协议').click();
  await expect(app.frame().getByText('解除绑定')).toBeVisible();
  // Returns from the agreement to the list of agreements; the step back after it closes that list.
  await app.button('返回').click();
  await expect(app.text('协议列表')).toBeVisible();
  await app.back();
  await app.button('同意协议并下一步').click();
  await app.frame().getByRole('button', { name: '绑定一张余额不足的卡' }).click();
  await expect(app.text('银行卡可用余额不足')).toBeVisible();

  await app.button('换绑其他卡').click();
  await app.button('展开全部银行').click();
  await app.button('光大银行').click();
  await app.button('同意协议并下一步').click();
  await app.frame().getByRole('button', { name: '绑定一张稍后扣款成功的卡' }).click();
  // The card pays with a delay, so the app must keep waiting here and go to the chat by itself
  // once the money has arrived.
  await expect(app.text('支付中...')).toBeVisible();
  await app.expectRoute('OrderServiceChatDetail', { orderId });
  await expect(app.text('支付中...')).toBeHidden();
  await app.back();
  await app.expectRoute('Tabbar');

  // Relies on the card bound during the first payment, which can now be chosen without binding it
  // again.
  const nextOrderId = await openCashier(app, 'seller');
  await app.button('换卡').click();
  await app.button(/^光大银行 储蓄卡/).click();
  await app.role('radio', /^光大银行 储蓄卡/).click();
  // Orders of this kind cost 100.00, as the diamond payment shows, so the coupon takes off 5.00.
  await expect(app.text('¥ 95.00')).toBeVisible();
  // Changed before the payment is submitted, so that this one is confirmed with the payment
  // password.
  await app.act('set-verify-way', { account: 'seller', way: 2 });
  await app.button('立即支付').click();
  await app.field('支付密码').fill((await app.account('seller')).payPassword);
  await app.button('确定').click();
  await app.expectRoute('OrderServiceChatDetail', { orderId: nextOrderId });

  await app.navigate('BankCardManage');
  await app.tab('快捷支付银行卡').click();
  await app.button(/^光大银行/).click();
  await app.button('设为默认').click();
  // The label contains 默认 only after the card has become the default, so finding the button also
  // checks the step before.
  await app.button(/^光大银行.*默认/).click();
  await app.button('删除').click();
  await app.button('确定').click();
  await expect(app.text('光大银行')).toBeHidden();
});
