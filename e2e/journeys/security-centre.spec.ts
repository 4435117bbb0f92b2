/*
 * Changes a user's profile, settings and message subscriptions, and checks that the pages showing
 * them keep up. The tests read a row's accessible name, because it carries both the label and the
 * current value. Where a change needs a code or a payment, the helpers for codes and the cashier
 * complete it, and the test then looks at the row, the account or the route stack.
 */
import { wait } from '#/e2e/support/clock';
import { expect, test } from '#/e2e/support/fixtures';
import { codeSentTo, solveCaptcha } from '#/e2e/support/login';
import { payAtCashier } from '#/e2e/support/payments';

test('a user changes the whole profile, and Mine and the security centre follow', async ({ app }) => {
  await app.page.clock.install();
  await app.open({ account: 'newcomer' });
  await app.tab('我的').click();
  await app.button('个人资料').first().click();

  await app.button('头像').click();
  await app.button('头像2').click();
  // The picker must have closed before the next row is pressed, as an open dialog would cover it.
  await expect(app.role('dialog')).toHaveCount(0);
  await app.button(/^用户名/).click();
  await app.field('请输入用户名').fill('yinuo_2026');
  await app.button('提交').click();
  await expect(app.button(/^用户名.*yinuo_2026$/)).toBeVisible();
  await app.button(/^昵称/).click();
  await app.field('请输入昵称').fill('一诺千金');
  await app.button('提交').click();
  await expect(app.button(/^昵称.*一诺千金$/)).toBeVisible();

  await app.button(/^常用联系手机/).click();
  await app.field('手机号码').fill('13911112222');
  await app.button('提交').click();
  await app.button('发送验证码').click();
  await solveCaptcha(app);
  await expect(app.role('dialog')).toHaveCount(0);
  // The code is looked up by the new number, which shows that it was sent there and not to an old
  // one.
  await app.field('手机验证码').fill(await codeSentTo(app, '13911112222'));
  await wait(app, 1500);
  await app.button('提交').click();
  await expect(app.button(/^常用联系手机.*13911112222$/)).toBeVisible();
  // Reads the stored account as well, since a row could show the new name without its having been
  // saved. The avatar must be stored as an https address.
  expect(await app.account('newcomer')).toMatchObject({
    userName: 'yinuo_2026',
    avatar: expect.stringMatching(/^https:/),
  });

  await app.button('返回').click();
  // The new nickname must show on the page beneath, which was already open before the change.
  await expect(app.button('一诺千金')).toBeVisible();
  await app.button('设置').click();
  await expect(app.button('个人资料 一诺千金')).toBeVisible();
});

test('the centre saves the voice switch, opens an agreement and clears the cache', async ({ app }) => {
  await app.open({ account: 'buyer' });
  await app.navigate('UserBaseInfo');
  const voice = app.role('switch', '语音通知');
  await expect(voice).not.toBeChecked();
  await voice.click();
  await expect(voice).toBeChecked();
  // Switched back as well, so that both directions are tested and the setting ends as it began.
  await voice.click();
  await expect(voice).not.toBeChecked();

  await app.button('清除缓存').click();
  await app.button('确定').click();
  await expect(app.button(/^清除缓存.*0 kB$/)).toBeVisible();
  await app.button('隐私政策').click();
  await app.expectRoute('webView');
  await app.button('返回').click();
  await app.expectRoute('UserBaseInfo');
});

test('a notice by e-mail is free, and one by text message comes once its month is paid', async ({ app }) => {
  await app.page.clock.install();
  await app.open({ account: 'buyer' });
  await app.navigate('UserBaseInfo');
  await app.button('消息订阅管理').click();
  // Matches the start of the row's name alone. The same locator therefore keeps finding the row
  // while the list of ways at its end grows.
  const notice = app.button(/^买家付款提醒/);
  await notice.click();
  await app.role('switch', '邮箱订阅').click();
  // The `$` matters: the name must end after e-mail and site message, so a text message
  // subscription would fail here.
  await expect(notice).toHaveAccessibleName(/邮箱，站内信$/);

  await wait(app, 1500);
  await notice.click();
  await app.role('switch', '短信订阅').click();
  await payAtCashier(app);
  await expect(notice).toHaveAccessibleName(/邮箱，站内信，短信$/);
  // After paying, the user is back on the subscriptions page and the cashier has left the stack.
  expect(await app.routeNames()).toEqual(['Tabbar', 'UserBaseInfo', 'MessageSubscribe']);
  await notice.click();
  await expect(app.text(/到期$/)).toBeVisible();
});

test('without a phone no text message can be ordered', async ({ app }) => {
  await app.open({ account: 'email-only' });
  await app.navigate('MessageSubscribe');
  await app.button(/^买家付款提醒/).click();
  await app.role('switch', '短信订阅').click();
  await expect(app.text('您还没有绑定手机')).toBeVisible();
  // The refusal must also leave the switch off, or the page would claim a subscription that does
  // not exist.
  await expect(app.role('switch', '短信订阅')).not.toBeChecked();
});
