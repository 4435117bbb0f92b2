import { expect } from '@playwright/test';
import type { App } from '#/e2e/support/app';

/** Decides a face check on the page that `start` brings up. */
export async function decideFaceCheck(
  app: App,
  start: () => Promise<unknown>,
  verdict: '验证通过' | '验证失败',
) {
  const opened = app.page.waitForEvent('popup');
  await start();
  const page = await opened;
  await page.getByRole('spinbutton').fill('0');
  await page.getByRole('button', { name: verdict }).click();
}

/** The same, where one press brings up the page. */
export const takeFaceCheck = (app: App, button: string, verdict: '验证通过' | '验证失败') =>
  decideFaceCheck(app, () => app.button(button).click(), verdict);

/** Has every face check pass, as soon as its page opens. */
export function passFaceChecks({ page }: App) {
  page.on('popup', async (check) => {
    await check.getByRole('spinbutton').fill('0');
    await check.getByRole('button', { name: '验证通过' }).click();
  });
}

export async function enterIdentity(app: App, name: string, number: string) {
  await app.field('您的真实姓名').fill(name);
  await app.field('证件号码').fill(number);
}

/** Passes the real-name check for a user who was sent there. Then goes back to where the user was. */
export async function passRealName(app: App) {
  await app.expectRoute('RealNameChooseWay');
  const before = (await app.routes()).length - 1;
  await app.button(/^支付宝人脸认证/).click();
  await enterIdentity(app, '何雨辰', '110105199512120012');
  await takeFaceCheck(app, '下一步', '验证通过');
  await expect(app.text('您已完成实名认证')).toBeVisible();
  await goBackTo(app, before);
}

/** Presses the back key until only `depth` screens are open. */
export async function goBackTo(app: App, depth: number) {
  for (let open = (await app.routes()).length; open > depth; open--) {
    await app.back();
    await expect.poll(async () => (await app.routes()).length).toBe(open - 1);
  }
}
