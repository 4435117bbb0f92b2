import * as Notifications from 'expo-notifications';
import * as SplashScreen from 'expo-splash-screen';
import { BackHandler } from 'react-native';
import { stateOf } from '#/core/platform/permissionState';
import { hotUpdate } from '#/core/platform/sdk/hotUpdate';
import type { SystemFacilities } from '#/core/platform/sdk/types';

export const system: SystemFacilities = {
  hotUpdate,
  notifications: {
    checkPermission: async () => stateOf(await Notifications.getPermissionsAsync()),
    requestPermission: async () =>
      stateOf(
        await Notifications.requestPermissionsAsync({
          ios: { allowAlert: true, allowBadge: true, allowSound: true },
        }),
      ),
  },
  splash: { hide: () => SplashScreen.hide() },
  app: { exit: () => BackHandler.exitApp() },
};
