/*
 * Changes the phone and the e-mail bound to an account, beginning at the row of the account centre
 * that shows the present one. Each test opens an account in a different state, which decides the
 * proof asked for: a code to the old phone, a face check, or a code by phone or e-mail. The new
 * address is then bound, and the centre or the success page must show it masked. Where image codes
 * are switched on, the test hands the step that solves them to the binding helper.
 */
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { logInByPassword, readImageCode } from '#/e2e/support/login';
import { bindAddress, bindFirstPhone, enterBoundCode, nextStep } from '#/e2e/support/verification';

const NEW_PHONE = '13912345678';

/**
 * Reads the right code first, then tries a wrong one to see the error mark and the blocked button.
 * The code read at the start is used afterwards, so a wrong try must not bring a new picture.
 */
async function passImageCode(app: App) {
  const code = await readImageCode(app);
  await app.field('图形验证码').fill('0000');
  await expect(app.role('img', '验证码错误')).toBeVisible();
  await expect(app.button('确定')).toBeDisabled();
  await app.field('图形验证码').fill(code);
  await app.button('确定').click();
}

async function openCentre(app: App, account: string) {
  await app.open({ account });
  await app.navigate('UserBaseInfo');
}

test.beforeEach(({ app }) => app.page.clock.install());

test('a phone is changed by a code to the old one, and then logs in', async ({ app }) => {
  // Set before the account opens, so that the binding steps below meet an image code. The other
  // tests bind without such a callback.
  await app.act('set-captchas', { kind: 'image code' });
  await openCentre(app, 'buyer');
  await app.button('手机绑定 138****0001').click();
  await app.button('验证原手机 138****0001').click();
  await enterBoundCode(app, '手机验证码', '13800000001');
  await nextStep(app);

  // This number belongs to another account. The refusal must leave the form usable, because the
  // next call enters a free number in the same place and solves an image code again.
  await bindAddress(app, '新手机号码', '13800000002', passImageCode);
  await expect(app.text('该手机已绑定其他velmora账号！')).toBeVisible();
  await bindAddress(app, '新手机号码', NEW_PHONE, passImageCode);
  // The mask keeps the first three and the last four digits: 13912345678 becomes 139****5678.
  await expect(app.text('您绑定的手机号码是：139****5678')).toBeVisible();
  await app.button('返回').click();
  await expect(app.button('手机绑定 139****5678')).toBeVisible();

  // Logging in afresh with the new number shows that the account itself has changed, not just the
  // page.
  await app.button('退出登录').click();
  await app.button('确定').click();
  await app.button('请登录').click();
  await logInByPassword(app, NEW_PHONE);
  await expect(app.text('星河旅人')).toBeVisible();
});

test('a phone is changed through the face check where one is due', async ({ app }) => {
  await openCentre(app, 'guarded');
  await app.button('手机绑定 138****0106').click();
  // The wait starts before the tap and is awaited after it; begun later, it could miss the popup.
  const opened = app.page.waitForEvent('popup');
  await app.button('支付宝人脸认证').click();
  await expect(app.text('验证原手机')).toBeHidden();
  await (await opened).getByRole('button', { name: '验证通过' }).click();
  await app.expectRoute('InputNewPhoneAndVerify', { verifyWay: 'ZhiMa' });
  await bindAddress(app, '新手机号码', NEW_PHONE);
  await app.expectRoute('BindingSuccess');
  await app.back();
  await expect(app.button('手机绑定 139****5678')).toBeVisible();
});

test('a first phone that the centre has asked for leads back there', async ({ app }) => {
  await openCentre(app, 'email-only');
  await app.button('手机绑定 未绑定').click();
  await bindFirstPhone(app, NEW_PHONE);
  await app.back();
  await expect(app.button('手机绑定 139****5678')).toBeVisible();
});

test('a first e-mail is bound by phone, and then changed by e-mail', async ({ app }) => {
  await openCentre(app, 'unverified');
  await app.button('邮箱绑定 未绑定').click();
  await app.button(/^手机验证码/).click();
  // A wrong code must keep the user on this step, where the right one is entered next.
  await app.field('手机验证码').fill('000000');
  await nextStep(app);
  await expect(app.text('验证码错误')).toBeVisible();
  await enterBoundCode(app, '手机验证码', '13800000005');
  await nextStep(app);
  await bindAddress(app, '邮箱地址', 'linxiaoyu@mail.velmora.test');
  await expect(app.text('该邮箱已绑定其他Velmora账号！')).toBeVisible();
  await bindAddress(app, '邮箱地址', 'heyuchen@mail.velmora.test');
  // Two letters stay before the mask, so heyuchen is shown as he****.
  await expect(app.text('您绑定的邮箱地址是：he****@mail.velmora.test')).toBeVisible();
  await app.button('返回').click();

  await app.button('邮箱绑定 已绑定').click();
  // With an address bound, the e-mail itself can serve as the proof, which the first half had to
  // take from the phone.
  await app.button(/^邮箱验证码/).click();
  await enterBoundCode(app, '邮箱验证码', 'heyuchen@mail.velmora.test');
  await nextStep(app);
  await bindAddress(app, '新邮箱地址', 'star@mail.velmora.test');
  await expect(app.text('您已成功换绑邮箱')).toBeVisible();
});
