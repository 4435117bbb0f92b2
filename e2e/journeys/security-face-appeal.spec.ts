/*
 * Replaces a lost phone without a login, with a face check as proof, and then logs in with the new
 * number. The check fails once and passes once, and the form must survive the failure.
 */
import { expect, test } from '#/e2e/support/fixtures';
import { codeSentTo, logInByPassword, solveCaptcha } from '#/e2e/support/login';
import { decideFaceCheck } from '#/e2e/support/realName';

const NEW_PHONE = '13911112222';

test('a visitor replaces a lost phone by showing their face, and logs in with the new one', async ({
  app,
}) => {
  await app.page.clock.install();
  await app.open();
  await app.button('客服中心').click();
  await app.button('手机换绑申诉').click();
  await app.field('Velmora用户名').fill('linxiaoyu');
  await app.field('实名姓名').fill('林晓宇');
  await app.field('身份证号码').fill('110105199506120039');
  await app.field('手机换绑原因').fill('原号码已经停用');

  // Kept as a function because it runs twice. `decideFaceCheck` receives it together with the
  // outcome to choose.
  const appeal = async () => {
    await app.button('支付宝人脸验证').click();
    await solveCaptcha(app);
  };
  await decideFaceCheck(app, appeal, '验证失败');
  await expect(app.text('人脸验证未通过')).toBeVisible();
  await app.expectRoute('PhoneAppealNew');
  await decideFaceCheck(app, appeal, '验证通过');

  // A phone number as an address book writes it.
  await app.field('新手机号码').fill('139-1111-2222');
  await app.button('获取验证码').click();
  await solveCaptcha(app);
  await app.field('手机验证码').fill(await codeSentTo(app, NEW_PHONE));
  await app.button('提交').click();
  // The number is shown with its middle four digits masked, so 13911112222 becomes 139****2222.
  await expect(app.text('您绑定的手机号码是：139****2222')).toBeVisible();
  await app.back();
  await app.expectRoute('CallCenter');

  await app.navigate('Login');
  await logInByPassword(app, NEW_PHONE);
  // Login was opened from the call centre, so that is where it returns to.
  await app.expectRoute('CallCenter');
});
