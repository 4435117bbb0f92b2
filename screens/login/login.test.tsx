/*
 * Drives the login area through the rendered app and checks what the user sees, which screens are
 * open and what was sent. `sandbox` plays the service: `hold` delays an answer until its release,
 * `override` changes it and `calls` lists the requests. `sdkControl` does the like for the native
 * SDKs. The clock is fake, so a countdown moves on when a test passes time.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { BoundWay, CodePurpose } from '#/core/api/login/codes';
import { findPwdApi } from '#/core/api/login/findPwd';
import { loginApi } from '#/core/api/login/login';
import { publicKeyApi } from '#/core/api/login/publicKey';
import { publicConfigApi } from '#/core/api/stainfo/publicConfig';
import { authorizeApi } from '#/core/api/thirdbind/authorize';
import { verifyCodeApi } from '#/core/api/thirdbind/verifyCode';
import { captchaPageUrl } from '#/core/constants/settings';
import { MfaRMIdKey, RefreshTokenKey } from '#/core/constants/storageKeys';
import { OneKeyTask } from '#/core/navigation/params/login';
import { sdk } from '#/core/platform/sdk/sdk';
import { sdkControl } from '#/core/platform/sdk/standIns';
import { storage } from '#/core/platform/storage';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, fill, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const isAndroid = Platform.OS === 'android';
const agree = () => fireEvent.press(screen.getByRole('checkbox', { name: '我已阅读并同意' }));
const namesOf = (routes: { name: string }[]) => routes.map(({ name }) => name);

/**
 * Needs the password form in front and the agreement not yet ticked. It waits for no particular
 * screen, so it also serves logins that are refused or held. The password is the same for the
 * accounts it is used with.
 */
async function logIn(account: string) {
  fill('账号', account);
  fill('登录密码', 'velmora123');
  agree();
  await press('登录');
}

/**
 * Plays the captcha page, which reports its result as a message. The event carries the page's own
 * address along with the data.
 */
async function solveCaptcha() {
  const data = JSON.stringify(sandbox.world.captchas.issue());
  fireEvent(screen.getByTestId('web-view'), 'message', { nativeEvent: { data, url: captchaPageUrl } });
  await settle();
}

// Countdowns of a minute and delays of seconds are stepped through without real waiting.
beforeEach(() => jest.useFakeTimers());

