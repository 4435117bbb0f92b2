import { createStore } from '#/core/hooks/createStore';
import { markFront } from '#/core/navigation/navigate';
import { device } from '#/core/platform/device';
import { getChannelName } from '#/core/platform/installation';
import { sdk } from '#/core/platform/sdk/sdk';
import { checkNotification } from '#/core/queries/checkNotification';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { findStoreBuild, type UpdateOffer } from '#/core/updates/storeUpdate';

// A login can rebuild the tabs, so what holds for a whole start of the app is not Home's state.
export const updateOffer = createStore<UpdateOffer | undefined>(undefined, { outlivesUser: true });
let hasChecked = false;

/** On Android even a package that the user has asked for waits for the next start. */
export function codepushSync({ isAsked = false } = {}) {
  const isAndroid = device.os === 'android';
  void sdk.hotUpdate.sync({
    mayRestart: isAsked && !isAndroid ? markFront() : undefined,
    onStatus(status) {
      if (isAndroid && status === 'installed') ToastUtil.showText('更新完成下次重启生效');
    },
  });
}

async function codePushCheckUpdate() {
  const info = await sdk.hotUpdate.check();
  if (info?.isMandatory) updateOffer.set({ isHotFix: true, info, mustUpData: false });
  else if (info) codepushSync();
}

async function checkUpdate() {
  if (device.os === 'web') return;
  const found = await findStoreBuild({ channel: await getChannelName() });
  if (found.ok && found.data) updateOffer.set(found.data);
  else if (found.ok) await codePushCheckUpdate();
}

/** What waits for the user's consent, once in each start of the app. */
export function runStartUpChecks() {
  if (hasChecked) return;
  hasChecked = true;
  void checkUpdate();
  void checkNotification();
}

/**
 * Android can keep the script alive after the app has closed, and start the app on it again. Only then can a package that
 * waits take effect: without a window, React Native would come back to one that shows neither pictures nor dialogs.
 */
export function beginRun() {
  sdk.hotUpdate.restartIfDue();
  return () => {
    hasChecked = false;
    updateOffer.set(undefined);
  };
}
