import { ChatContentType } from '#/core/api/imservice/chatMessage';
import { delay } from '#/core/dates/spans';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { device } from '#/core/platform/device';
import { handleImageUrl } from '#/core/text/addresses';
import { uploadImageForAndroidOne, withProgress } from '#/core/uploads/batch';
import { uploadImage } from '#/core/uploads/pictures';
import { PICTURE_PROGRESS } from '#/core/uploads/uploadWatch';
import { uploadVideo } from '#/core/uploads/videos';

/** Lets the progress go first. */
const ANDROID_SEND_DELAY_MS = 200;

interface Uploaded {
  /** All that were picked, or none when one of them failed. */
  pictures: string[];
  videos: string[];
}

async function uploadOnAndroid(items: readonly PickedMedia[]): Promise<Uploaded> {
  const results = await uploadImageForAndroidOne(items);
  await delay(ANDROID_SEND_DELAY_MS);
  const addressesOf = (kind: ChatContentType) =>
    results.filter(({ Type }) => Type === kind).map(({ Url }) => handleImageUrl(Url) ?? '');
  const pictures = addressesOf(ChatContentType.Image);
  return {
    pictures: pictures.every(Boolean) ? pictures : [],
    videos: addressesOf(ChatContentType.Video).filter(Boolean),
  };
}

/** Uploads what was picked: up to nine pictures, or one video. Whatever failed has been reported. */
export async function uploadMedia(items: readonly PickedMedia[]): Promise<Uploaded> {
  if (device.os === 'android') return uploadOnAndroid(items);
  const [first] = items;
  if (first?.type === 'video') {
    const address = await uploadVideo(first);
    return { pictures: [], videos: address ? [address] : [] };
  }
  const uploaded = await withProgress(PICTURE_PROGRESS, () => uploadImage(items));
  return { pictures: uploaded.ok ? uploaded.data : [], videos: [] };
}
