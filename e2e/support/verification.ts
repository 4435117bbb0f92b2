import { expect } from '@playwright/test';
import type { App } from '#/e2e/support/app';
import { codeSentTo, solveCaptcha } from '#/e2e/support/login';

// The steps of a guarded change. Install the clock before the app opens.

/** The button ignores presses for a while after one. */
export async function nextStep(app: App) {
  await app.page.clock.fastForward(1500);
  await app.button('下一步').click();
}

/** Sends a code to the bound address, and enters it. */
export async function enterBoundCode(app: App, field: string, address: string) {
  await app.button('发送验证码').click();
  await app.field(field).fill(await codeSentTo(app, address));
}

/** Enters a new phone or e-mail with the code that is sent there, and goes on. */
export async function bindAddress(app: App, field: string, address: string, pass = solveCaptcha) {
  await app.field(field).fill(address);
  // Lets the minute after the last code pass. Done earlier, it would time out the request that leads here.
  await app.page.clock.fastForward('01:00');
  await app.button('发送验证码').click();
  await pass(app);
  // A closing dialog takes the focus away, and what is typed then is lost.
  await expect(app.role('dialog')).toHaveCount(0);
  await app.field(address.includes('@') ? '邮箱验证码' : '手机验证码').fill(await codeSentTo(app, address));
  await nextStep(app);
}

/** Binds a first phone to the demo account "email-only", from the step that asks who the user is. */
export async function bindFirstPhone(app: App, phone: string) {
  await enterBoundCode(app, '邮箱验证码', 'shenruoxi@mail.velmora.test');
  await app.field('您的真实姓名').fill('沈若曦');
  await app.field('身份证号码').fill('320102199607290088');
  await nextStep(app);
  await bindAddress(app, '绑定手机号码', phone);
  await expect(app.text('您已成功绑定手机')).toBeVisible();
}
