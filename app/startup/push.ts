import { SendRemoteNoti } from '#/core/constants/events';
import { packageName } from '#/core/constants/settings';
import { DeviceIDKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { device } from '#/core/platform/device';
import { sdk } from '#/core/platform/sdk/sdk';
import { storage } from '#/core/platform/storage';
import { updataEquipment } from '#/core/reports/pushDevice';
import { LoginTool } from '#/core/session/LoginTool';

async function registerDevice(deviceToken: string) {
  await storage.set(DeviceIDKey, deviceToken ?? '');
  // Without its child token the push service would take a logged-in user's device for a guest's.
  const isGuest = !(await LoginTool.getRefreshToken());
  if (isGuest || (await LoginTool.asyncGetChildToken('velpush')).ok) await updataEquipment();
}

export function initUMeng() {
  sdk.on('register', ({ deviceToken, custom }) => {
    void registerDevice(deviceToken);
    if (custom) appEvents.emit(SendRemoteNoti, custom.ExtraData);
  });
  sdk.on('remoteNotification', ({ clicked, custom }) => {
    if (clicked && custom)
      appEvents.emit(SendRemoteNoti, device.os === 'android' ? custom : custom.ExtraData);
  });

  sdk.push.configure({
    notificationOnForeground: true,
    resourcePackageName: packageName,
    huaweiEnabled: true,
    honorEnabled: true,
    xiaomiEnabled: true,
    oppoEnabled: true,
    vivoEnabled: true,
    meizuEnabled: true,
    autoAlert: false,
  });
  sdk.push.start();
}
