import { getCameraPermissionsAsync } from 'expo-image-picker';
import { getPermissionsAsync } from 'expo-media-library';
import { Linking, PermissionsAndroid, Platform } from 'react-native';
import type { AndroidPermission, Permissions } from './types';

// React Native's own check cannot tell "not asked yet" from "never ask again"; Expo's can.
const CHECKS: Record<AndroidPermission, () => Promise<{ granted: boolean; canAskAgain: boolean }>> = {
  READ_MEDIA_IMAGES: () => getPermissionsAsync(false, ['photo']),
  READ_MEDIA_VIDEO: () => getPermissionsAsync(false, ['video']),
  READ_EXTERNAL_STORAGE: () => getPermissionsAsync(false),
  WRITE_EXTERNAL_STORAGE: () => getPermissionsAsync(true),
  CAMERA: () => getCameraPermissionsAsync(),
};

const ANSWERS = { granted: 'granted', denied: 'denied', never_ask_again: 'blocked' } as const;

export const permissions: Permissions = {
  apiLevel: () => Number(Platform.Version),

  async check(permission) {
    const { granted, canAskAgain } = await CHECKS[permission]();
    if (granted) return 'granted';
    return canAskAgain ? 'denied' : 'blocked';
  },

  request: async (permission, rationale) =>
    ANSWERS[await PermissionsAndroid.request(`android.permission.${permission}`, rationale)],

  openSettings: () => void Linking.openSettings(),
};
