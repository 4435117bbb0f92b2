import { ChatContentType } from '#/core/api/imservice/chatMessage';
import { delay } from '#/core/dates/spans';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { device } from '#/core/platform/device';
import { uploadImageForAndroidOne, withProgress } from '#/core/uploads/batch';
import { uploadImage } from '#/core/uploads/pictures';
import { PICTURE_PROGRESS } from '#/core/uploads/uploadWatch';
import { uploadVideo } from '#/core/uploads/videos';

const ANDROID_SEND_DELAY_MS = 200;

/** Answers false when the chat takes nothing, as when the user has left it. */
type Send = (kind: ChatContentType, address: string) => unknown;

async function upload(item: PickedMedia) {
  if (item.type === 'video') return uploadVideo(item);
  const uploaded = await withProgress(PICTURE_PROGRESS, () => uploadImage([item]));
  return uploaded.ok ? uploaded.data[0] : undefined;
}

/** Uploads what was picked and sends each item, in order. One that fails has been reported, and is left out. */
export async function sendMedia(items: readonly PickedMedia[], send: Send) {
  if (device.os === 'android') {
    const results = await uploadImageForAndroidOne(items);
    await delay(ANDROID_SEND_DELAY_MS);
    for (const { Type, Url } of results) if (Url) send(Type, Url);
    return;
  }
  for (const item of items) {
    const address = await upload(item);
    const kind = item.type === 'video' ? ChatContentType.Video : ChatContentType.Image;
    if (address && send(kind, address) === false) return;
  }
}
