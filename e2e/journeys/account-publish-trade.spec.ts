/*
 * Exercises the last step of publishing, where the seller picks a service period, agrees to the
 * terms and answers a question before anything is listed. One test ends at a wrong answer with no
 * publishing request, the other recovers from a failed pay order and must still list the account
 * just once.
 */
import { publishingApi } from '#/core/api/goods/publishing';
import { payOrderApi } from '#/core/api/newpay/payOrder';
import { laterStepsOf, NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { complaintOn, press } from '#/e2e/support/ordering';
import { payAtCashier } from '#/e2e/support/payments';
import { answerQuestion } from '#/e2e/support/publishing';

async function openLastStep(app: App, account: string) {
  await app.page.clock.install();
  await app.open({ account });
  await app.navigate('PublishAccountThirdPage', laterStepsOf(NEW_ACCOUNT.plain).third);
  await expect(app.text('交易安全险')).toBeVisible();
}

test('the last step tells what is still missing, and publishes nothing meanwhile', async ({ app }) => {
  await openLastStep(app, 'seller');
  const expectComplaint = complaintOn(app, '确认发布');

  // Moves the service choice out of the way, so that the check below proves the complaint scrolled
  // back to it.
  await app.button('方便交易时间').scrollIntoViewIfNeeded();
  await expectComplaint('请选择交易包赔服务');
  await expect(app.role('checkbox', /^30天服务期/)).toBeInViewport();
  await app.role('checkbox', /^30天服务期/).click();
  await app.role('switch', '指定买家购买').click();
  await expectComplaint('请输入购买密码，4-10位字符');
  // Four characters, the shortest password the complaint allows.
  await app.field('设置购买密码').fill('6688');
  await expectComplaint('请勾选同意用户服务协议');
  // Agreeing inside the document must count as much as ticking the checkbox, which the other test
  // uses.
  await app.role('link', '《用户服务协议》').click();
  await app.button('同意').click();
  await press(app, '确认发布');
  await answerQuestion(app, '按对方的要求转账');
  await expect(app.text('回答错误')).toBeVisible();
  expect(await app.calls(publishingApi.add)).toHaveLength(0);
});

test('a deposit can be paid although its pay order failed at first, and lists the account once', async ({
  app,
}) => {
  // `merchant` pays by password, `seller` by code.
  await openLastStep(app, 'merchant');
  // Only the first pay order fails, so the second press of the button can reach the cashier.
  await app.override(payOrderApi.create, { code: 1, message: '系统繁忙', times: 1 });
  await app.role('checkbox', /^30天服务期/).click();
  await app.role('switch', '押金赔付').click();
  await app.role('checkbox', '同意用户服务协议').click();
  await press(app, '支付押金');
  await answerQuestion(app);
  await expect(app.text('系统繁忙')).toBeVisible();

  // No question is answered this time: the press leads straight to payment.
  await press(app, '支付押金');
  await payAtCashier(app);
  await app.expectRoute('GoodsDetail');
  // The finished step must also be gone from the route history, not just covered by the goods
  // page.
  expect(await app.routeNames()).not.toContain('PublishAccountThirdPage');
  expect(await app.calls(publishingApi.add)).toHaveLength(1);
});
