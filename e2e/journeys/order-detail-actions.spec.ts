/*
 * Follows orders after their creation, through the actions that their detail offers to buyer and
 * seller: commenting, tipping, refunds, transfer, delivery, certificates, after-sale cases and
 * form corrections. Most tests open the detail by route, act on it, and then check both the next
 * screen and the recorded calls. Double clicks stand for impatient users and must lead to a single
 * request. Where a step belongs to the other party or to the passing of time, the sandbox is told
 * to do it or the account is switched.
 */
import { serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { payOrderApi } from '#/core/api/newpay/payOrder';
import { evaluationsApi } from '#/core/api/order/evaluations';
import { gameAccountApi } from '#/core/api/order/gameAccount';
import { VerifyWay } from '#/core/api/securityverify/configuration';
import { uploadApi } from '#/core/api/upload/upload';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { expectCashier } from '#/e2e/support/ordering';
import { enterPayPassword, searchOrders } from '#/e2e/support/orders';
import { payAtCashier } from '#/e2e/support/payments';
import { choosePictures, savePicture } from '#/e2e/support/pictures';
import { ORDERS } from '#/sandbox/world/orders/seeds';

async function openDetail(app: App, orderId: string, account = 'buyer') {
  await app.open({ account });
  await app.navigate('BuyerOrderDetial', { orderId });
}

/**
 * The button's label is a parameter because the screens word it differently. The countdown shows
 * that the request has gone through, so the newest message in the inbox is read after that. With
 * an empty inbox the field is filled with nothing, and the following step fails.
 */
async function enterSentCode(app: App, sendButton: string) {
  await app.button(sendButton).click();
  await expect(app.button(/^\d+s后重新获取$/)).toBeDisabled();
  await app.field('手机验证码').fill((await app.inbox()).at(-1)?.code ?? '');
}

// Installed before the app opens, so that the page's timers, such as the countdown for a new code,
// run on the test's clock.
test.beforeEach(({ app }) => app.page.clock.install());

test('a buyer comments on a finished order, once, and tips its agent', async ({ app }) => {
  await openDetail(app, ORDERS.completed);
  await app.button('评价').click();
  await app.role('radio', '4星').last().click();
  await app.field('对卖家的评价').fill('发货很快');
  // The second click must not send the comment again; the recorded calls are counted below.
  await app.button('提交评价').dblclick();
  await expect(app.role('heading', '评价详情')).toBeVisible();
  await expect(app.role('img', '4星')).toBeVisible();
  await expect(app.field('对卖家的评价')).toHaveValue('发货很快');
  // The finished comment is shown in the same fields, but can no longer be edited, not even where
  // nothing was written.
  await expect(app.field('未填写').first()).not.toBeEditable();
  expect(await app.calls(evaluationsApi.submit)).toHaveLength(1);

  await app.back();
  await expect(app.button('已评')).toBeVisible();
  await app.button('打赏').click();
  await app.button(/热情之火/).click();
  await app.button('赠送').click();
  await expect(app.text('可用积分：1180')).toBeVisible();
  await expect(app.text(/给客服小薇赠送 热情之火$/)).toBeInViewport();
});

test('a cancelled order lists its refund, and its card leads back to the detail', async ({ app }) => {
  await openDetail(app, ORDERS.refunded);
  await app.button('查看退款').click();
  await expect(app.text('退款成功')).toBeVisible();
  await expect(app.text('卖家暂时无法发货')).toBeVisible();
  await app.button(/共1件/).click();
  await app.expectRoute('BuyerOrderDetial');
  // Two routes mean that the card has gone back to the detail already open, and has not put a
  // second one on top of the refund.
  expect(await app.routes()).toHaveLength(2);
});

test('the buyer of an account adds and pays its transfer, then extracts and copies it', async ({
  app,
  context,
}) => {
  const orderId = ORDERS.accountConfirmed;
  // The browser needs this permission before the test can read the copied text back.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openDetail(app, orderId);
  await app.button('追加过户').click();
  await app.field('换绑手机号').fill('13800001234');
  // The delay keeps the first request pending while the second click arrives. One payment in the
  // recorded calls then shows that the click had no effect.
  await app.override(gameAccountApi.transfer, { delayMs: 300 });
  await app.button('提交过户').dblclick();
  await expectCashier(app, '8.23');
  await payAtCashier(app);
  await app.expectRoute('OrderServiceChatDetail', { orderId });
  expect(await app.calls(payOrderApi.create)).toHaveLength(1);

  await app.navigate('BuyerOrderDetial', { orderId });
  await expect(app.text('13800001234')).toBeVisible();
  await app.button('提取账号').click();
  await app.expectRoute('ExtractAccount');
  await app.settle();
  await app.field('支付密码').fill('000000');
  await app.button('提取账号').click();
  await expect(app.text('支付密码错误')).toBeVisible();
  await enterPayPassword(app, '提取账号');
  await app.button('一键复制').click();
  await expect(app.text('账号信息已复制！')).toBeVisible();
  // The s flag lets the dots run across line breaks, so the pattern covers the main account, the
  // additional ones numbered from 1 to 5, and the two line breaks at the end.
  expect(await app.page.evaluate(() => navigator.clipboard.readText())).toMatch(
    /^游戏账号:xinghe0612\n游戏密码:Xh#2025qiu\n.*追加账号:1 xinghe_cangku\n.*5 xinghe_baitan\n\n$/s,
  );
});

test('a first charge is delivered, extracted by code, and certified', async ({ app, page }) => {
  const orderId = ORDERS.firstChargePaid;
  // Has the buyer verify by phone, so that extracting the account below asks for a sent code,
  // where the test above enters the payment password.
  await app.act('set-verify-way', { account: 'buyer', way: VerifyWay.Phone });
  await openDetail(app, orderId, 'seller');
  await app.button('我要发货').click();
  await app.field('游戏账号').fill('chenxi2026');
  await app.field('游戏密码').fill('Cx&88#win');
  await app.role('checkbox').click();
  await app.button('发货完成').click();
  await app.expectRoute('BuyerOrderDetial');
  await expect(app.button('我要发货')).toBeHidden();

  // Completes the order in the sandbox without the buyer's steps. The seller then leaves the
  // detail before the accounts are switched.
  await app.act('complete-order', { order: orderId });
  await app.back();
  await app.expectRoute('Tabbar');
  await app.signIn('buyer');
  await app.navigate('BuyerOrderDetial', { orderId });
  await app.button('更多操作').click();
  await expect(app.role('dialog', '更多操作').getByRole('button', { name: '打赏' })).toBeVisible();
  // Closes the dialog, so that the buttons of the detail can be pressed again.
  await app.back();
  await app.button('提取账号').click();
  await enterSentCode(app, '获取验证码');
  await app.button('提取账号').click();
  // The seller's password must arrive unchanged, with its & and #.
  await expect(app.text('Cx&88#win')).toBeVisible();

  await app.back();
  await app.button('交易证明').click();
  await enterSentCode(app, '发送验证码');
  await app.button('下一步').click();
  await expect(app.text('恭喜您，交易证明申请成功！')).toBeVisible();
  await app.back();
  // The same button now leads to the finished certificate, no longer to the application with its
  // code.
  await app.button('交易证明').click();
  await app.button('下载交易证明').click();
  await expect(app.inFront(page.locator('img[src^="blob:"]'))).toBeVisible();

  await savePicture(app);
});

test('an after-sale case gets past a bad phone and a failed picture, into its chat', async ({ app }) => {
  await openDetail(app, ORDERS.commented);
  await app.button('申请售后').click();
  await app.field('标题').fill('装备与描述不符');
  await app.field('描述').fill('强化等级少了两级。');
  // Fails one upload and lets the other through. Of the two chosen pictures one stays, which is
  // why the case below is sent with a single image.
  await app.override(uploadApi.uploadFile, { code: 1, message: '图片上传失败', times: 1 });
  await choosePictures(app, () => app.button('上传截图').click(), 2);
  await expect(app.text('图片上传失败')).toBeVisible();
  await expect(app.button(/^查看第\d张截图$/)).toHaveCount(1);

  // Has the right length of eleven digits but begins with 2, and is refused. With 1 in front, the
  // number is accepted.
  await app.field('联系电话').fill('23800001234');
  await app.button('提交').click();
  await expect(app.text('您的联系电话有误')).toBeVisible();
  await app.field('联系电话').fill('13800001234');
  await app.button('提交').dblclick();
  await app.expectRoute('AfterOrderChatDetail', { orderId: ORDERS.commented, orderState: '等待处理' });
  // Both arrays must match in length: one case in spite of the double click, and one picture in
  // it.
  expect(await app.calls(serviceInfoApi.create)).toMatchObject([
    { body: { ImageList: [expect.any(String)] } },
  ]);
  await app.back();
  await expect(app.button('查看售后')).toBeVisible();
});

test("a seller corrects an account's form, after one refused account text", async ({ app }) => {
  await app.open({ account: 'seller' });
  await app.navigate('GoodsSaleSearchList');
  await searchOrders(app, ORDERS.accountPaid);
  await app.button('修改表单').click();
  // This text is refused, while xinghe_b passes.
  await app.field('备用账号').fill('备用 01');
  await app.button('确认修改').click();
  await expect(app.text('账号文本未正确填写')).toBeVisible();
  await app.field('备用账号').fill('xinghe_b');
  await app.button('确认修改').click();
  await expect(app.text('表单修改成功')).toBeVisible();

  await app.expectRoute('GoodsSaleSearchList');
  // Opened again to see that the correction was stored and that the account's other values are
  // still there.
  await app.button('修改表单').click();
  await expect(app.field('备用账号')).toHaveValue('xinghe_b');
  await expect(app.text('xinghe0612')).toBeVisible();
});
