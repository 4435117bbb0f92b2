/*
 * Proves a user's identity from the form to the result page, in two separate journeys. The first
 * gets past a wrong name, a wrong number and a failed face check, then sees the profile and the
 * sell tab change. The second begins with a refusal, switches to another kind of document and ends
 * in a wait for review. Both hand the outcome of the face check to a shared helper, so one form
 * can be driven to failure and then to success.
 */
import { expect, test } from '#/e2e/support/fixtures';
import { choosePictures } from '#/e2e/support/pictures';
import { enterIdentity, goBackTo, takeFaceCheck } from '#/e2e/support/realName';

test('an unverified user proves their name at the second face check, and may sell', async ({ app }) => {
  // Installed before the app opens, so that the timers it starts can be moved on by the test
  // instead of waited for.
  await app.page.clock.install();
  await app.open({ account: 'unverified' });
  await app.tab('我要卖').click();
  await app.button(/^支付宝人脸认证/).click();
  await enterIdentity(app, 'He Yuchen', '12345');
  await app.button('下一步').click();
  await expect(app.text('姓名格式不正确')).toBeVisible();
  await app.field('您的真实姓名').fill('何雨辰');
  await app.page.clock.fastForward(1500);
  await app.button('下一步').click();
  await expect(app.text('证件号码格式不正确')).toBeVisible();

  // Replaces just the number; the name corrected above must survive the refusal.
  await app.field('证件号码').fill('110105199512120012');
  await app.page.clock.fastForward(1500);
  await takeFaceCheck(app, '下一步', '验证失败');
  await expect(app.text('正在查询结果...')).toBeVisible();
  // Runs each timer that falls due within the ten seconds, repeats included. A plain jump would
  // fire a repeating timer once at most.
  await app.page.clock.runFor(10_000);
  await expect(app.text('实名认证失败')).toBeVisible();

  // No field is filled in again, so the form must have kept the identity after the failure.
  await takeFaceCheck(app, '下一步', '验证通过');
  await expect(app.text('您已完成实名认证')).toBeVisible();
  await goBackTo(app, 1);
  await app.navigate('UserBaseInfo');
  await expect(app.button('实名认证 已实名')).toBeVisible();
  await app.back();
  // The same tab led to the identity check at the start; now it must open the sell page.
  await app.tab('我要卖').click();
  await app.expectRoute('Sell');
});

test('a refused user reads why, starts again with a travel permit and waits for the review', async ({
  app,
}) => {
  await app.open({ account: 'failed' });
  await app.navigate('RealNameCompleted');
  await expect(app.text(/^失败原因：姓名与身份证号码不一致/)).toBeVisible();
  await app.button('下一步').click();
  await app.button(/^支付宝人脸认证/).click();
  // Any choice would empty the form, so there must be a way out by keyboard too.
  await app.button(/^证件类型/).click();
  await app.back();
  await expect(app.role('dialog')).toHaveCount(0);
  // Going back closed the list without a choice, so it has to be opened again.
  await app.button(/^证件类型/).click();
  await app.role('radio', '港澳居民来往大陆通行证').click();

  await enterIdentity(app, '高天翊', 'H12345678');
  await app.button(/^出生日期/).click();
  await app.role('radio', '1997年').click();
  await app.role('radio', '2月').click();
  await app.role('radio', '28日').click();
  await app.button('完成').click();
  // Month and day are shown without a leading zero: 1997, 2 and 28 give 1997-2-28.
  await expect(app.button('出生日期 1997-2-28')).toBeVisible();
  await app.role('radio', '男').click();
  // Name, number, birth date and sex are given by now, so the photo is what still holds the button
  // back.
  await expect(app.button('下一步')).toBeDisabled();
  const photo = app.button('上传证件照');
  // A browser without a window cancels a file chooser that the test doesn't wait for.
  await photo.press('Enter');
  await app.settle();
  await expect(photo).toBeFocused();
  await choosePictures(app, () => photo.click());
  // A data address: with any other, the photo would stay in the browser's cache.
  await expect(app.button('查看证件照').locator('img')).toHaveAttribute('src', /^data:/);

  await takeFaceCheck(app, '下一步', '验证通过');
  // A passed face check ends in a review here, while the first journey was verified at once.
  await expect(app.text('等待审核')).toBeVisible();
  await expect(app.text('证件类型：港澳居民来往大陆通行证')).toBeVisible();
});
