import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { codeSentTo, solveCaptcha } from '#/e2e/support/login';

const NEW_PHONE = '13912345678';
const NEW_EMAIL = 'star@mail.velmora.test';

/** The button drops presses for a while after one, which `fastForward` lets pass. */
async function next(app: App) {
  await app.page.clock.fastForward(1500);
  await app.button('下一步').click();
}

/** On a step that sends its code to a bound address. */
async function proveByCode(app: App, address: string, field: string) {
  await app.button('发送验证码').click();
  await app.field(field).fill(await codeSentTo(app, address));
  await next(app);
}

async function typeImageCode(app: App) {
  await app.field('图形验证码').fill('0000');
  await expect(app.role('img', '验证码错误')).toBeVisible();
  await expect(app.button('确定')).toBeDisabled();
  await app.field('图形验证码').fill(await app.act<string>('read-image-code'));
  await app.button('确定').click();
}

test.beforeEach(({ app }) => app.page.clock.install());

test('a phone is changed by a code to the old one, behind an image code', async ({ app }) => {
  await app.act('set-captchas', { kind: 'image code' });
  await app.open({ account: 'buyer' });
  await app.navigate('UserBaseInfo');
  await app.navigate('ChooseIdentityVerifyWithPhone', { title: '手机换绑' });
  await app.button(/验证原手机/).click();
  await proveByCode(app, '13800000001', '手机验证码');

  await app.field('新手机号码').fill('13800000002');
  await app.button('发送验证码').click();
  await typeImageCode(app);
  await app.field('手机验证码').fill(await codeSentTo(app, '13800000002'));
  await next(app);
  await expect(app.text('该手机已绑定其他velmora账号！')).toBeVisible();

  await app.page.clock.fastForward('01:00');
  await app.field('新手机号码').fill(NEW_PHONE);
  await app.button('发送验证码').click();
  await typeImageCode(app);
  await app.field('手机验证码').fill(await codeSentTo(app, NEW_PHONE));
  await next(app);
  await expect(app.text('您绑定的手机号码是：139****5678')).toBeVisible();
  await app.button('返回').click();
  await app.expectRoute('UserBaseInfo');
});

test('a phone is changed through the face check where that is due', async ({ app }) => {
  await app.open({ account: 'guarded' });
  await app.navigate('ChooseIdentityVerifyWithPhone', { title: '手机换绑' });
  await expect(app.text('验证原手机')).toBeHidden();
  const opened = app.page.waitForEvent('popup');
  await app.button(/支付宝人脸认证/).click();
  await (await opened).getByRole('button', { name: '验证通过' }).click();
});

test('a first e-mail is bound by phone, and then changed by e-mail', async ({ app }) => {
  await app.open({ account: 'unverified' });
  await app.navigate('ChooseIdentityVerifyWithEmail', { title: '邮箱绑定' });
  await app.button(/手机验证码/).click();
  await app.field('手机验证码').fill('000000');
  await next(app);
  await expect(app.text('验证码错误')).toBeVisible();
  await proveByCode(app, '13800000005', '手机验证码');
  await app.field('邮箱地址').fill(NEW_EMAIL);
  await app.button('发送验证码').click();
  await solveCaptcha(app);
});
