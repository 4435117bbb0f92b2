import { act, screen, within } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { accountApi } from '#/core/api/login/account';
import { loginPasswordApi } from '#/core/api/login/loginPassword';
import { payInfoApi } from '#/core/api/newpay/payInfo';
import { profileApi } from '#/core/api/newuser/profile';
import { realNameApi } from '#/core/api/newuser/realName';
import { sellerSettingsApi } from '#/core/api/order/sellerSettings';
import { appVersionApi } from '#/core/api/stainfo/appVersion';
import { publicConfigApi } from '#/core/api/stainfo/publicConfig';
import { bindingsApi } from '#/core/api/thirdbind/bindings';
import { UserInfoChanged } from '#/core/constants/events';
import { DeviceIDKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { goBack } from '#/core/navigation/navigate';
import type { ScreenName } from '#/core/navigation/routes';
import { sdkControl } from '#/core/platform/sdk/standIns';
import { signOut } from '#/core/session/signOut';
import { leaveAndReturn } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, choose, expectTexts, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';
import { awaitedToasts, shownToasts } from '#/testing/toasts';

const byEmail = {
  title: '手机绑定',
  businessType: 'Phone',
  operateType: 'Set',
  verifyWay: 'ByEmail',
  remark: 'sh****@mail.velmora.test',
};

type Row = [title: string, value: string, route: ScreenName, params: Record<string, unknown>];

test.each<[account: string, rows: Row[]]>([
  [
    'newcomer',
    [
      ['手机绑定', '138****0004', 'ChooseIdentityVerifyWithPhone', { title: '手机换绑' }],
      [
        '登录密码',
        '已设置',
        'ChooseIdentityVerifyWithPwd',
        { title: '修改登录密码', businessType: 'LoginPwd' },
      ],
      [
        '支付密码',
        '未设置',
        'ChooseIdentityVerifyWithPwd',
        { title: '设置支付密码', businessType: 'PayPwd' },
      ],
      ['邮箱绑定', '未绑定', 'ChooseIdentityVerifyWithEmail', { title: '邮箱绑定' }],
      ['实名认证', '已实名', 'RealNameCompleted', {}],
    ],
  ],
  [
    'email-only',
    [
      ['手机绑定', '未绑定', 'IdentityVerifyWithEmail', byEmail],
      ['邮箱绑定', '已绑定', 'ChooseIdentityVerifyWithEmail', { title: '邮箱换绑' }],
    ],
  ],
  ['waiting', [['实名认证', '等待审核', 'RealNameCompleted', {}]]],
  ['failed', [['实名认证', '未实名', 'RealNameChooseWay', {}]]],
])('the rows of %s tell the state, and lead to its change', async (account, rows) => {
  const app = await renderApp({ account, route: 'UserBaseInfo' });
  for (const [title, value, route, params] of rows) {
    expectTexts(value);
    await press(title);
    await app.expectRoute(route, params);
    act(goBack);
    await settle();
  }
});

test('a row says nothing before its service does, and keeps its name when that fails', async () => {
  const app = await renderApp({ account: 'newcomer' });
  const release = sandbox.hold(bindingsApi.isBound);
  // The service may send `IsCertificate` as a boolean or a number.
  sandbox.override(realNameApi.certificateStatus, { data: { IsCertificate: true, State: '已认证' } });
  const introduce = sandbox.hold(profileApi.baseInfo);
  await app.navigate('UserBaseInfo');
  expect(button('个人资料')).toBeOnTheScreen();
  await act(introduce);
  await settle();
  expectTexts('已实名');
  expect(within(button(/^手机绑定/)).queryByText('未绑定')).toBeNull();
  await act(release);
  await settle();
  expectTexts('138****0004');

  const { userName } = sandbox.world.users.named('newcomer');
  expectTexts(userName);
  sandbox.override(accountApi.info, { code: 1, message: '繁忙' });
  act(() => appEvents.emit(UserInfoChanged));
  await settle();
  expectTexts(userName);
});

test('a row that waits for its service leaves the others alone', async () => {
  const app = await renderApp({ account: 'buyer', route: 'UserBaseInfo' });
  const release = sandbox.hold(publicConfigApi.get);
  await press('隐私政策');
  await press('安全验证方式');
  await app.expectRoute('SafetyVerifyWay');
  act(release);
  await settle();
  await app.expectRoute('SafetyVerifyWay');
});

test('without a phone or an e-mail address there is no way to bind a phone', async () => {
  const app = await renderApp({ account: 'unbound', route: 'UserBaseInfo' });
  await press('手机绑定');
  expect(shownToasts()).toContain('您还未绑定邮箱');
  await app.expectRoute('UserBaseInfo');
});

test('a success means no login password, and a state without a certificate means no real name', async () => {
  sandbox.override(loginPasswordApi.isSet, { data: true });
  sandbox.override(realNameApi.certificateStatus, { data: { State: '已认证' } });
  await renderApp({ account: 'buyer', route: 'UserBaseInfo' });
  expect(within(button(/^登录密码/)).getByText('未设置')).toBeOnTheScreen();
  expect(within(button(/^实名认证/)).getByText('未实名')).toBeOnTheScreen();
});

test('a login above the page reloads it', async () => {
  await renderApp({ account: 'newcomer', route: 'UserBaseInfo' });
  expectTexts('138****0004');
  sandbox.override(bindingsApi.isBound, { data: { IsBinding: true, BindingID: '139****0009' } });
  act(() => appEvents.emit('UserLoginSuccessNoti'));
  await settle();
  expectTexts('139****0009');
});

test('the voice switch moves only once the service has saved it', async () => {
  await renderApp({ account: 'buyer', route: 'UserBaseInfo' });
  sandbox.override(sellerSettingsApi.saveVoiceNotify, { code: 1, message: '繁忙', times: 1 });
  await choose('switch', '语音通知');
  expect(screen.getByRole('switch')).not.toBeChecked();
  await choose('switch', '语音通知');
  expect(screen.getByRole('switch')).toBeChecked();

  sandbox.override(sellerSettingsApi.saveVoiceNotify, { loseAnswer: true, times: 1 });
  await choose('switch', '语音通知');
  expect(screen.getByRole('switch')).not.toBeChecked();
});

test('the voice switch loads its state again after a failure', async () => {
  sandbox.override(sellerSettingsApi.voiceNotify, { drop: true, times: 1 });
  await renderApp({ account: 'buyer', route: 'UserBaseInfo' });
  await leaveAndReturn();
  expect(screen.getByRole('switch')).not.toBeChecked();
});

test('clearing the cache leaves none', async () => {
  await renderApp({ account: 'buyer', route: 'UserBaseInfo' });
  expectTexts('12.6 MB');
  await press('清除缓存');
  await press('确定');
  expectTexts('0 kB');
  expect(sdkControl.calls('cache.clearAppCache')).toHaveLength(1);
});

test('the newest version says so once', async () => {
  await renderApp({ account: 'buyer', route: 'UserBaseInfo' });
  await press('当前版本');
  await press('当前版本');
  expect(shownToasts()).toEqual(['当前已是最新版本']);
});

test('a newer store build is offered on request, and again after it was put off', async () => {
  sandbox.world.storefront.storeBuild = 'optional';
  await renderApp({ account: 'buyer', route: 'UserBaseInfo', consent: false });
  for (const _ of [1, 2]) {
    await press('当前版本');
    await press('以后再说');
  }
  expect(sdkControl.calls('hotUpdate.sync').map(({ args }) => args)).toEqual([[], []]);
  const { android, ios } = appVersionApi;
  const checks = sandbox.calls(Platform.OS === 'android' ? android : ios);
  expect(checks.map(({ query }) => query)).toEqual([{}, {}, {}]);
});

test('a package for the installed build ends the app when it is put off', async () => {
  const info = { appVersion: '4.0.9', description: '修复问题', isMandatory: false };
  sdkControl.answer({ 'hotUpdate.check': info });
  await renderApp({ account: 'buyer', route: 'UserBaseInfo', consent: false });
  await press('当前版本');
  expectTexts('V4.0.9');
  await press('立即更新');
  expect(screen.queryByText('V4.0.9')).toBeNull();
  expect(sdkControl.calls('hotUpdate.sync')).toMatchObject([
    { args: [{ mayRestart: expect.any(Function) }] },
  ]);
});

test('signing out names the device and leads to the Mine tab', async () => {
  const storage = { [DeviceIDKey]: 'device-1' };
  const app = await renderApp({ account: 'buyer', route: 'UserBaseInfo', storage });
  await press('退出登录');
  await press('确定');
  await app.expectRoute('Mine');
  expect(sandbox.calls(accountApi.signOut)[0]?.body).toMatchObject({ equipmentId: 'device-1' });
});

test('a visitor is asked to log in, and is led to the Mine tab for not doing so', async () => {
  const app = await renderApp({ route: 'UserBaseInfo' });
  await app.expectRoute('Login');
  await press('关闭');
  await app.expectRoute('Mine');
});

test('a reload that is under way at the sign-out does not open the login', async () => {
  jest.useFakeTimers();
  const app = await renderApp({ account: 'buyer', route: 'UserBaseInfo' });
  sandbox.override(profileApi.baseInfo, { delayMs: 500 });
  act(() => appEvents.emit(UserInfoChanged));
  await settle();
  await act(signOut);
  await passTime(1000);
  await app.expectRoute('UserBaseInfo');
});

test('a press on a row that could not be loaded loads it again, and does not take it for missing', async () => {
  const app = await renderApp({ account: 'buyer' });
  sandbox.override(bindingsApi.isBound, { drop: true, times: 2 });
  sandbox.override(realNameApi.certificateStatus, { drop: true, times: 1 });
  await app.navigate('UserBaseInfo');
  await press(/^手机绑定/);
  await app.expectRoute('UserBaseInfo');
  await press(/^手机绑定/);
  await app.expectRoute('ChooseIdentityVerifyWithPhone');
  act(goBack);
  await settle();
  await press(/^实名认证/);
  await app.expectRoute('RealNameCompleted');
});

test('the rows show without the profile, which loads on return', async () => {
  const app = await renderApp({ account: 'buyer' });
  sandbox.override(profileApi.baseInfo, { drop: true, times: 1 });
  await app.navigate('UserBaseInfo');
  await settle();
  expectTexts('138****0001');
  expect(screen.queryByText('星河旅人')).toBeNull();
  await leaveAndReturn();
  expectTexts('星河旅人');
});

test('a repeated refusal is shown once, not on every return', async () => {
  jest.useFakeTimers();
  sandbox.override(payInfoApi.hasPayPassword, { code: 1, message: '系统繁忙' });
  await renderApp({ account: 'buyer', route: 'UserBaseInfo' });
  expect(await awaitedToasts()).toEqual(['系统繁忙']);
  await passTime(5000);
  const asked = sandbox.calls(payInfoApi.hasPayPassword).length;
  await leaveAndReturn();
  expect(await awaitedToasts()).toEqual([]);
  expect(sandbox.calls(payInfoApi.hasPayPassword)).toHaveLength(asked + 1);
});

test('an ended session opens the login once, and not again after the user has cancelled it', async () => {
  const app = await renderApp({ account: 'buyer' });
  sandbox.act('revoke-session', { account: 'buyer' });
  await app.navigate('UserBaseInfo');
  await app.expectRoute('Login');
  await press('关闭');
  await settle();
  await leaveAndReturn();
  expect(app.routeNames()).not.toContain('Login');
});
