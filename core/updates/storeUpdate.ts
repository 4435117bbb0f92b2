import { type AppVersionInfo, appVersionApi } from '#/core/api/stainfo/appVersion';
import { device } from '#/core/platform/device';
import { isInstalledAtLeast } from '#/core/platform/installation';
import { links } from '#/core/platform/links';
import { sdk } from '#/core/platform/sdk/sdk';
import type { HotUpdateInfo } from '#/core/platform/sdk/types';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';
import { withScheme } from '#/core/text/addresses';
import { compareVersion } from '#/core/text/compareVersion';

export type UpdateNeed = 'none' | 'optional' | 'forced';

/** A new store build, or a package of the script for the installed one. */
export type UpdateOffer =
  | { isHotFix: false; info: AppVersionInfo; mustUpData: boolean }
  | { isHotFix: true; info: HotUpdateInfo; mustUpData: false };

/** Whether the store has a newer build than the installed one, and whether it may be put off. */
export function updateNeed(installed: string, newest: AppVersionInfo): UpdateNeed {
  if (compareVersion(installed, newest.AppVersion) !== -1) return 'none';
  const isTooOld = compareVersion(installed, newest.AppVersionCode) === -1;
  return newest.AppForceUpdate !== 0 || isTooOld ? 'forced' : 'optional';
}

/** For phones. Resolves without data if the installed build is the newest. */
export async function findStoreBuild(query?: { channel: string }): Promise<Outcome<UpdateOffer | undefined>> {
  const newest =
    device.os === 'android' ? await call(appVersionApi.android, query) : await call(appVersionApi.ios);
  if (!newest.ok) return newest;
  const info = newest.data ?? {};
  const need = updateNeed(device.version, info);
  const offer =
    need === 'none' ? undefined : { isHotFix: false as const, info, mustUpData: need === 'forced' };
  return { ok: true, data: offer };
}

/** Hands the build to the app's own downloader on Android, or opens its address where there is none. */
export function installStoreBuild({ AppDownloadUrl: url, AppVersion }: AppVersionInfo) {
  if (!url) return;
  if (device.os !== 'android') return void links.open(url);

  const address = withScheme(url);
  if (!sdk.appUpdate.isAvailable()) void links.open(address);
  else if (isInstalledAtLeast('4.0.2')) sdk.appUpdate.requestWrite(address, AppVersion);
  else sdk.appUpdate.requestWrite(address);
}
