import { ChatContentType } from '#/core/api/imservice/chatMessage';
import { delay } from '#/core/dates/spans';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { device } from '#/core/platform/device';
import { type UploadedMedia, uploadImageForAndroidOne, withProgress } from './batch';
import { uploadImage } from './pictures';
import { PICTURE_PROGRESS } from './uploadWatch';
import { uploadVideo } from './videos';

/** Lets the progress toast disappear first. */
const ANDROID_SEND_DELAY_MS = 200;

/**
 * Uploads what was picked in a chat: on Android anything, elsewhere pictures or one video. A failed upload has been
 * reported. Its item has no address, or is missing from the result.
 */
export async function uploadPicked(items: readonly PickedMedia[]): Promise<UploadedMedia[]> {
  if (items.length === 0) return [];
  if (device.os === 'android') {
    const results = await uploadImageForAndroidOne(items);
    await delay(ANDROID_SEND_DELAY_MS);
    return results;
  }
  const [first] = items;
  if (first?.type === 'video')
    return [{ Url: (await uploadVideo(first)) ?? '', Type: ChatContentType.Video }];
  const uploaded = await withProgress(PICTURE_PROGRESS, () => uploadImage(items));
  return uploaded.ok ? uploaded.data.map((Url) => ({ Url, Type: ChatContentType.Image })) : [];
}
