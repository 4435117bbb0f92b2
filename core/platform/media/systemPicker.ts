import {
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { Asset } from 'expo-media-library';
import { Platform } from 'react-native';
import type { MediaAsset, SystemPicker } from './types';

const MEDIA_TYPES = { image: 'images', video: 'videos' } as const;

function toAssets({ assets }: ImagePickerResult): MediaAsset[] | null {
  if (!assets) return null;
  return assets.map((asset) => ({
    type: asset.type ?? asset.mimeType,
    path: asset.uri,
    realPath: asset.uri,
    size: asset.fileSize,
    duration: asset.duration ?? undefined,
    width: asset.width,
    height: asset.height,
    fileName: asset.fileName ?? undefined,
  }));
}

export const systemPicker: SystemPicker = {
  async pick({ kinds, limit, quality }) {
    const result = await launchImageLibraryAsync({
      mediaTypes: kinds.map((kind) => MEDIA_TYPES[kind]),
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
      orderedSelection: true,
      quality,
    });
    return toAssets(result);
  },

  async capture({ kind, quality }) {
    // The iOS camera does not ask for itself.
    if (Platform.OS === 'ios') await requestCameraPermissionsAsync();
    const assets = toAssets(await launchCameraAsync({ mediaTypes: [MEDIA_TYPES[kind]], quality }));
    // The copy in the album is a courtesy: the capture can be sent without it.
    for (const { path } of assets ?? []) Asset.create(path).catch(() => {});
    return assets;
  },
};
