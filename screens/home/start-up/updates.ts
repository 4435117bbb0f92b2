import { createStore } from '#/core/hooks/createStore';
import { markFront } from '#/core/navigation/navigate';
import { device } from '#/core/platform/device';
import { getChannelName } from '#/core/platform/installation';
import { sdk } from '#/core/platform/sdk/sdk';
import { checkNotification } from '#/core/queries/checkNotification';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { findStoreBuild, type UpdateOffer } from '#/core/updates/storeUpdate';

// Not state of Home, which a login can remount: these values hold until the app is closed.
export const updateOffer = createStore<UpdateOffer | undefined>(undefined, { outlivesUser: true });
let hasChecked = false;

/** On Android, even an update that the user has asked for takes effect only at the next start. */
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

/** Runs the checks that need the user's consent, once in each start of the app. */
export function runStartUpChecks() {
  if (hasChecked) return;
  hasChecked = true;
  void checkUpdate();
  void checkNotification();
}

/**
 * Call when the app starts; returns its cleanup. Android can keep the script running after the app has closed, and
 * reuse it at the next start. A waiting update is applied then, not earlier: if the script restarts without a window,
 * React Native later shows neither pictures nor dialogs.
 */
export function beginRun() {
  sdk.hotUpdate.restartIfDue();
  return () => {
    hasChecked = false;
    updateOffer.set(undefined);
  };
}
