import type { AppVersionInfo } from '#/core/api/stainfo/appVersion';
import { device } from '#/core/platform/device';
import { isInstalledAtLeast } from '#/core/platform/installation';
import { links } from '#/core/platform/links';
import { sdk } from '#/core/platform/sdk/sdk';
import { compareVersion } from '#/core/text/compareVersion';

export type UpdateNeed = 'none' | 'optional' | 'forced';

/** Whether the store has a newer build than the installed one, and whether it may be put off. */
export function updateNeed(installed: string, newest: AppVersionInfo): UpdateNeed {
  if (compareVersion(installed, newest.AppVersion) !== -1) return 'none';
  const isTooOld = compareVersion(installed, newest.AppVersionCode) === -1;
  return newest.AppForceUpdate !== 0 || isTooOld ? 'forced' : 'optional';
}

/** Hands the build to Android's downloader, or opens its store page. */
export function installStoreBuild({ AppDownloadUrl: url, AppVersion }: AppVersionInfo) {
  if (!url) return;
  if (device.os !== 'android') return void links.open(url);

  const address = url.startsWith('http') ? url : `https:${url}`;
  if (isInstalledAtLeast('4.0.2')) sdk.appUpdate.requestWrite(address, AppVersion);
  else sdk.appUpdate.requestWrite(address);
}
