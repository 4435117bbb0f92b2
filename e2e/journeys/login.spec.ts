/*
 * Takes the login through its ways in: password, code by message, WeChat, the carrier's page and
 * the recovery of a password. The helpers at the top each cover one screen, and the tests join
 * them into whole paths. A code is asked for first and then read from what was sent to that phone
 * or address, so the order of these steps matters. Success is judged by the route stack together
 * with the refresh token in local storage, and that token is also what a test removes or waits for
 * when it needs a logged-out app.
 */
import { loginApi } from '#/core/api/login/login';
import { RefreshTokenKey } from '#/core/constants/storageKeys';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { agree, choose, codeSentTo, logInByPassword, solveCaptcha } from '#/e2e/support/login';
import { GOODS } from '#/sandbox/world/goods/seeds';

/**
 * Typed in by the tests that need a phone not yet bound to an account.
 */
const NEW_PHONE = '13912345678';

/**
 * Returns an unfinished expectation and not the token. The caller adds the matcher and awaits it,
 * and the storage is read again until it fits.
 */
const storedSession = (app: App) =>
  expect.poll(() => app.page.evaluate((key) => localStorage.getItem(key), RefreshTokenKey));

/**
 * The login screens must have left the stack, and the session must be stored. Either may come a
 * moment later, so both are polled.
 */
async function expectLoggedIn(app: App) {
  await expect.poll(() => app.routeNames()).toEqual(['Tabbar']);
  await storedSession(app).toBeTruthy();
}

/** Logs out, and opens the login through a tab that needs one. */
async function comeBackLoggedOut(app: App) {
  await app.tab('我的').click();
  await app.button('退出登录').click();
  await app.button('确定').click();
  // The message tab is pressed only after the token is gone; with a session still there it would
  // not ask for a login.
  await storedSession(app).toBeNull();
  await expect(app.button('请登录')).toBeVisible();
  await app.tab('消息').click();
  await app.expectRoute('Login');
}

/**
 * The button's label is passed in because the same step is called differently when a phone is
 * bound and when a code login is asked for.
 */
async function askForCode(app: App, phone: string, button: string) {
  await app.field('手机号').fill(phone);
  await app.button(button).click();
  await solveCaptcha(app);
  await app.expectRoute('CodeLoginInputCode', { phone });
}

async function enterCode(app: App, code: string) {
  await app.field('短信验证码').fill(code);
  await app.button('确定').click();
}

/**
 * Fills in the code and the two details of the person, but leaves the sending to the caller, as
 * the button below differs from screen to screen.
 */
async function proveByEmail(app: App, handle: string) {
  const { email, realName, idNumber } = await app.account(handle);
  await app.button('获取验证码').click();
  await app.field('验证码').fill(await codeSentTo(app, email));
  await app.field('您的真实姓名').fill(realName);
  await app.field('身份证号码').fill(idNumber);
}

/**
 * The second field repeats the first unless another text is given, which is how a mismatch is
 * tried.
 */
async function setNewPassword(app: App, password: string, repeated = password) {
  await app.field('新的登录密码').fill(password);
  await app.field('再次输入登录密码').fill(repeated);
  await app.button('下一步').click();
}

test('a phone number can be corrected in its middle, and a digit too many or a letter is ignored', async ({
  app,
  page,
}) => {
  await app.open();
  await app.navigate('Login', { isShowCode: true });
  const phone = app.field('手机号');
  await phone.fill('13800000001');
  // Eight steps to the left of eleven digits put the cursor behind 138. The 9 would be a twelfth
  // digit and is dropped; Backspace then takes the 8, the x is ignored and the 7 makes it 137.
  for (let steps = 0; steps < 8; steps++) await page.keyboard.press('ArrowLeft');
  await page.keyboard.type('9');
  await expect(phone).toHaveValue('13800000001');
  await page.keyboard.press('Backspace');
  await page.keyboard.type('x7');
  await expect(phone).toHaveValue('13700000001');
});