describe('the login screen', () => {
  test('a late success closes the login, and not the screen that has opened above it', async () => {
    const app = await renderApp({ route: 'Login' });
    // Keeps the request open while the user presses again and moves to another screen.
    const release = sandbox.hold(loginApi.byUserName);
    await logIn('linxiaoyu');
    // Pressed while the first request is held. The single call counted at the end shows that it
    // was ignored.
    await press('登录');
    await app.navigate('FindPassword');
    release();
    await settle();

    // The login has gone from between the two, and the newer screen has stayed.
    expect(namesOf(app.routes())).toEqual(['Tabbar', 'FindPassword']);
    expect(await storage.get(RefreshTokenKey)).toBeTruthy();
    expect(sandbox.calls(loginApi.byUserName)).toHaveLength(1);
  });

  test('sends no password until it has a key to encrypt it with', async () => {
    // Once the three drops are used up the key can be fetched, which lets the second press below
    // succeed.
    sandbox.override(publicKeyApi.get, { drop: true, times: 3 });
    const app = await renderApp({ route: 'Login' });
    await passTime(4000);
    await logIn('linxiaoyu');
    await passTime(200);
    expect(screen.getByText('请检查您的网络是否已经连接')).toBeOnTheScreen();
    // The message alone wouldn't prove that the password stayed on the device.
    expect(sandbox.calls(loginApi.byUserName)).toEqual([]);

    await press('登录');
    await app.expectRoute('Home');
  });

  test('"继续登录" repeats the request, captcha included, with the confirmation', async () => {
    sandbox.world.captchas.needed.login = true;
    await renderApp({ route: 'Login' });
    await logIn('guqinghe');
    await solveCaptcha();
    await press('继续登录');

    const [first, second] = sandbox.calls(loginApi.byUserName);
    // The first body has a captcha ticket. The repeat is compared with that whole body, so it must
    // carry the same ticket.
    expect(first?.body).toMatchObject({ MfaRMId: '', Ticket: expect.any(String) });
    expect(second).toMatchObject({
      code: 0,
      body: { ...Object(first?.body), ConfirmToken: expect.any(String) },
    });
  });

  test('a lock without a date shows none', async () => {
    // The password login takes 6010 for a lock. Other endpoints read the same number differently,
    // as tests further down show.
    sandbox.override(loginApi.byUserName, { code: 6010, message: '' });
    await renderApp({ route: 'Login' });
    await logIn('linxiaoyu');
    // A string matches the whole text of an element, so a date after the label would make this
    // fail.
    expect(screen.getByText('解封时间：')).toBeOnTheScreen();
  });

  test("the agreement outlives a tab switch, and QQ is asked in each platform's way", async () => {
    // Both fields hold the same value, so the query below reveals which of them the platform
    // passes on.
    sdkControl.answer({ 'qq.login': { access_token: 'qq-unbound', code: 'qq-unbound' } });
    const app = await renderApp({ route: 'Login', params: { isShowCode: true } });
    agree();
    await press('账号密码登录');
    // The box on this tab has no tick, yet QQ goes ahead, because the agreement given on the other
    // tab still holds.
    expect(screen.getByRole('checkbox')).not.toBeChecked();
    await press('QQ登录');

    // Android sends the access token and leaves the code empty; the other platform does the
    // reverse. `Source` differs as well.
    expect(sandbox.calls(authorizeApi.redirect)[0]?.query).toMatchObject(
      isAndroid
        ? { Source: '8', AccessToken: 'qq-unbound', Code: '' }
        : { Source: '7', AccessToken: '', Code: 'qq-unbound' },
    );
    await app.expectRoute('ThirdLoginBindPhone', { BindingId: 'qq-unbound', UnionId: 'union-qq-unbound' });
  });

  test('a late QQ authorisation does not replace a login that the user has made since', async () => {
    let consent = (_: { access_token: string; code: string }) => {};
    // A promise runs its executor at once, so `consent` is already the real `resolve` when the app
    // renders.
    jest.spyOn(sdk.qq, 'login').mockReturnValue(new Promise((resolve) => (consent = resolve)));
    await renderApp({ route: 'Login' });
    agree();
    await press('QQ登录');
    // Another login is completed while QQ is still waiting for consent.
    await sandbox.signIn('seller');
    consent({ access_token: 'late', code: 'late' });
    await settle();
    // The late authorisation is dropped before its code is sent, not after the service has
    // answered.
    expect(sandbox.calls(authorizeApi.redirect)).toEqual([]);
  });

  test('QQ and WeChat share one login at a time, and a refused one can be tried again', async () => {
    sdkControl.answer({
      'qq.login': { access_token: 'qq-unbound', code: 'qq-unbound' },
      'weChat.authorize': { code: 'wechat-unbound' },
    });
    // Refuses one request; the next gets the normal answer, which the last press needs.
    sandbox.override(authorizeApi.redirect, { code: 1, message: '授权失败', times: 1 });
    // With the answer held, the presses below fall within one open login.
    const release = sandbox.hold(authorizeApi.redirect);
    const app = await renderApp({ route: 'Login' });
    agree();
    // `fireEvent` doesn't wait, so the second press comes before the first has settled.
    fireEvent.press(button('QQ登录'));
    await press('QQ登录');
    await press('微信登录');
    expect(sandbox.calls(authorizeApi.redirect)).toHaveLength(1);
    // Even the WeChat SDK isn't asked, so the user sees no second consent page.
    expect(sdkControl.calls('weChat.authorize')).toEqual([]);

    release();
    await settle();
    await press('QQ登录');
    await app.expectRoute('ThirdLoginBindPhone');
  });

  test('the code tab sends nothing without the tick, or to a number that is none', async () => {
    await renderApp({ route: 'Login', params: { isShowCode: true } });
    // Ten digits keep the button disabled. The eleven below enable it although no such number
    // exists, since the number itself is checked at the press.
    fill('手机号', '2380000000');
    expect(button('获取短信验证码')).toBeDisabled();
    fill('手机号', '23800000001');
    // Without the tick this press asks for consent. Giving it doesn't resume the sending, so the
    // number isn't judged until the next press.
    await press('获取短信验证码');
    await press('同意');
    expect(screen.queryByText('请输入正确的手机号码')).toBeNull();
    await press('获取短信验证码');
    expect(screen.getByText('请输入正确的手机号码')).toBeOnTheScreen();
    // Even the captcha's configuration is not requested for a bad number.
    expect(sandbox.calls(verifyCodeApi.captchaConfig)).toEqual([]);
  });

  test('a code whose sending got no answer can still be entered', async () => {
    const app = await renderApp({ route: 'Login', params: { isShowCode: true } });
    agree();
    fill('手机号', '13800000001');
    sandbox.world.captchas.needed.sms = false;
    // The service handles the request but the app hears nothing, so the code may well have been
    // sent.
    sandbox.override(verifyCodeApi.send, { loseAnswer: true });
    await press('获取短信验证码');
    // Declining keeps the user on the login. A further press makes the offer again, and accepting
    // it opens the code entry.
    await press('取消');
    await app.expectRoute('Login');
    await press('获取短信验证码');
    await press('输入验证码');
    await app.expectRoute('CodeLoginInputCode', { phone: '13800000001' });
  });

  test("an agreement link opens the platform's document on one new page, above the login", async () => {
    // Starts on a web page, to show that the link doesn't reuse the one already open beneath the
    // login.
    const app = await renderApp({ route: 'webView', params: { url: 'https://m.velmora.test/' } });
    await app.navigate('Login', { isShowCode: true });
    const link = screen.getByRole('link', { name: '《隐私政策》' });
    // Two presses without a pause between them must open one page.
    fireEvent.press(link);
    fireEvent.press(link);
    await settle();

    expect(namesOf(app.routes())).toEqual(['Tabbar', 'webView', 'Login', 'webView']);
    // Looks at the last request, as other configuration may have been read before it.
    expect(sandbox.calls(publicConfigApi.get).at(-1)?.query).toEqual({
      pubConfigKeys: isAndroid ? 'www_privacypolicy' : 'www_iosprivacypolicy',
    });
  });

  // In both rows the answer would normally open a further screen. `begin` starts the login and
  // leaves its request held.
  test.each([
    ['a second step', loginApi.byUserName, () => logIn('hanxingye')],
    [
      'the binding of a phone',
      loginApi.byThirdParty,
      async () => {
        agree();
        await press('微信登录');
      },
    ],
  ])('%s does not open over the screen that the user has gone to since', async (_, endpoint, begin) => {
    sdkControl.answer({ 'weChat.authorize': { code: 'wechat-unbound' } });
    const app = await renderApp({ route: 'Login' });
    const release = sandbox.hold(endpoint);
    await begin();
    // The user leaves while the answer is still held.
    await press('忘记密码');
    release();
    await settle();
    expect(sandbox.calls(endpoint)).toHaveLength(1);
    // The tabs, the login and the screen for a forgotten password. They are counted, not named,
    // because the last one differs by platform.
    expect(app.routeNames()).toHaveLength(3);
  });

  test('only Android offers a choice of ways to a forgotten password', async () => {
    const app = await renderApp({ route: 'Login' });
    await press('忘记密码');
    await app.expectRoute(isAndroid ? 'PasswordLoginWay' : 'FindPassword');
  });
});

