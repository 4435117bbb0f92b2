import { get, service } from '#/core/api/service';

/** The newest store build. */
export interface AppVersionInfo {
  AppVersion?: string;
  /** The version below which the update is forced. */
  AppVersionCode?: string;
  /** Only 0 makes the update optional. */
  AppForceUpdate?: number;
  /** The Android installer, or the iOS store page. */
  AppDownloadUrl?: string;
  /** The release notes. */
  AppExplain?: string;
}

export const appVersionApi = service('stainfo', {
  android: get<{ channel: string } | undefined, AppVersionInfo | null>(
    '/Api/AppVersionConfig/GetAndroidVersionModel',
  ),
  ios: get<undefined, AppVersionInfo | null>('/api/AppVersionConfig/GetIosVersionModel'),
});
