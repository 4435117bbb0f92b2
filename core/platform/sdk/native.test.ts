import { NativeModules } from 'react-native';
import { nativeSdk } from '#/core/platform/sdk/native';

test('a build without the native modules answers at once that it has none', async () => {
  nativeSdk.push.start();
  expect(nativeSdk.oneKey.isAvailable()).toBe(false);
  expect(await nativeSdk.oneKey.getPhoneInfo()).toEqual({});
  expect(await nativeSdk.weChat.isInstalled()).toBe(false);
  expect(await nativeSdk.weChat.authorize('scope', 'state')).toBeUndefined();
  expect(await nativeSdk.qq.login('scope')).toBeUndefined();
  expect(await nativeSdk.channel.getChannelName()).toBeUndefined();
  await nativeSdk.cache.clearAppCache();
});

test('callbacks become promises, and a cancelled login is no error', async () => {
  Object.assign(NativeModules, {
    ClearCache: { getAppCacheSize: (answer: (size: string, unit: string) => void) => answer('3.2', 'MB') },
    QQModule: { login: () => Promise.reject(new Error('cancelled')) },
    ChannelModule: { getChannelName: async () => null },
  });
  expect(await nativeSdk.cache.getAppCacheSize()).toEqual({ size: '3.2', unit: 'MB' });
  expect(await nativeSdk.qq.login('get_simple_userinfo')).toBeUndefined();
  expect(await nativeSdk.channel.getChannelName()).toBe('');
});