describe('the code entry', () => {
  const params = { Purpose: CodePurpose.Login, phone: '13800000001' };

  test('keeps digits only, and an emptied input empties the code', async () => {
    await renderApp({ route: 'CodeLoginInputCode', params });
    // The letter and the space must go before the text is cut to length: the first six characters,
    // '12a 34', hold just four digits, and the button would stay disabled.
    fill('短信验证码', '12a 3456');
    expect(button('确定')).toBeEnabled();
    fill('短信验证码', '');
    expect(button('确定')).toBeDisabled();
  });

  test('locks the resend from the start of each minute, and remembers the captcha type', async () => {
    await renderApp({ route: 'CodeLoginInputCode', params });
    // The countdown began when the screen opened, so 59 seconds remain after one.
    await passTime(1000);
    expect(button('59 秒后可重新获取验证码')).toBeDisabled();
    // Together with the second above this makes the full minute, after which the button works
    // again.
    await passTime(59_000);
    await press('重新获取验证码');
    await solveCaptcha();
    // The label hasn't begun to count yet, but the button is already locked.
    expect(button('重新获取验证码')).toBeDisabled();

    sandbox.world.captchas.needed.sms = false;
    await passTime(60_000);
    await press('重新获取验证码');
    // Index 1 is the second resend. The first code belongs to the previous screen, which this test
    // didn't open, so it isn't in the list.
    const { query } = sandbox.calls(verifyCodeApi.send)[1] ?? {};
    expect(query).toMatchObject({ TCodeType: '1' });
    // The captcha's type is remembered from the earlier resend, but its ticket is not sent again.
    expect(query).not.toHaveProperty('TCodeTicket');
  });

  // For the phone login 6006 is an expired code and 6007 a lock. 6010 has no reaction of its own
  // here, so the service's message is shown, unlike in the password login.
  test.each([
    [6006, '手机验证码已过期'],
    [6007, '您的账户已被系统封停'],
    [6010, '服务的原话'],
  ])('reads %i as its own endpoint means it', async (code, shown) => {
    sandbox.override(loginApi.byPhoneNo, { code, message: '服务的原话' });
    await renderApp({ route: 'CodeLoginInputCode', params });
    fill('短信验证码', '123456');
    await press('确定');
    expect(screen.getByText(shown)).toBeOnTheScreen();
  });
});

