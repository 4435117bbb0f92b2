import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import type { ImagePickerAsset } from 'expo-image-picker';

const SHOWN_EVERYWHERE = /^image\/(jpe?g|png|gif|bmp|webp)$/i;

/** Evidence must stay legible. */
const QUALITY = 0.9;

/**
 * Converts a picture to JPEG if some devices could not show it. Phones may keep their photos as HEIC, which many
 * browsers and other phones can't show. The name of the picked copy proves nothing: Android calls it ".jpeg" whatever
 * it holds.
 */
export async function shownEverywhere(asset: ImagePickerAsset): Promise<ImagePickerAsset> {
  const { type, mimeType, uri, fileName } = asset;
  if (type !== 'image' || !mimeType || SHOWN_EVERYWHERE.test(mimeType)) return asset;
  const picture = await ImageManipulator.manipulate(uri).renderAsync();
  const copy = await picture.saveAsync({ format: SaveFormat.JPEG, compress: QUALITY });
  return {
    ...asset,
    uri: copy.uri,
    width: copy.width,
    height: copy.height,
    mimeType: 'image/jpeg',
    fileName: fileName?.replace(/\.\w+$/, '.jpg'),
    fileSize: new File(copy.uri).size,
  };
}
