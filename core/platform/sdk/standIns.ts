/** The SDKs of sandbox builds and tests: they record their calls and answer as they are told. */
import { createEmitter } from '#/core/events/createEmitter';
import { device } from '#/core/platform/device';
import { askStandInPage, posesWithMobileData } from '#/core/platform/sdk/standInPages';
import type { Facilities, OneKeyStatus, Sdk, SdkEvents } from '#/core/platform/sdk/types';

/** An operation by its full name, such as "qq.login". */
type Operation = { [F in keyof Facilities]: `${F}.${keyof Facilities[F] & string}` }[keyof Facilities];

type AnswerOf<Name> = Name extends `${infer F extends keyof Facilities}.${infer Method}`
  ? Facilities[F][Method & keyof Facilities[F]] extends (...args: never[]) => infer Result
    ? Awaited<Result>
    : never
  : never;

export type SdkAnswers = { [Name in Operation]?: AnswerOf<Name> };

interface SdkCall {
  name: Operation;
  args: unknown[];
}

declare global {
  /** Answers that must hold from the first line of start-up; a browser test sets them before the page loads. */
  var velmoraSdkAnswers: SdkAnswers | undefined;
}

let calls: SdkCall[] = [];
let answers: SdkAnswers = { ...globalThis.velmoraSdkAnswers };
const events = createEmitter<SdkEvents>();

function answerTo<Name extends Operation>(name: Name, usual: AnswerOf<Name>) {
  return name in answers ? (answers[name] as AnswerOf<Name>) : usual;
}

const records =
  (name: Operation) =>
  (...args: unknown[]) => {
    calls.push({ name, args });
  };

const replies =
  <Name extends Operation>(name: Name, usual: AnswerOf<Name>) =>
  async (...args: unknown[]) => {
    calls.push({ name, args });
    return answerTo(name, usual);
  };

/** Unless a test has set the answer, a person chooses it on a page of the sandbox. */
const asks =
  <Name extends Operation>(name: Name, ask: () => Promise<AnswerOf<Name>>) =>
  async (...args: unknown[]) => {
    calls.push({ name, args });
    return name in answers ? (answers[name] as AnswerOf<Name>) : ask();
  };

const ONE_KEY_OPENED: OneKeyStatus = { type: 0, code: 1000 };
const ONE_KEY_LEFT: OneKeyStatus = { type: 1, code: 1011 };

async function openCarrierPage(...args: unknown[]) {
  calls.push({ name: 'oneKey.openLoginAuth', args });
  if (!posesWithMobileData()) return;
  sdkControl.raise('getOpenLoginAuthStatus', ONE_KEY_OPENED);
  sdkControl.raise('getOpenLoginAuthStatus', (await askStandInPage<OneKeyStatus>('carrier')) ?? ONE_KEY_LEFT);
}

const isAndroid = () => device.os === 'android';

export const standIns: Sdk = {
  on: events.on,
  push: {
    startBridge: records('push.startBridge'),
    init: records('push.init'),
    configure: records('push.configure'),
    start: records('push.start'),
  },
  nativeCrash: {
    initCrash: records('nativeCrash.initCrash'),
    initBuglyWithVersion: records('nativeCrash.initBuglyWithVersion'),
  },
  scriptCrash: {
    init: records('scriptCrash.init'),
    captureException: records('scriptCrash.captureException'),
    traceScreen: records('scriptCrash.traceScreen'),
    setUser: records('scriptCrash.setUser'),
  },
  oneKey: {
    isAvailable: () => answerTo('oneKey.isAvailable', isAndroid()),
    protocolUrl: records('oneKey.protocolUrl'),
    init: replies('oneKey.init', { code: 1022 }),
    // Without mobile data the login entry falls back on the login screen.
    isMobileEnableNet: replies('oneKey.isMobileEnableNet', posesWithMobileData()),
    getPhoneInfo: replies('oneKey.getPhoneInfo', { code: 1022 }),
    setAuthThemeConfig: records('oneKey.setAuthThemeConfig'),
    openLoginAuth: openCarrierPage,
    clearScripCache: records('oneKey.clearScripCache'),
    finishAuthActivity: records('oneKey.finishAuthActivity'),
  },
  qq: {
    init: records('qq.init'),
    isInstalled: replies('qq.isInstalled', true),
    login: asks('qq.login', () => askStandInPage('qq')),
    share: records('qq.share'),
  },
  weChat: {
    registerApp: records('weChat.registerApp'),
    isInstalled: replies('weChat.isInstalled', true),
    authorize: asks('weChat.authorize', () => askStandInPage('wechat')),
    share: records('weChat.share'),
  },
  oaid: {
    isAvailable: () => answerTo('oaid.isAvailable', isAndroid()),
    init: replies('oaid.init', { code: 1008610 }),
    read: replies('oaid.read', '7f3c9a52e1b04d68'),
  },
  launchAd: { init: records('launchAd.init'), showImage: replies('launchAd.showImage', undefined) },
  badge: { initCleanPushNum: records('badge.initCleanPushNum') },
  backgroundTimer: { start: records('backgroundTimer.start'), stop: records('backgroundTimer.stop') },
  channel: { getChannelName: replies('channel.getChannelName', '') },
  cache: {
    getAppCacheSize: replies('cache.getAppCacheSize', { size: '12.6', unit: 'MB' }),
    clearAppCache: replies('cache.clearAppCache', undefined),
  },
  grayScreen: { setEnabled: records('grayScreen.setEnabled') },
  idCard: {
    isAvailable: () => answerTo('idCard.isAvailable', isAndroid()),
    init: asks('idCard.init', async () => JSON.stringify(await askStandInPage('identity')) ?? ''),
  },
  appUpdate: {
    isAvailable: () => answerTo('appUpdate.isAvailable', isAndroid()),
    requestWrite: records('appUpdate.requestWrite'),
  },
  hotUpdate: {
    markRunningCodeGood: records('hotUpdate.markRunningCodeGood'),
    check: replies('hotUpdate.check', undefined),
    sync: replies('hotUpdate.sync', undefined),
    restartIfDue: records('hotUpdate.restartIfDue'),
  },
  notifications: {
    checkPermission: replies('notifications.checkPermission', 'granted'),
    requestPermission: replies('notifications.requestPermission', 'granted'),
  },
  splash: { hide: records('splash.hide') },
  app: { exit: records('app.exit') },
};

/** How a test steers the stand-ins. Journeys reach it as `velmora.sdk`. */
export const sdkControl = {
  /** The calls so far, in order; with a prefix such as "qq." only those that begin with it. */
  calls: (prefix = '') => calls.filter(({ name }) => name.startsWith(prefix)),

  /** Sets what operations answer from now on: `answer({ 'qq.login': { access_token: '…' } })`. */
  answer(given: SdkAnswers) {
    answers = { ...answers, ...given };
  },

  raise: events.emit,

  reset() {
    calls = [];
    answers = {};
  },
};