test('trust that is turned on after the request has left does not replace the stored id', async () => {
  const { users, logins, inbox } = sandbox.world;
  const user = users.named('second-step');
  // The stored id belongs to an account, whose name is the first part of the key.
  const key = `hanxingye${MfaRMIdKey}`;
  const params = {
    code: logins.secondSteps.issue(user),
    account: 'hanxingye',
    way: BoundWay.Phone,
    bindId: '',
  };
  const app = await renderApp({ route: 'LoginVerifySecondStep', params, storage: { [key]: 'earlier' } });
  const toggleTrust = () => fireEvent.press(screen.getByRole('checkbox', { name: '信任设备' }));

  fill('验证码', '000000');
  await press('获取验证码');
  // The digits typed before the code was requested must not leave the button enabled afterwards.
  expect(button('立即验证')).toBeDisabled();
  fill('验证码', inbox.all()[0]?.code ?? '');
  // Trust starts out ticked, so this takes the tick away. The request below then leaves without
  // trust.
  toggleTrust();
  const release = sandbox.hold(loginApi.byAuthTwo);
  await press('立即验证');
  // Ticked again while the answer is held. What counts is the choice at the moment of sending.
  toggleTrust();
  release();

  await app.expectRoute('Home');
  // A change here would mean that the id was stored by the state of the box when the answer came.
  expect(await storage.get(key)).toBe('earlier');
});

test('a second step by phone can revoke a cancellation, and sends no identity', async () => {
  const { users, inbox } = sandbox.world;
  const app = await renderApp({ route: 'Login' });
  // This account needs a second step and also has a cancellation pending, so both dialogues come
  // one after the other.
  await logIn(users.named('second-step-cancelling').userName);
  await press('通过绑定手机验证');
  await press('获取验证码');
  fill('验证码', inbox.all()[0]?.code ?? '');
  await press('立即验证');
  await press('继续登录');

  const [first, second] = sandbox.calls(loginApi.byAuthTwo);
  // The identity fields are sent empty, not left out. Trust is on although the test hasn't touched
  // it.
  expect(first?.body).toMatchObject({ SendWay: '1', IdCardNo: '', RealName: '', IsCheckMfaRMId: true });
  // `toEqual` compares the whole body, so the confirmation may differ from the first request by
  // the token alone.
  expect(second?.body).toEqual({ ...Object(first?.body), ConfirmToken: expect.any(String) });
  expect(namesOf(app.routes())).toEqual(['Tabbar']);
});

