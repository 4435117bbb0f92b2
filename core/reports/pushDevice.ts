import { pushDevicesApi } from '#/core/api/velpush/devices';
import { DeviceIDKey } from '#/core/constants/storageKeys';
import { device } from '#/core/platform/device';
import { storage } from '#/core/platform/storage';
import { call } from '#/core/request/call';

/** Tells the push service where to reach this device, once the push SDK has given it a token. */
export async function updataEquipment() {
  const equipmentId = await storage.get(DeviceIDKey);
  if (!equipmentId) return;
  await call(
    device.os === 'android' ? pushDevicesApi.saveAndroid : pushDevicesApi.saveIos,
    { equipmentId },
    { isSilent: true },
  );
}
