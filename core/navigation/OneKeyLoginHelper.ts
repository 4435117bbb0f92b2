import { UserCancelLoginNoti } from '#/core/constants/events';
import { inTime } from '#/core/dates/spans';
import { appEvents } from '#/core/events/appEvents';
import { navigateTo } from '#/core/navigation/navigate';
import { device } from '#/core/platform/device';
import { sdk } from '#/core/platform/sdk/sdk';
import { ToastUtil } from '#/core/toast/ToastUtil';

const PREFETCH_SUCCEEDED = 1022;
/** The carrier may never answer, and nobody could log in while that was waited for. */
const CARRIER_TIME_LIMIT_MS = 5000;
const NO_ANSWER = { hasMobileData: true, canOpen: false };
/** The `code` of a page that has opened, and of a login that gave a token. */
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

function notePageGone() {
  stopWatchingPage?.();
  stopWatchingPage = undefined;
}

function openPage(flag: boolean, isAutonomously: boolean) {
  notePageGone();
  // A page that fails to open, or that the user backs out of, closes itself and says so by its code. One that the app
  // closes may say the same, but is no longer heard by then: nobody has given up the login.
  stopWatchingPage = sdk.on('getOpenLoginAuthStatus', ({ type, code }) => {
    if (Number(code) === ONE_KEY_SUCCESS) return;
    notePageGone();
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

  preGetPhonenumber: async () => (isUsable() ? sdk.oneKey.getPhoneInfo() : undefined),

  /** Opens the carrier's page, or the login screen wherever that page cannot be used. */
  async oneKeyLogin(flag: boolean, isAutonomously: boolean) {
    if (!isUsable()) return navigateTo('Login', { isAutonomously });
    if (isOpening) return;

    isOpening = true;
    const hideLoading = ToastUtil.showLoading();
    const { hasMobileData, canOpen } = await inTime(askCarrier(), CARRIER_TIME_LIMIT_MS, NO_ANSWER);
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
   * Closes the carrier's page. Does nothing outside Android. Call it at once: no timer runs there and no frame is drawn
   * while the page is in front.
   */
  finishAuthActivity() {
    notePageGone();
    if (device.os === 'android') sdk.oneKey.finishAuthActivity();
  },
};
