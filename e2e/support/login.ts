import { expect } from '@playwright/test';
import type { App } from '#/e2e/support/app';

export const agree = (app: App) => app.role('checkbox', '我已阅读并同意').check();

/** Logs in on the password tab of the login screen. */
export async function logInByPassword(app: App, account: string, password = 'velmora123') {
  await app.field('账号').fill(account);
  await app.field('登录密码').fill(password);
  await agree(app);
  await app.button('登录').click();
}

export const solveCaptcha = (app: App) => app.frame().getByRole('button', { name: '直接通过' }).click();

/** Presses a button on the stand-in page of QQ, WeChat, the carrier or the identity app. */
export const choose = (app: App, name: string) => app.frame().getByRole('button', { name }).click();

/** The characters in the picture code, once it is on screen. */
export async function readImageCode(app: App) {
  await expect(app.page.locator('img[src^="data:image/png"]')).toBeVisible();
  return app.act<string>('read-image-code');
}

/** Logs in on the code tab of the login screen. */
export async function logInByCode(app: App, phone: string) {
  await agree(app);
  await app.field('手机号').fill(phone);
  await app.button('获取短信验证码').click();
  await solveCaptcha(app);
  await app.field('短信验证码').fill(await codeSentTo(app, phone));
  await app.button('确定').click();
}

/** The newest unspent code for a phone or a mailbox, once there is one. */
export async function codeSentTo(app: App, address: string) {
  const newest = async () => (await app.inbox()).findLast(({ to, spent }) => to === address && !spent)?.code;
  await expect.poll(newest).toBeDefined();
  return (await newest()) ?? '';
}
