import * as Notifications from 'expo-notifications';
import * as SplashScreen from 'expo-splash-screen';
import { BackHandler } from 'react-native';
import { hotUpdate } from '#/core/platform/sdk/hotUpdate';
import type { PermissionStatus, SystemFacilities } from '#/core/platform/sdk/types';

async function statusOf(
  answer: Promise<{ granted: boolean; canAskAgain: boolean }>,
): Promise<PermissionStatus> {
  const { granted, canAskAgain } = await answer;
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

export const system: SystemFacilities = {
  hotUpdate,
  notifications: {
    checkPermission: () => statusOf(Notifications.getPermissionsAsync()),
    requestPermission: () =>
      statusOf(
        Notifications.requestPermissionsAsync({
          ios: { allowAlert: true, allowBadge: true, allowSound: true },
        }),
      ),
  },
  splash: { hide: () => SplashScreen.hide() },
  app: { exit: () => BackHandler.exitApp() },
};