test('a password login passes the agreement and the captcha, and returns to the screen that asked', async ({
  app,
}) => {
  // The captcha has to be switched on before the app opens and the first login is tried.
  await app.act('set-captchas', { login: 'on' });
  await app.open();
  await app.navigate('GoodsDetail', { ShopNumber: GOODS.account });
  await app.button('收藏').click();
  await app.field('账号').fill('linxiaoyu');
  await app.field('登录密码').fill('not-this-one');

  await app.button('登录').click();
  // The agreement can be read from within the question. Coming back from it, the login has to be
  // pressed once more to be asked again.
  await app.role('dialog', '用户协议和隐私政策').getByRole('link', { name: '《隐私政策》' }).click();
  await expect(app.frame().getByRole('heading', { name: '隐私政策' })).toBeVisible();
  await app.button('返回').click();
  await app.button('登录').click();
  await app.button('同意').click();
  // Agreeing ticks the box but is no login by itself, so the button is pressed again below.
  await expect(app.role('checkbox', '我已阅读并同意')).toBeChecked();

  await app.button('登录').click();
  await app.frame().getByRole('button', { name: '关闭' }).click();
  await app.button('登录').click();
  await app.frame().getByRole('slider').fill('168');
  await expect(app.text('用户名或密码错误')).toBeVisible();
  // Closing the captcha has sent no login. The one call counted is the wrong password, sent after
  // the slider was moved.
  expect(await app.calls(loginApi.byUserName)).toHaveLength(1);

  await app.field('登录密码').fill('velmora123');
  await app.field('登录密码').press('Enter');
  await solveCaptcha(app);
  // The goods are on top again, above the tab bar, because the login was asked for from there.
  await expect.poll(() => app.routeNames()).toEqual(['Tabbar', 'GoodsDetail']);
  // Looks through everything recorded so far, so the password may not appear in readable form in a
  // call of any kind.
  expect(JSON.stringify(await app.calls())).not.toContain('velmora123');
});

test('a new phone registers, gets its red packets, and later logs in by code', async ({ app }) => {
  await app.open();
  await app.navigate('Login', { isShowCode: true });
  await agree(app);
  await askForCode(app, NEW_PHONE, '获取短信验证码');
  // A wrong code leaves the screen open, and the right one is entered in the same field.
  await enterCode(app, '000000');
  await expect(app.text('手机验证码错误')).toBeVisible();
  await enterCode(app, await codeSentTo(app, NEW_PHONE));

  await app.field('请设置登录密码，6-20个字符').fill('newcomer1');
  // An unknown referral code is refused without losing the screen, so it can be corrected and sent
  // again.
  await app.field('推荐码').fill('NOBODY');
  await app.button('注册并登录').click();
  await expect(app.text('推荐码不存在')).toBeVisible();
  await app.field('推荐码').fill('VEL88888');
  await app.button('注册并登录').click();
  await expect(app.text('满9.99元可用')).toBeVisible();
  await app.button('去使用').last().click();
  await expect(app.tab('我要买')).toHaveAttribute('aria-selected', 'true');

  await comeBackLoggedOut(app);
  await app.button('验证码登录').click();
  await agree(app);
  await askForCode(app, NEW_PHONE, '获取短信验证码');
  await enterCode(app, await codeSentTo(app, NEW_PHONE));
  await expectLoggedIn(app);
  // The login was asked for by the message tab, and that is the tab which is open afterwards.
  await expect(app.tab('消息')).toHaveAttribute('aria-selected', 'true');
});

test('a trusted device is spared the second step', async ({ app }) => {
  await app.open();
  await app.navigate('Login');
  await logInByPassword(app, 'jiangwanyi');
  // The first login on this device needs a second proof. The later one goes from the password
  // straight to the tab bar, with no such step between.
  await app.button('通过绑定邮箱验证').click();
  await proveByEmail(app, 'second-step-email');
  await app.button('立即验证').click();
  await expectLoggedIn(app);

  // The account has no phone, and is asked for one after the login and again on the Mine tab.
  const notNow = app.role('dialog', '您还没有绑定手机').getByRole('button', { name: '取消' });
  await notNow.click();
  await app.tab('我的').click();
  await notNow.click();

  await comeBackLoggedOut(app);
  await logInByPassword(app, 'jiangwanyi');
  await expectLoggedIn(app);
});

test('a WeChat identity and an inactive account each get a phone by the same two screens', async ({
  app,
}) => {
  await app.open();
  await app.navigate('Login');
  await app.button('微信登录').click();
  // Without the agreement ticked, the WeChat button only gives this hint, so it has to be pressed
  // again.
  await expect(app.text('请先勾选用户协议')).toBeVisible();
  await agree(app);
  await app.button('微信登录').click();
  await choose(app, '未绑定');
  await askForCode(app, '13800000002', '下一步');
  await enterCode(app, await codeSentTo(app, '13800000002'));
  await expectLoggedIn(app);

  await comeBackLoggedOut(app);
  await agree(app);
  await app.button('微信登录').click();
  // This identity already belongs to an account, so the two phone screens are left out.
  await choose(app, '已绑定 seller');
  await expectLoggedIn(app);

  await comeBackLoggedOut(app);
  await logInByPassword(app, 'yezhiqiu');
  await askForCode(app, NEW_PHONE, '下一步');
  await enterCode(app, await codeSentTo(app, NEW_PHONE));
  await expectLoggedIn(app);
  // The phone was not only accepted on the screen: the account itself now has it and is no longer
  // inactive.
  expect(await app.account('inactive')).toMatchObject({ phone: NEW_PHONE, login: { isInactive: false } });
});

