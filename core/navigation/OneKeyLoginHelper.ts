import { UserCancelLoginNoti } from '#/core/constants/events';
import { withTimeLimit } from '#/core/dates/spans';
import { appEvents } from '#/core/events/appEvents';
import { navigateTo } from '#/core/navigation/navigate';
import { device } from '#/core/platform/device';
import { sdk } from '#/core/platform/sdk/sdk';
import { ToastUtil } from '#/core/toast/ToastUtil';

const PREFETCH_SUCCEEDED = 1022;
/** The carrier may never answer, and until then nobody could log in. */
const CARRIER_TIME_LIMIT_MS = 5000;
const NO_ANSWER = { hasMobileData: true, canOpen: false };
/** The `code` of a page that has opened, and of a login that returned a token. */
export const ONE_KEY_SUCCESS = 1000;

/** What the carrier's page reports on Android. */
export enum PageEvent {
  Opened = 0,
  Result = 1,
  OtherWay = 2,
  QQ = 3,
  WeChat = 4,
}

let isOpening = false;
/** Set for as long as the carrier's page shows. */
let stopWatchingPage: (() => void) | undefined;

const isUsable = () => device.os === 'android' && sdk.oneKey.isAvailable();

async function askCarrier(): Promise<typeof NO_ANSWER> {
  const hasMobileData = await sdk.oneKey.isMobileEnableNet();
  const prefetch = hasMobileData ? await OneKeyLoginHelper.preGetPhonenumber() : undefined;
  return { hasMobileData, canOpen: Number(prefetch?.code) === PREFETCH_SUCCEEDED };
}

function stopPageWatch() {
  stopWatchingPage?.();
  stopWatchingPage = undefined;
}

function openPage(flag: boolean, isAutonomously: boolean) {
  stopPageWatch();
  // The carrier's page closes itself if it fails to open, or if the user leaves it. It reports that by its code: the
  // user has given up the login. If the app closes the page, the page may report the same code, but the app has removed
  // this listener by then.
  stopWatchingPage = sdk.on('getOpenLoginAuthStatus', ({ type, code }) => {
    if (Number(code) === ONE_KEY_SUCCESS) return;
    stopPageWatch();
    if (type === PageEvent.Result) appEvents.emit(UserCancelLoginNoti);
  });
  sdk.oneKey.setAuthThemeConfig(isAutonomously, () => {
    navigateTo('Login', { isAutonomously, isShowQuickLogin: true });
    OneKeyLoginHelper.finishAuthActivity();
  });
  sdk.oneKey.openLoginAuth(flag, isAutonomously);
}

/** The carrier's login with the phone's own number. Android only. */
export const OneKeyLoginHelper = {
  async initWithAppID(appId: string, agreementAddress: string | null) {
    if (!isUsable()) return undefined;
    sdk.oneKey.protocolUrl(agreementAddress);
    return JSON.stringify(await sdk.oneKey.init(appId));
  },

  /** Lets the carrier look up the phone's number, before its page can open. */
  preGetPhonenumber: async () => (isUsable() ? sdk.oneKey.getPhoneInfo() : undefined),

  /** Opens the carrier's page, or the login screen wherever that page cannot be used. */
  async oneKeyLogin(flag: boolean, isAutonomously: boolean) {
    if (!isUsable()) return navigateTo('Login', { isAutonomously });
    if (isOpening) return;

    isOpening = true;
    const hideLoading = ToastUtil.showLoading();
    const { hasMobileData, canOpen } = await withTimeLimit(askCarrier(), CARRIER_TIME_LIMIT_MS, NO_ANSWER);
    hideLoading();
    isOpening = false;

    if (canOpen) openPage(flag, isAutonomously);
    sdk.oneKey.clearScripCache();
    if (canOpen) return;
    navigateTo('Login', { isAutonomously });
    if (hasMobileData) OneKeyLoginHelper.finishAuthActivity();
  },

  isOpeningOrShowing: () => isOpening || stopWatchingPage !== undefined,

  /**
   * Closes the carrier's page. Does nothing outside Android. Call it at once, not from a timer: while the page is in
   * front, no timer runs and no frame is drawn.
   */
  finishAuthActivity() {
    stopPageWatch();
    if (device.os === 'android') sdk.oneKey.finishAuthActivity();
  },
};