test("a registration leaves out an empty binding, closes the carrier's page and shows the red packets", async () => {
  const handle = sandbox.world.logins.registrations.issue('13900000001');
  // The phone is empty, so the handle alone tells the service which number to register.
  const params = { phone: '', encryptCode: handle, phoneCode: handle, BindingId: '', UnionId: '' };
  const app = await renderApp({ route: 'SetLoginPassword', params });
  fill('登录密码', 'newcomer1');
  // Spaces alone count as no referral: they skip the lookup and don't stop the registration,
  // though they are sent as typed.
  fill('推荐码', '  ');
  await press('注册并登录', 2);
  await passTime(100);

  const [sent, ...repeats] = sandbox.calls(loginApi.register);
  expect(repeats).toEqual([]);
  expect(sent?.body).toMatchObject({ PhoneNo: '', EncryptPhoneNume: handle, RegCode: '  ' });
  // `toMatchObject` above ignores additional fields, so the absence of this one needs a check of
  // its own.
  expect(sent?.body).not.toHaveProperty('BindingId');
  expect(sdkControl.calls('oneKey.finishAuthActivity')).toHaveLength(isAndroid ? 1 : 0);
  expect(namesOf(app.routes())).toEqual(['Tabbar']);
  expect(screen.getByText('满9.99元可用')).toBeOnTheScreen();
});

// A row gives the code that the SDK returns, the task of the page, the screens open afterwards and
// whether a login is stored.
test.each([
  ['qq-bound', OneKeyTask.QQLogin, ['Tabbar'], true],
  ['wechat-unbound', OneKeyTask.WeChatLogin, ['Tabbar', 'ThirdLoginBindPhone'], false],
  ['wechat-locked', OneKeyTask.WeChatLogin, ['Tabbar', 'OneKeyLogin'], false],
])('the companion page runs the login of %s', async (code, type, routes, isLoggedIn) => {
  // Both SDKs get the same answer, and the task decides which of them is asked.
  sdkControl.answer({ 'qq.login': { code, access_token: code }, 'weChat.authorize': { code } });
  const app = await renderApp({ route: 'OneKeyLogin', params: { type } });

  expect(namesOf(app.routes())).toEqual(routes);
  expect(Boolean(await storage.get(RefreshTokenKey))).toBe(isLoggedIn);
  // The lock's text must appear for the locked account and be absent for the others.
  expect(screen.queryAllByText('您的账户已被系统封停')).toHaveLength(code.endsWith('locked') ? 1 : 0);
});

test('the companion page leaves on any other refusal, which it shows', async () => {
  // The third-party login has no reaction of its own to 6010, so the page takes the way of a plain
  // refusal.
  sandbox.override(loginApi.byThirdParty, { code: 6010, message: '服务的原话' });
  sdkControl.answer({ 'weChat.authorize': { code: 'wechat-bound' } });
  const app = await renderApp({ route: 'OneKeyLogin', params: { type: OneKeyTask.WeChatLogin } });
  expect(namesOf(app.routes())).toEqual(['Tabbar']);
  expect(screen.getByText('服务的原话')).toBeOnTheScreen();
});

test('the companion page shows the newest lock, and is gone when the user comes back from help', async () => {
  // The page acts again when `currentTime` changes, so the two locks need different values.
  const lock = (reason: string, currentTime: number) => ({ type: OneKeyTask.ShowLock, reason, currentTime });
  const app = await renderApp({ route: 'OneKeyLogin', params: lock('甲', 1) });
  // The route is already open, so it gets new params instead of a second page.
  await app.navigate('OneKeyLogin', lock('乙', 2));
  expect(screen.getByText('封停原因：乙')).toBeOnTheScreen();

  fireEvent.press(screen.getByRole('link', { name: '账户解封申诉' }));
  await app.expectRoute('AccountUnblock');
  // The page beneath has no alert by now. It closes itself when it gets the focus, and the tabs
  // remain.
  await press('返回');
  expect(namesOf(app.routes())).toEqual(['Tabbar']);
});

