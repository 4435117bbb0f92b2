import { advertsApi } from '#/core/api/da/adverts';
import { channelApi } from '#/core/api/report/channel';
import { pushDevicesApi } from '#/core/api/velpush/devices';
import { SendRemoteNoti } from '#/core/constants/events';
import { RSAPublicKey, UserFirstAgreeKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { appState } from '#/core/platform/appState';
import { device } from '#/core/platform/device';
import { sdkControl } from '#/core/platform/sdk/standIns';
import { storage } from '#/core/platform/storage';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { settle } from '#/testing/time';

const isAndroid = device.os === 'android';
const onAndroid = isAndroid ? describe : () => {};
const onIos = isAndroid ? () => {} : describe;

const OUTSIDE_SDK = /^(push|nativeCrash|oneKey|weChat|qq|oaid|launchAd)\./;
const started = () =>
  sdkControl
    .calls()
    .map(({ name }) => name)
    .filter((name) => OUTSIDE_SDK.test(name) && name !== 'oaid.read');

async function consent() {
  await storage.set(UserFirstAgreeKey, 'true');
  appEvents.emit(UserFirstAgreeKey);
  await settle();
}

test('before consent the login key is fetched, but nothing is reported', async () => {
  await renderApp({ consent: false });
  const reports = () => [channelApi.insertActivation, pushDevicesApi.saveVisit].flatMap(sandbox.calls);
  expect(await storage.get(RSAPublicKey)).toContain('PUBLIC KEY');
  expect(reports()).toEqual([]);
  expect(sdkControl.calls('scriptCrash.')).toEqual([]);

  await consent();
  expect(reports()).toHaveLength(2);
  expect(sdkControl.calls('scriptCrash.init')).toMatchObject([{ args: [{ dist: '328' }] }]);
});

test('an error that nothing caught is reported without its secrets, and still reaches the runtime', async () => {
  const usualHandler = jest.fn();
  const handlerBefore = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler(usualHandler);
  await renderApp({ consent: false });
  await consent();
  const handler = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler(handlerBefore);

  const error = new Error('GET /Api/X?Token=SECRET');
  handler(error, true);
  expect(sdkControl.calls('scriptCrash.captureException')).toMatchObject([
    { args: [{ message: 'GET /Api/X' }] },
  ]);
  expect(usualHandler).toHaveBeenCalledWith(error, true);
});

test.each([undefined, 'buyer'])('the push token is registered for its user (%s)', async (account) => {
  await renderApp({ account });
  sdkControl.raise('register', { deviceToken: 'device-1' });
  await settle();
  const sent = sandbox.calls(isAndroid ? pushDevicesApi.saveAndroid : pushDevicesApi.saveIos).at(-1);
  expect(sent?.query).toMatchObject({ equipmentId: 'device-1' });
  expect(sent?.account).toBe(account);
});

test('only a tapped notification is handed on', async () => {
  await renderApp();
  const heard = jest.fn();
  appEvents.on(SendRemoteNoti, heard);
  const custom = { ExtraData: { kind: 'none' } };
  sdkControl.raise('remoteNotification', { clicked: false, custom });
  sdkControl.raise('remoteNotification', { clicked: true, custom });
  expect(heard.mock.calls).toEqual([[isAndroid ? custom : custom.ExtraData]]);
});

onAndroid('Android', () => {
  const IN_ORDER = [
    'push.startBridge',
    'push.init',
    'push.configure',
    'push.start',
    'nativeCrash.initCrash',
    'oneKey.protocolUrl',
    'oneKey.init',
    'weChat.registerApp',
    'qq.init',
    'oaid.init',
  ];

  test('no SDK starts before consent; then all do, in order and once', async () => {
    await renderApp({ consent: false });
    appEvents.emit(UserFirstAgreeKey);
    await settle();
    expect(started()).toEqual([]);

    await consent();
    await consent();
    expect(started()).toEqual(IN_ORDER);
  });

  test.each([
    ['4.0.2', ['splash.hide']],
    ['4.0.3', ['push.startBridge', 'splash.hide']],
    ['4.0.4', ['push.startBridge', 'splash.hide', 'badge.initCleanPushNum']],
    ['4.0.6', ['push.startBridge', 'splash.hide', 'badge.initCleanPushNum', 'scriptCrash.init']],
  ])('version %s is asked only for what it has', async (version, expected) => {
    Object.assign(device, { version });
    await renderApp();
    appState.set('background');
    await settle();
    const guarded = ['push.startBridge', 'splash.hide', 'badge.initCleanPushNum', 'scriptCrash.init'];
    expect(guarded.filter((name) => sdkControl.calls(name).length > 0)).toEqual(expected);
  });

  test('a refused OAID certificate is replaced by that of the report service', async () => {
    sdkControl.answer({ 'oaid.init': { code: '1008616' } });
    sandbox.override(channelApi.appCertificate, { data: 'fresh certificate' });
    await renderApp();
    expect(sdkControl.calls('oaid.init').slice(1)).toMatchObject([{ args: ['fresh certificate'] }]);
  });

  test('a notification from the native part opens its screen once, although Home is there already', async () => {
    const app = await renderApp({ account: 'buyer' });
    sdkControl.raise('pushEvent', { param: { extra: { sysType: 1 } } });
    appEvents.emit('NotificationStored');
    await settle();
    expect(app.routeNames()).toEqual(['Tabbar', 'SystemMessage']);
  });

  test('one interval keeps the script alive while the app is away', async () => {
    await renderApp();
    for (const state of ['inactive', 'background', 'active'] as const) appState.set(state);
    expect(sdkControl.calls('backgroundTimer.')).toEqual([
      { name: 'backgroundTimer.start', args: [500] },
      { name: 'backgroundTimer.stop', args: [] },
    ]);
  });

  test('screens are traced by name, without their parameters', async () => {
    const app = await renderApp();
    await app.navigate('FindPasswordSetNewPassword', { token: 'secret' });
    expect(sdkControl.calls('scriptCrash.traceScreen').at(-1)?.args).toEqual(['FindPasswordSetNewPassword']);
  });
});

onIos('iOS', () => {
  test('push, WeChat and crash reports start at load, and QQ on consent', async () => {
    await renderApp({ consent: false });
    const atLoad = [
      'nativeCrash.initBuglyWithVersion',
      'launchAd.init',
      'push.configure',
      'push.start',
      'weChat.registerApp',
    ];
    expect(started()).toEqual(atLoad);
    await consent();
    expect(started()).toEqual([...atLoad, 'nativeCrash.initCrash', 'qq.init']);
  });

  test('QQ and the crash client start in every later run, too', async () => {
    await renderApp();
    for (const name of ['qq.init', 'scriptCrash.init'] as const)
      expect(sdkControl.calls(name)).toHaveLength(1);
  });

  test('the launch advert shows the first picture', async () => {
    sandbox.override(advertsApi.byType, {
      data: [{ AdInfosModels: [{ ImgUrl: '//img.velmora.test/a.png' }] }],
    });
    await renderApp();
    expect(sdkControl.calls('launchAd.showImage')).toMatchObject([
      { args: [{ imageNameOrURLString: 'https://img.velmora.test/a.png', duration: 5 }] },
    ]);
  });
});
