import { channelMarks } from '#/core/constants/settings';
import { device } from '#/core/platform/device';
import { sdk } from '#/core/platform/sdk/sdk';
import { compareVersion } from '#/core/text/compareVersion';

/** Guards the native features that older installations lack. */
export function isInstalledAtLeast(version: string) {
  const order = compareVersion(device.version, version);
  return order === 0 || order === 1;
}

/** The mark of the store or campaign that this installation came from. */
export async function getChannelName() {
  if (device.os !== 'android') return channelMarks.otherPlatforms;
  const name = await sdk.channel.getChannelName();
  return name === undefined ? channelMarks.noModule : name || channelMarks.unnamed;
}

/** Names this device in logins and identity checks. */
export const generateUserEqumentId = async () => `${device.os}_${await device.uniqueId()}`;
