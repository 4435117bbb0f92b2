/*
 * Sets and changes payment and login passwords, with identity proved by a phone code or a face
 * check first. The helpers in `passwords` handle the proof and the double entry, and the tests
 * then use the new password for real, to pay or to log in. Proof comes before entry, and it can
 * run out between the two. The clock is installed before each test so that waits can be
 * controlled.
 */
import { wait } from '#/e2e/support/clock';
import { expect, test } from '#/e2e/support/fixtures';
import { codeSentTo, logInByPassword } from '#/e2e/support/login';
import { enterTwice, proveByPhone } from '#/e2e/support/passwords';
import { cashierParams, payAtCashier } from '#/e2e/support/payments';
import { takeFaceCheck } from '#/e2e/support/realName';

test.beforeEach(({ app }) => app.page.clock.install());

test('a first pay password of any characters becomes the default way, and pays', async ({ app }) => {
  // Spaces, `&`, `%`, `#`, `+` and a Chinese character would be changed or cut off if the password
  // were sent unencoded in a query or form body. The stored value is compared with this exact
  // string later.
  const password = '5 & 6% = #+密';
  await app.act('set-funds', { account: 'newcomer', purse: 'diamonds', amount: 200 });
  await app.open({ account: 'newcomer' });
  await app.navigate('UserBaseInfo');
  await app.button(/^支付密码/).click();
  await proveByPhone(app, 'newcomer');
  await enterTwice(app, '设置支付密码', password);
  await expect(app.text('您已成功设置支付密码')).toBeVisible();
  await app.button('返回').click();
  await expect(app.button(/^支付密码.*已设置$/)).toBeVisible();

  await app.button('安全验证方式').click();
  await app.role('radio', '支付密码').click();
  await app.button('获取验证码').click();
  // The phone is read from the account, so the test does not repeat the sandbox's data.
  await app.field('验证码').fill(await codeSentTo(app, (await app.account('newcomer')).phone));
  await app.button('确定').click();
  await expect(app.role('radio', '支付密码')).toBeChecked();

  expect((await app.account('newcomer')).payPassword).toBe(password);
  await app.navigate('CashDesk', await cashierParams(app, { account: 'newcomer' }));
  await payAtCashier(app, 'newcomer');
  await app.expectRoute('OrderServiceChatDetail');
});

test('a guarded pay password changes through a face check, and not once that has run out', async ({
  app,
}) => {
  await app.open({ account: 'guarded' });
  await app.navigate('UserBaseInfo');
  await app.button(/^支付密码/).click();
  // Two rounds of the same steps: in the first the proof runs out, in the second it holds.
  for (const isStale of [true, false]) {
    await wait(app, 1500);
    await takeFaceCheck(app, '支付宝人脸认证', '验证通过');
    await app.expectRoute('InputPwdAndVerify', { verifyWay: 'ZhiMa' });
    // The proof expires after the face check has passed and before the password is sent, so the
    // refusal comes from the saving step.
    if (isStale) await app.act('expire-step-proofs', { account: 'guarded' });
    await enterTwice(app, '新支付密码', 'new secret');
    // The successful round ends the loop here, and its outcome is checked below it. The stale one
    // must lead back to the choice of proof, where the next round begins.
    if (!isStale) continue;
    await expect(app.text('身份验证失效！需要重新验证')).toBeVisible();
    await app.expectRoute('ChooseIdentityVerifyWithPwd');
  }
  await expect(app.text('您已成功修改支付密码')).toBeVisible();
  expect((await app.account('guarded')).payPassword).toBe('new secret');
});

test('a new login password ends the session, and opens the next one', async ({ app }) => {
  await app.open({ account: 'seller' });
  await app.navigate('UserBaseInfo');
  await app.button(/^登录密码/).click();
  await proveByPhone(app, 'seller');
  // The last argument is the repeated password, made different here to bring up the mismatch.
  // Without it, both fields get the same one.
  await enterTwice(app, '新登录密码', 'Summer2026', 'Summer2025');
  await expect(app.text('两次密码输入不一致')).toBeVisible();
  await enterTwice(app, '新登录密码', 'Summer2026');
  await expect(app.text('您已成功修改登录密码')).toBeVisible();

  await app.button('重新登录').click();
  await logInByPassword(app, 'chenjianing', 'Summer2026');
  // Logging in again returns to the page that the password change was started from.
  await expect.poll(() => app.routeNames()).toEqual(['Tabbar', 'UserBaseInfo']);
  await expect(app.button(/^登录密码.*已设置$/)).toBeVisible();
});