test('a registration whose answer was lost leads to the login, which takes the new password', async () => {
  const handle = sandbox.world.logins.registrations.issue('13900000002');
  const app = await renderApp({ route: 'Login' });
  await app.navigate('SetLoginPassword', { phone: '13900000002', encryptCode: handle, phoneCode: handle });
  // The service creates the account although the app gets no answer.
  sandbox.override(loginApi.register, { loseAnswer: true, times: 1 });
  fill('登录密码', 'newcomer1');
  await press('注册并登录');
  // No answer is no refusal, so the user stays and can try again.
  await app.expectRoute('SetLoginPassword');
  // The account exists by now, so this one is refused. Together with the lost answer that leads to
  // the login.
  await press('注册并登录');
  expect(namesOf(app.routes())).toEqual(['Tabbar', 'Login']);
});

test('an activation whose answer was lost leads to the login, which lets the user in', async () => {
  const { users, logins, inbox } = sandbox.world;
  const ValidateRegCode = logins.activations.issue(users.named('inactive'));
  // Puts a code into the simulated inbox directly, as no earlier screen has requested one here.
  const { code } = inbox.send({ to: '13900000003', purpose: CodePurpose.Activation });
  const app = await renderApp({ route: 'Login' });
  const params = { Purpose: CodePurpose.Activation, phone: '13900000003', ValidateRegCode };
  await app.navigate('CodeLoginInputCode', params);
  // The account becomes active, but the app isn't told.
  sandbox.override(loginApi.activate, { loseAnswer: true, times: 1 });
  fill('短信验证码', code);
  await press('确定');
  await app.expectRoute('CodeLoginInputCode');
  // The service refuses the repeat because the activation is already done, and the screen takes
  // that as a sign of the earlier success.
  await press('确定');
  expect(namesOf(app.routes())).toEqual(['Tabbar', 'Login']);
});

test('a code that a request without an answer has probably used up is not called wrong', async () => {
  const { users, logins, inbox } = sandbox.world;
  const app = await renderApp({ route: 'Login' });
  const phone = users.named('buyer').phone ?? '';
  const spent = '验证码可能已使用，请重新获取';

  await app.navigate('CodeLoginInputCode', { Purpose: CodePurpose.Login, phone });
  sandbox.override(loginApi.byPhoneNo, { loseAnswer: true, times: 1 });
  fill('短信验证码', inbox.send({ to: phone, purpose: CodePurpose.Login }).code);
  await press('确定');
  // After the lost answer alone nothing is said about a used code, as the request may not have
  // arrived.
  expect(screen.queryByText(spent)).toBeNull();
  await press('确定');
  // The same code is now refused, which makes the earlier, unanswered request the likely reason.
  expect(screen.getByText(spent)).toBeOnTheScreen();
  // A different code was not part of the lost request, so it is plainly called wrong.
  fill('短信验证码', '000000');
  await press('确定');
  expect(screen.getByText('手机验证码错误')).toBeOnTheScreen();

  // The second half checks the same rule for the code of a password recovery.
  const code = logins.recoveries.issue(users.named('buyer'));
  await app.navigate('FindPasswordVerify', { bindId: '138****0001', way: BoundWay.Phone, code });
  await passTime(5000);
  await press('获取验证码');
  fill('验证码', inbox.all().at(-1)?.code ?? '');
  sandbox.override(findPwdApi.testWayCode, { loseAnswer: true, times: 1 });
  await press('下一步');
  expect(screen.queryByText(spent)).toBeNull();
  await press('下一步');
  expect(screen.getByText(spent)).toBeOnTheScreen();
  // A refusal with another meaning must keep the service's own words, even though the code in the
  // field counts as used.
  sandbox.override(findPwdApi.testWayCode, { code: 1, message: '验证已失效，请重新操作' });
  await press('下一步');
  expect(screen.getByText('验证已失效，请重新操作')).toBeOnTheScreen();
});

test('a second step whose answer was lost leads back to the login', async () => {
  const { users, inbox } = sandbox.world;
  const app = await renderApp({ route: 'Login' });
  await logIn(users.named('second-step').userName);
  await press('通过绑定手机验证');
  await press('获取验证码');
  fill('验证码', inbox.all()[0]?.code ?? '');
  // The login succeeds at the service, which uses up the second step without the app knowing.
  sandbox.override(loginApi.byAuthTwo, { loseAnswer: true, times: 1 });
  await press('立即验证');
  await app.expectRoute('LoginVerifySecondStep');
  // The used step can't be repeated, so the user has to start again from the login.
  await press('立即验证');
  expect(namesOf(app.routes())).toEqual(['Tabbar', 'Login']);
});

