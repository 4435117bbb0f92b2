/*
 * Exercises single interface elements in the running app: a code field with its countdown, a
 * password toggle, a notice, a long title, a sliding sheet and an error message. The tests are
 * independent; each opens the app as a demo account and goes straight to the screen that has the
 * element. Where the server's answer matters, it is overridden before the screen that asks for it
 * opens.
 */
import { quickPayApi } from '#/core/api/newpay/quickPay';
import { ordersApi } from '#/core/api/order/orders';
import { expect, test } from '#/e2e/support/fixtures';
import { expectServiceChat } from '#/e2e/support/serviceChat';

test('a code is sent, counted down, cleared and retyped', async ({ app, page }) => {
  // The fake clock has to be in place before the app loads, so that the countdown's timers run on
  // it and can be skipped forward.
  await page.clock.install();
  await app.open({ account: 'buyer' });
  await app.navigate('BindCardIdentityVerify', { verifyWay: 'ByPhone', content: '138****0001' });

  await app.button('发送验证码').click();
  await expect(app.text('发送成功')).toBeVisible();
  await page.clock.fastForward(2000);
  await expect(app.button(/^\d+s后重新获取$/)).toBeDisabled();
  // Together with the 2 seconds above, this passes 62 seconds, enough for the countdown to end
  // without a real wait.
  await page.clock.fastForward(60_000);
  await expect(app.button('发送验证码')).toBeEnabled();

  const field = app.field('手机验证码');
  // Types key by key, as a user would. Of the seven digits the field keeps the first six, so the
  // final 9 is dropped.
  await field.pressSequentially('0000009');
  await expect(field).toHaveValue('000000');
  await app.button('清除').click();
  await expect(field).toBeEmpty();
  await expect(app.button('下一步')).toBeDisabled();

  await field.fill((await app.inbox()).at(-1)?.code ?? '');
  await app.button('下一步').click();
  await app.expectRoute('AddBankCard');
});

test('a password is shown and hidden again, without leaving its field', async ({ app }) => {
  await app.open({ account: 'buyer' });
  await app.navigate('BindCardIdentityVerify', { verifyWay: 'ByPayPwd', content: '' });

  const field = app.field('支付密码');
  await field.fill('258369');
  await app.button('显示密码').click();
  await expect(field).toHaveJSProperty('type', 'text');
  await app.button('隐藏密码').click();
  await expect(field).toHaveJSProperty('type', 'password');
  // Clicking the toggle would normally move the focus to it. The field must keep it, so that
  // typing can go on.
  await expect(field).toBeFocused();
});

test('a frozen seller reads why and until when, and turns to customer service', async ({ app }) => {
  await app.open({ account: 'frozen-seller' });
  await app.tab('我要卖').click();

  const notice = app.role('dialog', '您的账户发布商品功能已被冻结！');
  // The reason and the label of the date are separate pieces of text, which run together without a
  // space when read as one.
  await expect(notice).toContainText(/冻结原因：发布的商品与描述不符解冻时间：\d{4}-\d\d-\d\d/);
  await app.role('link', '联系客服').click();
  await expectServiceChat(app);

  await app.back();
  await app.expectRoute('Tabbar');
  await expect(notice).toBeHidden();
});

test('a long title wraps, and leaves the arrow in its row', async ({ app }) => {
  // Three times 14 characters gives a title of 42, too long for one row of a phone.
  const BankName = '天河农村商业银行股份有限公司'.repeat(3);
  await app.override(quickPayApi.banks, { data: { BankList: [{ BankCode: 'TH', BankName }] } });
  await app.open({ account: 'buyer' });
  await app.navigate('SpeedBindCard', { orderId: 'ZF1', velThirdOrderId: 'WB1' });
  // A ratio of 1 requires the whole arrow to be in view; a title that pushed it partly off the
  // edge would fail.
  await expect(app.button(BankName).locator('svg').last()).toBeInViewport({ ratio: 1 });
});

test.describe('with full motion', () => {
  // Applies to this group alone, so that the sheet really animates here.
  test.use({ reducedMotion: 'no-preference' });

  test('a sheet slides all the way in, and leaves again', async ({ app }) => {
    await app.open({ account: 'buyer' });
    await app.navigate('AddBankCard', { token: 'unchecked' });
    await app.role('radio', '银行卡').click();
    await app.button(/^开户行/).click();
    await expect(app.button(/^招商银行/)).toBeInViewport({ ratio: 1 });
    await app.button('关闭').press('Enter');
    await expect(app.role('dialog')).toBeHidden();
  });
});

test('the message of a failure does not cover the retry button', async ({ app, page }) => {
  await app.open({ account: 'buyer' });
  await app.override(ordersApi.list, { code: 9000001, message: '查询过于频繁' });
  await app.navigate('GoodsBuyListController');

  const message = page.getByRole('alert').filter({ hasText: '查询过于频繁' });
  await expect(message).toBeVisible();
  // Measured once, while the message is visible. A missing box counts as zeros.
  const { y = 0, height = 0 } = (await message.boundingBox()) ?? {};
  // The list loads again once the hub that reports orders has connected, and has no button meanwhile.
  const retry = app.button('重新加载');
  // While the button is missing its position counts as 0, which is not below the message, so
  // polling goes on. For a message at y 100 with height 40, the button must start below 140.
  await expect.poll(async () => (await retry.boundingBox())?.y ?? 0).toBeGreaterThan(y + height);
});
