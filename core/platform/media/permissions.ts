/*
 * Checks and requests the media permissions through Expo and reduces each answer to one state with
 * `stateOf`. `request` may first show a rationale, and asks the system only once that is closed.
 */
import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { getPermissionsAsync, requestPermissionsAsync } from 'expo-media-library';
import { Alert, Linking, Platform } from 'react-native';
import { type PermissionAnswer, stateOf } from '#/core/platform/permissionState';
import type { MediaPermission, Permissions, Rationale } from './types';

type Ask = () => Promise<PermissionAnswer & { status: string }>;

// Ask only through Expo, which remembers what it has asked for. Android itself can't tell "not asked yet" from "never
// again".
const ASKS: Record<MediaPermission, { check: Ask; request: Ask }> = {
  READ_ALBUM: {
    check: () => getPermissionsAsync(false, ['photo', 'video']),
    request: () => requestPermissionsAsync(false, ['photo', 'video']),
  },
  WRITE_EXTERNAL_STORAGE: {
    // True asks for write access only, which is enough to add to the album without reading it.
    check: () => getPermissionsAsync(true),
    request: () => requestPermissionsAsync(true),
  },
  CAMERA: { check: getCameraPermissionsAsync, request: requestCameraPermissionsAsync },
};

const explain = ({ title, message, buttonPositive }: Rationale) =>
  new Promise<void>((resolve) => {
    // The button and a dismissal both resolve, so the request follows however the rationale is
    // closed.
    Alert.alert(title, message, [{ text: buttonPositive, onPress: () => resolve() }], {
      onDismiss: resolve,
    });
  });

export const permissions: Permissions = {
  apiLevel: () => Number(Platform.Version),

  check: async (permission) => stateOf(await ASKS[permission].check()),

  async request(permission, rationale) {
    const { check, request } = ASKS[permission];
    if (rationale) {
      const { status, canAskAgain } = await check();
      // Tests the raw status because `stateOf` also returns "denied" for a permission never asked
      // for, which Expo calls "undetermined". The first request thus comes without a rationale,
      // and so does one that can no longer be asked.
      if (status === 'denied' && canAskAgain) await explain(rationale);
    }
    return stateOf(await request());
  },

  openSettings: () => void Linking.openSettings(),
};
