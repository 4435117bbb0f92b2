import { screen, within } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { bindAuthorizationApi } from '#/core/api/thirdbind/authorize';
import { BindingWay, bindingsApi } from '#/core/api/thirdbind/bindings';
import { sdkControl } from '#/core/platform/sdk/standIns';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, press, touch } from '#/testing/steps';

const expectRow = (name: string, status: string) =>
  expect(within(button(name)).getByText(status)).toBeOnTheScreen();

test('binds QQ and WeChat with what their apps gave, and nothing when the user backs out', async () => {
  await renderApp({ account: 'seller', route: 'ThirdBindSet' });
  // The row of a binding that was undone elsewhere has no id.
  expectRow('QQ登录', '未绑定');

  sdkControl.answer({ 'weChat.authorize': undefined });
  await touch('微信绑定');
  expect(sandbox.calls(bindAuthorizationApi.redirect)).toHaveLength(0);

  sdkControl.answer({
    'qq.login': { oauth_consumer_key: '1101', code: 'qq-unbound', access_token: 'qq-unbound' },
  });
  await touch('QQ登录');
  expectRow('QQ登录', '已绑定');
  expect(sandbox.calls(bindAuthorizationApi.redirect)[0]?.query).toMatchObject(
    Platform.OS === 'ios'
      ? { Source: '10', AppId: '1101', Code: 'qq-unbound', Type: '13', AccessToken: '' }
      : { Source: '11', AppId: '1101', Code: '-1', Type: '13', AccessToken: 'qq-unbound' },
  );
});

test('shows no state that it could not load, and does not bind a bound platform again', async () => {
  sandbox.override(bindingsApi.list, { code: 1, message: '系统繁忙', times: 2 });
  await renderApp({ account: 'buyer', route: 'ThirdBindSet' });
  expect(screen.queryByText('未绑定')).toBeNull();
  await touch('QQ登录');
  await touch('微信绑定');
  expect(screen.getByText('您确定要解除绑定微信登录吗？')).toBeOnTheScreen();
  expectRow('微信绑定', '已绑定');
  expect(sandbox.calls(bindAuthorizationApi.redirect)).toEqual([]);
});

test('shows what became of a change whose answer was lost', async () => {
  await renderApp({ account: 'seller', route: 'ThirdBindSet' });
  sdkControl.answer({ 'weChat.authorize': { code: 'wechat-unbound' } });
  sandbox.override(bindAuthorizationApi.redirect, { loseAnswer: true, times: 1 });
  await touch('微信绑定');
  expectRow('微信绑定', '已绑定');

  jest.useFakeTimers({ now: Date.now() + 1500 });
  sandbox.override(bindingsApi.unbind, { loseAnswer: true, times: 1 });
  await touch('微信绑定');
  await press('确定');
  expectRow('微信绑定', '未绑定');
});

test('a refused unbinding leaves the rows as they are while they are looked at again', async () => {
  await renderApp({ account: 'buyer', route: 'ThirdBindSet' });
  sandbox.override(bindingsApi.unbind, { code: 1, message: '暂时无法解绑' });
  await touch('微信绑定');
  sandbox.hold(bindingsApi.list);
  await press('确定');
  expectRow('微信绑定', '已绑定');
});

test('unbinds the last row of a platform, after naming the user', async () => {
  sandbox.override(bindingsApi.list, {
    data: [
      { Id: 'old', Way: BindingWay.WeChat, BindingId: 'a' },
      { Id: 'wechat-bound', Way: BindingWay.WeChatLogin, BindingId: 'b' },
    ],
    times: 1,
  });
  await renderApp({ account: 'buyer', route: 'ThirdBindSet' });
  await touch('微信绑定');
  expect(screen.getByText('您确定要解除绑定微信登录吗？')).toBeOnTheScreen();
  expect(screen.getByText('linxiaoyu')).toBeOnTheScreen();

  await press('确定');
  expect(screen.getByText('解绑成功')).toBeOnTheScreen();
  expectRow('微信绑定', '未绑定');
  expect(sandbox.world.thirdParties.byId('wechat-bound')?.user).toBeUndefined();
  expect(screen.getAllByText('已绑定')).toHaveLength(2);
  expect(screen.queryByRole('button', { name: '支付宝绑定' })).toBeNull();
});
