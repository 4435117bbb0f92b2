import { act, screen } from '@testing-library/react-native';
import { VerifyWay, verifyConfigurationApi } from '#/core/api/securityverify/configuration';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, fill, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const CODE_QUESTION = '您确定要更换安全验证方式吗？';
const radio = (name: string) => screen.getByRole('radio', { name });
const changes = () => sandbox.calls(verifyConfigurationApi.setDefault).map(({ query }) => query);

test('the pay password takes over with a code, even when the answer is lost', async () => {
  jest.useFakeTimers();
  await renderApp({ account: 'seller', route: 'SafetyVerifyWay' });
  expect(radio('手机验证码')).toBeChecked();

  await choose('radio', '支付密码');
  await press('确定');
  expect(screen.getByText('请输入手机验证码')).toBeOnTheScreen();
  expect(changes()).toHaveLength(0);

  await press('获取验证码');
  const code = sandbox.world.inbox.all().at(-1)?.code ?? '';
  fill('验证码', code);
  sandbox.override(verifyConfigurationApi.setDefault, { loseAnswer: true, times: 1 });
  await passTime(1000);
  await press('确定');
  expect(radio('支付密码')).toBeChecked();
  expect(screen.queryByText(CODE_QUESTION)).toBeNull();
  expect(changes()).toMatchObject([{ DefaultWay: '2', verifyCode: code }]);
});

test('a code dialog that opens again goes on counting down', async () => {
  jest.useFakeTimers();
  await renderApp({ account: 'seller', route: 'SafetyVerifyWay' });
  await choose('radio', '支付密码');
  await press('获取验证码');
  await press('取消');
  await passTime(5000);
  await choose('radio', '支付密码');
  expect(screen.getByRole('button', { name: '55s后重新获取' })).toBeDisabled();
});

test('a way that was changed without an answer shows at the next try', async () => {
  jest.useFakeTimers();
  await renderApp({ account: 'seller', route: 'SafetyVerifyWay' });
  await choose('radio', '支付密码');
  await press('获取验证码');
  fill('验证码', sandbox.world.inbox.all().at(-1)?.code ?? '');
  sandbox.override(verifyConfigurationApi.setDefault, { loseAnswer: true, times: 1 });
  sandbox.override(verifyConfigurationApi.getDefault, { drop: true, times: 1 });
  await passTime(1000);
  await press('确定');
  expect(screen.getByText(CODE_QUESTION)).toBeOnTheScreen();
  await passTime(1000);
  await press('确定');
  expect(radio('支付密码')).toBeChecked();
  expect(screen.queryByText(CODE_QUESTION)).toBeNull();
});

test('a late answer checks the way that was sent, and leaves the dialog opened since', async () => {
  const { verification, users } = sandbox.world;
  verification.setDefaultWay(users.named('buyer'), VerifyWay.Email);
  await renderApp({ account: 'buyer', route: 'SafetyVerifyWay' });
  for (const name of ['手机验证码', '支付密码']) expect(radio(name)).not.toBeChecked();

  const release = sandbox.hold(verifyConfigurationApi.setDefault);
  await choose('radio', '手机验证码');
  await press('确定');
  await choose('radio', '支付密码');
  act(release);
  await settle();
  expect(radio('手机验证码')).toBeChecked();
  expect(screen.getByText(CODE_QUESTION)).toBeOnTheScreen();
  expect(changes()).toEqual([{ DefaultWay: '1' }]);
});

test.each([
  { account: 'email-only', missing: '手机验证码', status: '未绑定' },
  { account: 'newcomer', missing: '支付密码', status: '未设置' },
])('$account cannot choose $missing', async ({ account, missing, status }) => {
  await renderApp({ account, route: 'SafetyVerifyWay' });
  expect(screen.getByText(status)).toBeOnTheScreen();
  expect(radio(missing)).toBeDisabled();
});