test('a locked account is shown its appeal, and a pending cancellation is revoked only when asked', async ({
  app,
}) => {
  await app.open();
  await app.navigate('Login');
  await logInByPassword(app, 'qinzimo');
  await expect(app.text('封停原因：涉嫌发布虚假商品')).toBeVisible();
  await expect(app.text(/^解封时间：\d{4}-\d\d-\d\d$/)).toBeVisible();
  await app.role('link', '账户解封申诉').click();
  await app.expectRoute('AccountUnblock', { title: '账户解封申诉' });
  await app.back();

  await logInByPassword(app, 'guqinghe');
  await app.button('取消').click();
  await app.button('登录').click();
  await app.button('继续登录').click();
  await expectLoggedIn(app);
  // The locked account gives 6010. The pending cancellation gives 9001 for the first try and again
  // after it was declined, and choosing to go on sends a fourth login, which succeeds with 0.
  expect((await app.calls(loginApi.byUserName)).map(({ code }) => code)).toEqual([6010, 9001, 9001, 0]);
});

test('a password is recovered by the bound phone', async ({ app }) => {
  await app.open();
  await app.navigate('Login');
  await app.field('账号').fill('13800000001');
  await app.button('忘记密码').click();
  await app.field('绑定手机号').fill('13800000001');
  await app.button('获取验证码').click();
  await solveCaptcha(app);
  await app.field('验证码').fill(await codeSentTo(app, '13800000001'));
  await app.button('下一步').click();
  await setNewPassword(app, 'fresh-one', 'fresh-two');
  // The mismatch keeps the screen open, so both fields can simply be filled in again.
  await expect(app.text('两次输入密码不一致')).toBeVisible();
  await setNewPassword(app, 'fresh-one');

  await expect(app.field('账号')).toHaveValue('13800000001');
  // Without a third argument, the helper types a password that this account no longer accepts. The
  // new one is passed in next.
  await logInByPassword(app, '13800000001');
  await expect(app.text('用户名或密码错误')).toBeVisible();
  await logInByPassword(app, '13800000001', 'fresh-one');
  await expectLoggedIn(app);
});

test('a password is recovered through the identity app, and by e-mail', async ({ app }) => {
  await app.open({ os: 'android' });
  await app.navigate('Login');
  await app.button('忘记密码').click();
  await app.button('通过国家网络身份认证找回').click();
  await app.field('用户名').fill('linxiaoyu');
  await app.button('下一步').click();
  await choose(app, '林晓宇');
  await setNewPassword(app, 'by-identity');
  await app.expectRoute('Login');
  // Reads the account itself, since being back at the login would not show which password was
  // stored.
  expect(await app.account('buyer')).toMatchObject({ password: 'by-identity' });

  // The second recovery starts from the screen that asks for the account, and goes by e-mail in
  // place of the identity app.
  await app.navigate('FindPasswordFirst');
  await app.expectRoute('FindPasswordFirst');
  await app.field('账号').fill('shenruoxi');
  await app.button('下一步').click();
  await app.button('通过绑定邮箱找回').click();
  await proveByEmail(app, 'email-only');
  await app.button('下一步').click();
  await setNewPassword(app, 'by-e-mail');
  await app.expectRoute('Login');
  await logInByPassword(app, 'shenruoxi', 'by-e-mail');
  await expectLoggedIn(app);
});

test("the carrier's page leads to a ban, a revoked cancellation and a registration", async ({ app }) => {
  // Local storage outlives a change of address, so the token is removed before the app is loaded
  // with the carrier switched on. The message tab then asks for a login and brings up the
  // carrier's page.
  async function openCarrierPage() {
    await app.settle();
    await app.page.evaluate((key) => localStorage.removeItem(key), RefreshTokenKey);
    await app.page.goto(`${app.origin}/app/?os=android&carrier`);
    await app.tab('消息').click();
  }

  await app.open({ os: 'android' });
  await openCarrierPage();
  await choose(app, 'QQ登录');
  await choose(app, '已绑定 locked');
  await expect(app.text('您的账户已被系统封停')).toBeVisible();
  await app.button('确定').click();

  // The ban has left the app logged out, so the same tab asks again and no reload is needed.
  await app.tab('消息').click();
  await choose(app, 'cancelling');
  await app.button('继续登录').click();
  await expectLoggedIn(app);

  // The login above has stored a session, which has to be cleared before the carrier's page can
  // come up again.
  await openCarrierPage();
  await choose(app, '未注册');
  await app.field('登录密码').fill('newcomer1');
  await app.button('注册并登录').click();
  await app.button('去使用').first().click();
  await expect(app.tab('我要买')).toHaveAttribute('aria-selected', 'true');
});
