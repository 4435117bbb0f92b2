import { DeviceEventEmitter } from 'react-native';
import { device } from '#/core/platform/device';
import { nativeModule } from '#/core/platform/sdk/nativeModule';
import { system } from '#/core/platform/sdk/system';
import type { Sdk } from '#/core/platform/sdk/types';

const push = nativeModule('PushModule');
const crash = nativeModule('BuglyReportModule');
const scriptCrash = nativeModule('ScriptCrashModule');
const oneKey = nativeModule('ShanYanSDKModule');
const qq = nativeModule('QQModule');
const weChat = nativeModule('WeChatModule');
const oaid = nativeModule('OaidModule');
const launchAd = nativeModule('LaunchAdModule');
const backgroundTimer = nativeModule('BackgroundTimerModule');
const channel = nativeModule('ChannelModule');
const cache = nativeModule('ClearCacheModule', 'ClearCache');
const grayScreen = nativeModule('GrayScreenModule');
const idCard = nativeModule('IdCardMoudle');
const updater = nativeModule('UpDataModule');

const GRAY_SCREEN_METHODS = {
  ios: { on: 'setGrayScreenEnabled', off: 'setGrayScreenDisable' },
  android: { on: 'setGrayScreenY', off: 'setGrayScreenN' },
};

/**
 * Each facility bound to its native module. A browser has no native modules, so there every call returns at once and
 * does nothing.
 */
export const nativeSdk: Sdk = {
  ...system,
  on(name, listener) {
    const subscription = DeviceEventEmitter.addListener(name, listener);
    return () => subscription.remove();
  },
  push: {
    startBridge: nativeModule('EventEmitter').send('someMethod'),
    init: nativeModule('UmengMOudle').send('init'),
    configure: push.send('init'),
    start: push.send('start'),
  },
  nativeCrash: {
    initCrash: crash.send('initCrash'),
    initBuglyWithVersion: crash.send('initBuglyWithVersion'),
  },
  scriptCrash: {
    init: scriptCrash.send('init'),
    captureException: scriptCrash.send('captureException'),
    traceScreen: scriptCrash.send('traceScreen'),
    setUser: scriptCrash.send('setUser'),
  },
  oneKey: {
    isAvailable: oneKey.isAvailable,
    protocolUrl: oneKey.send('protocolUrl'),
    init: async (appId) => (await oneKey.askByCallback('init', [appId], [{}]))[0],
    isMobileEnableNet: oneKey.ask('isMobileEnableNet', false),
    getPhoneInfo: async () => (await oneKey.askByCallback<[object]>('getPhoneInfo', [], [{}]))[0] ?? {},
    setAuthThemeConfig: oneKey.send('setAuthThemeConfig'),
    openLoginAuth: oneKey.send('openLoginAuth'),
    clearScripCache: oneKey.send('clearScripCache'),
    finishAuthActivity: oneKey.send('finishAuthActivity'),
  },
  qq: {
    init: qq.send('init'),
    isInstalled: qq.ask('isInstalled', false),
    login: qq.ask('login', undefined),
    share: qq.send('share'),
  },
  weChat: {
    registerApp: weChat.send('registerApp'),
    isInstalled: weChat.ask('isInstalled', false),
    authorize: weChat.ask('authorize', undefined),
    share: weChat.send('share'),
  },
  oaid: { isAvailable: oaid.isAvailable, init: oaid.ask('init', {}), read: oaid.ask('getOaid', '') },
  launchAd: { init: launchAd.send('init'), showImage: launchAd.ask('showImage', undefined) },
  badge: { initCleanPushNum: nativeModule('CleanPushNumModule').send('initCleanPushNum') },
  backgroundTimer: { start: backgroundTimer.send('start'), stop: backgroundTimer.send('stop') },
  channel: { getChannelName: () => channel.ask('getChannelName', channel.isAvailable() ? '' : undefined)() },
  cache: {
    async getAppCacheSize() {
      const [size, unit] = await cache.askByCallback<[number, string]>('getAppCacheSize', [], [0, 'B']);
      return { size, unit };
    },
    async clearAppCache() {
      await cache.askByCallback('clearAppCache', [], []);
    },
  },
  grayScreen: {
    setEnabled(enabled) {
      if (device.os !== 'web') grayScreen.send(GRAY_SCREEN_METHODS[device.os][enabled ? 'on' : 'off'])();
    },
  },
  idCard: {
    isAvailable: idCard.isAvailable,
    init: async (...args) => (await idCard.askByCallback<[string]>('init', args, ['']))[0],
  },
  appUpdate: { isAvailable: updater.isAvailable, requestWrite: updater.send('requestWrite') },
};
