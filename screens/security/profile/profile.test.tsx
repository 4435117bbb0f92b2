import { screen } from '@testing-library/react-native';
import { accountApi } from '#/core/api/login/account';
import { profileApi } from '#/core/api/newuser/profile';
import { SignedInUserKey } from '#/core/constants/storageKeys';
import { storage } from '#/core/platform/storage';
import { listenTo } from '#/testing/events';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, expectTexts, fill, press } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { awaitedToasts, shownToasts } from '#/testing/toasts';
import { FIELDS } from './fields';

test.each([
  ['SetUserName', ['abc_', 'a'.repeat(20)], ['abc', 'a'.repeat(21), 'ab-cd', '星河旅人']],
  ['SetNickName', ['星河', '星'.repeat(20)], ['星', '  ', '星'.repeat(21)]],
  ['SetQQ', ['12345', '1'.repeat(15)], ['1234', '1'.repeat(16), '12345a']],
] as const)('%s takes %j and refuses %j', (type, right, wrong) => {
  const { isRight } = FIELDS[type];
  expect(right.filter((text) => !isRight(text))).toEqual([]);
  expect(wrong.filter(isRight)).toEqual([]);
});

test('a user name that may not change leads nowhere', async () => {
  const app = await renderApp({ account: 'buyer', route: 'UserInfoSetting' });
  expectTexts('linxiaoyu', '13800000001');
  expect(screen.queryByRole('button', { name: '用户名' })).toBeNull();
  await press('昵称');
  await app.expectRoute('UserBaseInfoSetting', { type: 'SetNickName', content: '星河旅人' });
});

test('a new avatar reloads the profile once for each screen that shows it', async () => {
  await renderApp({ account: 'buyer', route: 'UserInfoSetting' });
  // This screen and 我的, which lies under it.
  expect(sandbox.calls(profileApi.baseInfo)).toHaveLength(2);
  await press('头像');
  await press('头像2');
  expect(sandbox.calls(profileApi.baseInfo)).toHaveLength(4);
});

test('a wrong text is kept and not sent; a right one goes out alone, and closes the screen', async () => {
  const changed = listenTo('UserInfoChanged');
  const app = await renderApp({ account: 'buyer' });
  await app.navigate('UserBaseInfoSetting', { type: 'SetQQ' });
  fill('请输入常用联系QQ', '1234');
  await press('提交');
  expect(shownToasts()).toEqual(['QQ号码格式不正确']);
  expect(screen.getByDisplayValue('1234')).toBeOnTheScreen();

  await app.navigate('Home');
  await app.navigate('UserBaseInfoSetting', { type: 'SetQQ', content: '12345' });
  fill('请输入常用联系QQ', '123456');
  await press('提交');
  await app.expectRoute('Home');
  expect(sandbox.calls(profileApi.change).map(({ body }) => body)).toMatchObject([
    { UserName: '', Code: '', NickName: '', PhoneNum: '*', QQ: '123456' },
  ]);
  expect(changed).toHaveBeenCalledTimes(1);
});

test('a user is known by their new name, also when the answer to the change was lost', async () => {
  await renderApp({ account: 'newcomer', route: 'UserInfoSetting' });
  sandbox.override(accountApi.rename, { loseAnswer: true, times: 1 });
  await press(/^用户名/);
  fill('请输入用户名', 'xinghe_2026');
  await press('提交');
  expect(await storage.get(SignedInUserKey)).toBe('xinghe_2026');
});

test('the former value is sent when another one may have been saved without an answer', async () => {
  jest.useFakeTimers();
  const app = await renderApp({ account: 'buyer' });
  await app.navigate('UserBaseInfoSetting', { type: 'SetQQ', content: '12345' });
  sandbox.override(profileApi.change, { loseAnswer: true, times: 1 });
  fill('请输入常用联系QQ', '123456');
  await press('提交');
  await passTime(1500);
  fill('请输入常用联系QQ', '12345');
  await press('提交');
  expect(sandbox.calls(profileApi.change).at(-1)?.body).toMatchObject({ QQ: '12345' });
  await app.expectRoute('Home');
});

test('after a lost answer, the former contact phone is not taken for unchanged', async () => {
  jest.useFakeTimers();
  await renderApp({ account: 'buyer', route: 'UserInfoPhoneSetting', params: { phone: '13800000001' } });
  fill('手机号码', '13911112222');
  await press('提交');
  fill('手机验证码', '123456');
  sandbox.override(profileApi.change, { drop: true, times: 1 });
  await passTime(1500);
  await press('提交');
  fill('手机号码', '');
  fill('手机号码', '13800000001');
  await passTime(1500);
  await press('提交');
  expect(sandbox.calls(profileApi.testContactPhone)).toHaveLength(2);
});

test('an unchanged value closes the screen without a request', async () => {
  const app = await renderApp({ account: 'buyer' });
  await app.navigate('UserBaseInfoSetting', { type: 'SetNickName', content: '星河旅人' });
  await press('提交');
  await app.expectRoute('Home');
  await app.navigate('UserInfoPhoneSetting', { phone: '13800000001' });
  await press('提交');
  await app.expectRoute('Home');
  expect([...sandbox.calls(profileApi.change), ...sandbox.calls(profileApi.testContactPhone)]).toEqual([]);
});

test('a new contact phone needs a code of six digits, which goes with the number', async () => {
  await renderApp({ account: 'buyer', route: 'UserInfoPhoneSetting', params: { phone: '13800000001' } });
  fill('手机号码', '13911112222');
  await press('提交');
  fill('手机验证码', '12345');
  expect(button('提交')).toBeDisabled();
  fill('手机验证码', '123456');
  expect(button('提交')).toBeEnabled();

  fill('手机号码', '');
  expect(screen.queryByLabelText('手机验证码')).toBeNull();
  expect(button('提交')).toBeDisabled();
});

test.each([
  ['1391111222', '手机号码格式错误'],
  ['13800000002', '该手机号码已被其他用户使用'],
])('the contact phone %s is refused: %s', async (phone, message) => {
  jest.useFakeTimers();
  await renderApp({ account: 'buyer', route: 'UserInfoPhoneSetting' });
  fill('手机号码', phone);
  await press('提交');
  expect(await awaitedToasts()).toEqual([message]);
});
