import { act, screen } from '@testing-library/react-native';
import { loginPasswordApi } from '#/core/api/login/loginPassword';
import { payPasswordApi } from '#/core/api/newpay/payPassword';
import { SendWay } from '#/core/api/thirdbind/boundCode';
import { UserInfoChanged } from '#/core/constants/events';
import { listenTo } from '#/testing/events';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, expectTexts, fill, press } from '#/testing/steps';
import { passTime } from '#/testing/time';

const named = (account: string) => sandbox.world.users.named(account);

/** Sends a code, on step 1. */
async function sendCode(codeName: string) {
  await press('发送验证码');
  fill(codeName, sandbox.world.inbox.all().at(-1)?.code ?? '');
}

/** Submits a new password, on step 2. Waits first, since presses within 1.5 seconds of each other count as one. */
async function submit([field, repeat]: readonly [string, string], password: string, repeated = password) {
  fill(field, password);
  fill(repeat, repeated);
  await passTime(1500);
  await press('下一步');
}

const FIRST_PAY = ['设置支付密码', '确认支付密码'] as const;
const NEW_PAY = ['新支付密码', '确认新密码'] as const;
const NEW_LOGIN = ['新登录密码', '确认新密码'] as const;

beforeEach(() => jest.useFakeTimers());

test.each([
  ['buyer', 'PayPwd', '手机验证码', 'Change'],
  ['newcomer', 'PayPwd', '手机验证码', 'Set'],
  ['passwordless', 'LoginPwd', '手机验证码', 'Set'],
  ['email-only', 'LoginPwd', '邮箱验证码', 'Change'],
] as const)('%s proves a %s by %s', async (account, businessType, way, operateType) => {
  const app = await renderApp({
    account,
    route: 'ChooseIdentityVerifyWithPwd',
    params: { title: '密码', businessType },
  });
  await press(way);
  await app.expectRoute('IdentityVerifyWithPwd', { title: '密码', businessType, operateType });
});

test('a password may be guarded by a face check alone, or by nothing that the account has', async () => {
  const params = { businessType: 'PayPwd' } as const;
  const app = await renderApp({ account: 'guarded', route: 'ChooseIdentityVerifyWithPwd', params });
  expectTexts('支付宝人脸认证');
  expect(screen.queryByText('手机验证码')).toBeNull();

  await sandbox.signIn('unbound');
  await app.navigate('ChooseIdentityVerifyWithPwd', { businessType: 'LoginPwd' });
  expectTexts('暂无可用的验证方式');
});

test('a pay password of any characters is set as it was typed', async () => {
  const changed = listenTo(UserInfoChanged);
  const params = { businessType: 'PayPwd', operateType: 'Set', verifyWay: 'ByPhone' } as const;
  const app = await renderApp({ account: 'newcomer', route: 'IdentityVerifyWithPwd', params });
  await sendCode('手机验证码');
  await press('下一步');
  await app.expectRoute('InputPwdAndVerify', params);
  for (const field of FIRST_PAY) expect(screen.getByLabelText(field)).toHaveProp('autoComplete', 'off');

  await submit(FIRST_PAY, 'a&b%', 'a&b%=');
  expectTexts('两次密码输入不一致');
  await submit(FIRST_PAY, 'a&b%');
  expectTexts('支付密码格式不正确');
  const password = ' a&b%=#+"密 码?/';
  await submit(FIRST_PAY, password);
  expect(named('newcomer').payPassword).toBe(password);
  expect(changed).toHaveBeenCalledTimes(1);
  await app.expectRoute('BindingSuccess', params);
  expect(app.routeNames()).not.toContain('InputPwdAndVerify');
});

test('a login password by e-mail needs the holder, and a proof that still counts', async () => {
  const params = { businessType: 'LoginPwd', operateType: 'Change', verifyWay: 'ByEmail' } as const;
  const app = await renderApp({ account: 'email-only', route: 'IdentityVerifyWithPwd', params });
  const { realName, idNumber } = named('email-only');
  await sendCode('邮箱验证码');
  fill('您的真实姓名', '沈若溪');
  fill('身份证号码', idNumber);
  await press('下一步');
  expectTexts('姓名或身份证号码不正确');
  fill('您的真实姓名', realName);
  await passTime(1500);
  await press('下一步');
  expect(sandbox.calls(loginPasswordApi.proveForNew).at(-1)?.query).toMatchObject({
    VerifyWay: String(SendWay.Email),
    RealName: realName,
    IdCardNo: idNumber,
  });

  await submit(NEW_LOGIN, 'abc_123');
  expectTexts('登录密码格式不正确');
  await act(() => sandbox.act('expire-step-proofs', { account: 'email-only' }));
  await submit(NEW_LOGIN, 'abcDEF123');
  expectTexts('身份验证失效！需要重新验证');
  await app.expectRoute('IdentityVerifyWithPwd');
  expect(screen.getByLabelText('邮箱验证码')).toHaveDisplayValue('');
  expect(named('email-only').password).toBe('velmora123');
});

test('after a lost answer, the user reads that the new password may be in force', async () => {
  const token = sandbox.world.stepProofs.give(named('buyer'), 'new login password');
  const params = { businessType: 'LoginPwd', operateType: 'Change', token } as const;
  await renderApp({ account: 'buyer', route: 'InputPwdAndVerify', params });
  sandbox.override(loginPasswordApi.setNew, { loseAnswer: true, times: 1 });
  await submit(NEW_LOGIN, 'abcDEF123');
  expect(named('buyer').password).toBe('abcDEF123');
  await submit(NEW_LOGIN, 'abcDEF123');
  expectTexts('新密码可能已经生效，如未生效请重新验证');
});

test('a user who leaves before the answer to a new password is lost reads that it may be in force', async () => {
  const token = sandbox.world.stepProofs.give(named('buyer'), 'new pay password');
  const params = { businessType: 'PayPwd', operateType: 'Change', token } as const;
  await renderApp({ account: 'buyer', route: 'InputPwdAndVerify', params });
  sandbox.override(payPasswordApi.setNew, { loseAnswer: true, delayMs: 3000 });
  await submit(NEW_PAY, 'new secret');
  await press('返回');
  await passTime(4000);
  expectTexts('新密码可能已经生效，如未生效请重新验证');
});

test('a guarded pay password changes only with both tokens of a face check', async () => {
  const { stepProofs, faceChecks } = sandbox.world;
  const user = named('guarded');
  const securityToken = `newpay-${stepProofs.demand(user, 'new pay password')}`;
  faceChecks.pass(user, securityToken, 0);
  const token = faceChecks.queryToken(user, securityToken);
  const code = stepProofs.give(user, 'new pay password');

  const params = { businessType: 'PayPwd', operateType: 'Change', verifyWay: 'ZhiMa' } as const;
  const app = await renderApp({ account: 'guarded', route: 'CdkExchange' });
  for (const proof of [{ token: code }, { token, securityToken }, { token, faceCertToken: token }]) {
    await app.navigate('InputPwdAndVerify', { ...params, ...proof });
    await submit(NEW_PAY, 'new secret');
    expect(user.payPassword).toBe('258369');
  }
  await app.navigate('InputPwdAndVerify', { ...params, token, securityToken, faceCertToken: token });
  expect(button('下一步')).toBeDisabled();
  await submit(NEW_PAY, 'new secret');
  expect(user.payPassword).toBe('new secret');
  expect(sandbox.calls(payPasswordApi.setNew)).toHaveLength(4);
});
