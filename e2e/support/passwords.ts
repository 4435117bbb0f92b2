import type { App } from '#/e2e/support/app';
import { wait } from '#/e2e/support/clock';
import { codeSentTo } from '#/e2e/support/login';

/** Proves who the user is by a code to the phone. Starts at the choice of a proof, and ends at the password form. */
export async function proveByPhone(app: App, account: string) {
  await app.button(/^手机验证码/).click();
  await app.button('发送验证码').click();
  await app.field('手机验证码').fill(await codeSentTo(app, (await app.account(account)).phone));
  await app.button('下一步').click();
  await app.expectRoute('InputPwdAndVerify', { verifyWay: 'ByPhone' });
}

/** Needs the page's clock installed. */
export async function enterTwice(app: App, field: string, password: string, repeated = password) {
  await app.field(field).fill(password);
  await app.field(/^确认/).fill(repeated);
  await wait(app, 1500);
  await app.button('下一步').click();
}