// `begin` fills in the form and presses the button, but leaves the answer waiting.
test.each([
  [
    'activation',
    loginApi.activate,
    async () => {
      const { users, logins, inbox } = sandbox.world;
      const ValidateRegCode = logins.activations.issue(users.named('inactive'));
      const { code } = inbox.send({ to: '13900000003', purpose: CodePurpose.Activation });
      const params = { Purpose: CodePurpose.Activation, phone: '13900000003', ValidateRegCode };
      await renderApp({ route: 'CodeLoginInputCode', params });
      fill('短信验证码', code);
      await press('确定');
    },
  ],
  [
    'registration',
    loginApi.register,
    async () => {
      const encryptCode = sandbox.world.logins.registrations.issue('13900000003');
      await renderApp({
        route: 'SetLoginPassword',
        params: { phone: '13900000003', encryptCode, phoneCode: encryptCode },
      });
      fill('登录密码', 'newcomer1');
      await press('注册并登录');
    },
  ],
])('a slow %s does not replace the login that the user has made meanwhile', async (_, endpoint, begin) => {
  // Held before `begin`, or the answer would arrive before the other login is made.
  const release = sandbox.hold(endpoint);
  await begin();
  await sandbox.signIn('seller');
  // Read after the other login and before the release, so it is the token that must survive.
  const token = await storage.get(RefreshTokenKey);
  release();
  await settle();
  // Code 0 shows that the slow request did succeed, so the app itself has set its result aside.
  expect(sandbox.calls(endpoint)).toMatchObject([{ code: 0 }]);
  expect(await storage.get(RefreshTokenKey)).toBe(token);
});

