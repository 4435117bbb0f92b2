import {
  type ImagePickerAsset,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode,
  VideoExportPreset,
} from 'expo-image-picker';
import { hasPassed } from '#/core/dates/spans';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { addToAlbum } from './album';
import { shownEverywhere } from './shownEverywhere';
import type { MediaAsset, SystemPicker } from './types';

const MEDIA_TYPES = { image: 'images', video: 'videos' } as const;

/** Otherwise, iPhones would hand over their own HEIC pictures and HEVC videos. */
const IOS_FORMATS = {
  preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
  videoExportPreset: VideoExportPreset.H264_1920x1080,
};

/** After this time the picker covers the app, so a second tap can't reach it. */
const OPENING_MS = 1000;

let unansweredSince: number | undefined;

/** If a double tap opened two pickers, an iPhone would never answer the first. */
async function openOne(open: () => Promise<ImagePickerResult>): Promise<ImagePickerResult> {
  if (unansweredSince !== undefined && !hasPassed(OPENING_MS, unansweredSince)) {
    return { canceled: true, assets: null };
  }
  unansweredSince = Date.now();
  return open().finally(() => {
    unansweredSince = undefined;
  });
}

const toAsset = (asset: ImagePickerAsset): MediaAsset => ({
  type: asset.type ?? asset.mimeType,
  path: asset.uri,
  realPath: asset.uri,
  size: asset.fileSize,
  duration: asset.duration ?? undefined,
  width: asset.width,
  height: asset.height,
  fileName: asset.fileName ?? undefined,
});

async function toAssets({ canceled, assets }: ImagePickerResult): Promise<MediaAsset[] | null> {
  if (canceled) return null;
  const usable: MediaAsset[] = [];
  for (const asset of assets) {
    // In turn, since each conversion holds a whole picture in memory.
    const shown = await shownEverywhere(asset).catch(() => undefined);
    if (shown) usable.push(toAsset(shown));
    else ToastUtil.showText('图片格式不支持，请选择JPG或PNG格式的图片');
  }
  return usable;
}

export const systemPicker: SystemPicker = {
  async pick({ kinds, limit, quality }) {
    const options = {
      ...IOS_FORMATS,
      mediaTypes: kinds.map((kind) => MEDIA_TYPES[kind]),
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
      orderedSelection: true,
      quality,
    };
    return toAssets(await openOne(() => launchImageLibraryAsync(options)));
  },

  async capture({ kind, quality }) {
    const options = { ...IOS_FORMATS, mediaTypes: [MEDIA_TYPES[kind]], quality };
    const assets = await toAssets(await openOne(() => launchCameraAsync(options)));
    // Ignore failures here. The capture can be sent without its copy in the album.
    for (const { path } of assets ?? []) addToAlbum(path).catch(() => {});
    return assets;
  },
};
