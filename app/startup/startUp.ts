import { LaunchAdHelper, showLaunchAdvert } from '#/app/startup/LaunchAdHelper';
import { initUMeng } from '#/app/startup/push';
import { versionConfigApi } from '#/core/api/cms/versionConfig';
import { BuildVersion } from '#/core/constants/build';
import { WechatAppID, webSiteUrl } from '#/core/constants/settings';
import { AppShowAddDialogKey, UserFirstAgreeKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { device } from '#/core/platform/device';
import { isInstalledAtLeast } from '#/core/platform/installation';
import { sdk } from '#/core/platform/sdk/sdk';
import { storage } from '#/core/platform/storage';
import { call } from '#/core/request/call';
import { hasConsented } from '#/core/session/consent';
import { refreshPublicKey } from '#/core/session/publicKey';
import { SdkInitHelper } from '#/core/session/SdkInitHelper';

let hasStartedAndroidSdks = false;

const registerWeChat = () => sdk.weChat.registerApp(WechatAppID, webSiteUrl);

/** On Android, no vendor's SDK may start before the user has accepted the privacy terms. */
async function initAndroidThird() {
  if (!(await hasConsented()) || hasStartedAndroidSdks) return;
  hasStartedAndroidSdks = true;

  if (isInstalledAtLeast('4.0.3')) sdk.push.startBridge();
  sdk.push.init();
  initUMeng();
  sdk.nativeCrash.initCrash();
  await SdkInitHelper.initThridShanyan();
  registerWeChat();
  sdk.qq.init();
  void SdkInitHelper.preInitMsa();
}

/** Start QQ in every run: otherwise a login or a share by QQ fails. */
async function initIosQQ() {
  if (await hasConsented()) sdk.qq.init();
}

function onConsent() {
  if (device.os === 'android') void initAndroidThird();
  if (device.os === 'ios') {
    sdk.nativeCrash.initCrash();
    void initIosQQ();
  }
}

/** Runs once, before any screen exists. Nothing here is waited for. */
export function startUp() {
  if (device.os === 'ios') sdk.nativeCrash.initBuglyWithVersion(`${device.version}.${BuildVersion}`);
  LaunchAdHelper.init({ sourceType: 2 });
  if (device.os === 'ios') void showLaunchAdvert();

  void call(versionConfigApi.getVersion, { projectType: '6' });
  void storage.set(AppShowAddDialogKey, 'ShowAddDialog');
  void refreshPublicKey();

  if (device.os === 'android') void initAndroidThird();
  if (device.os === 'ios') {
    initUMeng();
    registerWeChat();
    void initIosQQ();
  }
  appEvents.on(UserFirstAgreeKey, onConsent);
}
