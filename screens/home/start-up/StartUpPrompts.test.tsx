import { act, fireEvent, screen, userEvent, within } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { Linking, Platform } from 'react-native';
import { appVersionApi } from '#/core/api/stainfo/appVersion';
import { publicConfigApi } from '#/core/api/stainfo/publicConfig';
import { APPLY_NOTICE_DATE } from '#/core/constants/storageKeys';
import { navigationRef } from '#/core/navigation/navigationRef';
import { sdkControl } from '#/core/platform/sdk/standIns';
import type { HotUpdateOptions } from '#/core/platform/sdk/types';
import { storage } from '#/core/platform/storage';
import { leaveAndReturn } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { passTime, settle } from '#/testing/time';

const isAndroid = Platform.OS === 'android';
const versionCall = isAndroid ? appVersionApi.android : appVersionApi.ios;
const button = (name: string) => screen.queryByRole('button', { name });

async function press(name: string) {
  await userEvent.press(screen.getByRole('button', { name }));
  await passTime(300);
}

beforeEach(() => {
  jest.useFakeTimers();
});

test('the consent comes first, then the update, then the advert', async () => {
  Object.assign(sandbox.world.storefront, { hasPopUpAdvert: true, storeBuild: 'optional' });
  await renderApp({ consent: false });
  await passTime(2500);
  expect(sandbox.calls(versionCall)).toEqual([]);
  expect(button('查看活动')).toBeNull();

  await press('同意');
  expect(button('查看活动')).toBeNull();
  await press('以后再说');
  expect(sdkControl.calls('hotUpdate.sync')).toHaveLength(1);
  expect(sdkControl.calls('app.exit')).toEqual([]);
  expect(button('查看活动')).toBeOnTheScreen();
});

test.each([
  ['comes without a word, and waits for the next start', false],
  ['is asked for, which an iPhone does at once, unless the user has gone on', true],
])('a script update that %s', async (_, isMandatory) => {
  const info = { appVersion: '4.0.9', description: '修复问题', isMandatory };
  sdkControl.answer({ 'hotUpdate.check': info });
  const app = await renderApp();
  await passTime(300);
  if (isMandatory) await press('立即更新');
  const restarts = () =>
    sdkControl
      .calls('hotUpdate.sync')
      .map(({ args }) => (args[0] as HotUpdateOptions).mayRestart?.() ?? false);
  expect(restarts()).toEqual([isMandatory && !isAndroid]);
  await app.navigate('CdkExchange');
  expect(restarts()).toEqual([false]);
});

test('an advert whose picture fails can only be closed', async () => {
  sandbox.world.storefront.hasPopUpAdvert = true;
  await renderApp();
  await passTime(2500);
  fireEvent(within(screen.getByRole('button', { name: '查看活动' })).UNSAFE_getByType(Image), 'error');
  expect(button('查看活动')).toBeNull();
  await press('关闭');
  expect(button('关闭')).toBeNull();
});

test('the consent stays when its document cannot be opened, and refusing it ends the app', async () => {
  sandbox.override(publicConfigApi.get, { data: [] });
  await renderApp({ consent: false });
  await userEvent.press(screen.getByText('《隐私政策》'));
  await passTime(300);

  await press('不同意');
  expect(sdkControl.calls('app.exit')).toHaveLength(1);
  if (!isAndroid) expect(screen.queryByText('首页')).toBeNull();

  await leaveAndReturn();
  await passTime(300);
  expect(button('同意')).toBeOnTheScreen();
});

test('a forced update outlasts a rebuilding of the tabs, which checks nothing again', async () => {
  const AppDownloadUrl = isAndroid ? '//store.example/app' : 'https://store.example/app';
  sandbox.override(versionCall, { data: { AppVersion: '9.0.0', AppDownloadUrl } });
  await renderApp();
  act(() => navigationRef.reset({ routes: [{ name: 'Tabbar' }] }));
  await settle();
  expect(sandbox.calls(versionCall)).toHaveLength(1);
  expect(sdkControl.calls('hotUpdate.restartIfDue')).toHaveLength(1);

  await press('立即更新');
  if (isAndroid)
    expect(sdkControl.calls('appUpdate')[0]?.args).toEqual(['https://store.example/app', '9.0.0']);
  else expect(Linking.openURL).toHaveBeenCalledWith('https://store.example/app');
  await press('以后再说');
  expect(sdkControl.calls('app.exit')).toHaveLength(1);

  await leaveAndReturn();
  await passTime(300);
  sdkControl.answer({ 'appUpdate.isAvailable': false });
  await press('立即更新');
  expect(Linking.openURL).toHaveBeenLastCalledWith('https://store.example/app');
});

if (isAndroid) {
  test.each([
    ['denied', true],
    ['unavailable', false],
  ] as const)('the invisible permission page closes on the answer "%s"', async (answer, isDated) => {
    sdkControl.answer({
      'notifications.checkPermission': 'denied',
      'notifications.requestPermission': answer,
    });
    const app = await renderApp();
    await app.expectRoute('NotionPermisonView', { isRequest: true });
    await passTime(200);
    await app.expectRoute('Home');
    expect((await storage.get(APPLY_NOTICE_DATE)) !== null).toBe(isDated);
  });
}