describe('recovery', () => {
  test('after a lost answer, the user reads that the new password may be in force', async () => {
    const token = sandbox.world.logins.resets.issue(sandbox.world.users.named('buyer'));
    const app = await renderApp({ route: 'Login' });
    // `isByCard` chooses the reset by network card, which is the endpoint overridden next.
    await app.navigate('FindPasswordSetNewPassword', { isByCard: true, token });
    sandbox.override(findPwdApi.resetByNetworkCard, { loseAnswer: true, times: 1 });
    fill('新的登录密码', 'newpass12');
    fill('再次输入登录密码', 'newpass12');
    await press('下一步');
    await app.expectRoute('FindPasswordSetNewPassword');
    await press('下一步');
    // The second press is refused because the token is used up. The text leaves open whether the
    // first one took effect.
    expect(screen.getByText('新密码可能已经生效，如未生效请重新验证')).toBeOnTheScreen();
    expect(namesOf(app.routes())).toEqual(['Tabbar', 'Login']);
  });

  test('a spent proof is not sent again, and the login returns after two seconds', async () => {
    const token = sandbox.world.logins.resets.issue(sandbox.world.users.named('buyer'));
    const app = await renderApp({ route: 'Login' });
    await app.navigate('FindPasswordSetNewPassword', { isByCard: true, token });
    // Characters outside ASCII and a space, to show below that the password arrives unchanged
    // through the encryption.
    fill('新的登录密码', '新的密码 123');
    fill('再次输入登录密码', '新的密码 123');
    await press('下一步');
    // 1750 and 250 milliseconds make up the two seconds, so the press between them falls just
    // before the screen closes.
    await passTime(1750);
    await press('下一步');
    await passTime(250);

    expect(sandbox.calls(findPwdApi.resetByNetworkCard)).toHaveLength(1);
    expect(sandbox.world.users.named('buyer').password).toBe('新的密码 123');
    expect(namesOf(app.routes())).toEqual(['Tabbar', 'Login']);
  });

  test('a user who comes back to the code finds its field empty, as the code is used up', async () => {
    const { logins, users, inbox } = sandbox.world;
    // Opens the recovery directly at its code step, with an attempt that the simulated service
    // knows.
    const code = logins.recoveries.issue(users.named('buyer'));
    const app = await renderApp({
      route: 'FindPasswordVerify',
      params: { bindId: '138****0001', way: BoundWay.Phone, code },
    });
    await press('获取验证码');
    fill('验证码', inbox.all().at(-1)?.code ?? '');
    await press('下一步');
    await app.expectRoute('FindPasswordSetNewPassword');
    await press('返回');
    expect(screen.getByLabelText('验证码')).toHaveDisplayValue('');
  });

  test('a code that the service finds wrong leads nowhere', async () => {
    // The request itself succeeds, and `false` in its data is what marks the code as wrong.
    sandbox.override(findPwdApi.testPhoneCode, { data: false });
    const app = await renderApp({ route: 'FindPassword' });
    fill('绑定手机号', '13800000001');
    fill('验证码', '123456');
    await press('下一步');
    expect(sandbox.calls(findPwdApi.testPhoneCode)).toHaveLength(1);
    await app.expectRoute('FindPassword');
  });

  test('a long number gets one code a minute, but does not lead on', async () => {
    sandbox.world.captchas.needed.sms = false;
    // Makes the sending succeed for a number of twelve digits.
    sandbox.override(verifyCodeApi.send, { data: true });
    await renderApp({ route: 'FindPassword' });
    fill('绑定手机号', '138000000012');
    fill('验证码', '123456');
    await press('获取验证码');
    // Pressed again within the same minute, which must not send a second code.
    await press('获取验证码');
    await passTime(1000);
    expect(button('验证码已发送59s')).toBeDisabled();
    await passTime(59_000);

    expect(button('重新获取')).toBeEnabled();
    // The code can be requested for this number, but going on demands the exact length.
    expect(button('下一步')).toBeDisabled();
    expect(sandbox.calls(verifyCodeApi.send)).toHaveLength(1);
  });

  // Without any way the user is told that the account isn't active. With an unsupported way that
  // text would be untrue, so it must not appear.
  test.each([
    ['no way', [], 1],
    ['only another way', [{ Way: 2, BindingId: '' }], 0],
  ])('an account with %s stays at the first step', async (_, Ways, toasts) => {
    sandbox.override(findPwdApi.ways, { data: { Ways, FindPwdWayCode: 'attempt' } });
    const app = await renderApp({ route: 'FindPasswordFirst' });
    fill('账号', 'linxiaoyu');
    await press('下一步');
    expect(sandbox.calls(findPwdApi.ways)).toHaveLength(1);
    expect(screen.queryAllByText('账户未激活，无法找回密码')).toHaveLength(toasts);
    await app.expectRoute('FindPasswordFirst');
  });

  test('an identity app that never answers can be opened again', async () => {
    sdkControl.answer({ 'idCard.isAvailable': true });
    // A promise that stays open, like an app that the user has left without finishing.
    const open = jest.spyOn(sdk.idCard, 'init').mockReturnValue(new Promise(() => {}));
    await renderApp({ route: 'FindPwdByIdCard' });
    fill('用户名', 'linxiaoyu');
    await press('下一步');
    // Would be ignored if the lock were still held while the app is open.
    await press('下一步');
    expect(open).toHaveBeenCalledTimes(2);
  });

  test('each visit to the identity app has a sequence of its own, and a failure there sends nothing', async () => {
    // A well-formed answer whose code differs from the one that stands for success.
    sdkControl.answer({ 'idCard.isAvailable': true, 'idCard.init': '{"code":"C0412002"}' });
    await renderApp({ route: 'FindPwdByIdCard' });
    fill('用户名', 'linxiaoyu');
    await press('下一步');
    await press('下一步');

    // The third argument of `init` is the sequence, after the two ids.
    const sequences = sdkControl.calls('idCard.init').map(({ args }) => args[2]);
    expect(new Set(sequences).size).toBe(2);
    // The time takes 8 characters in base 36, so 24 random ones fill the 32. The fake clock has
    // stood still, so the time can be computed here, and the two sequences differ by their random
    // part.
    expect(sequences[0]).toMatch(new RegExp(`^${Date.now().toString(36)}[\\da-zA-Z]{24}$`));
    expect(sandbox.calls(findPwdApi.checkNetworkCard)).toEqual([]);
  });
});
