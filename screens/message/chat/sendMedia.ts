import type { ChatContentType } from '#/core/api/imservice/chatMessage';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { device } from '#/core/platform/device';
import { uploadPicked } from '#/core/uploads/picked';

/** Returns false if the chat can't send, for example because its group is not loaded yet. */
type Send = (kind: ChatContentType, address: string) => unknown;

/** Uploads the picked items and sends them in order. Leaves out failed uploads, which have already been reported. */
export async function sendMedia(items: readonly PickedMedia[], send: Send) {
  // On Android all items form one batch, as one message at its end reports the failed videos.
  const batches = device.os === 'android' ? [items] : items.map((item) => [item]);
  for (const batch of batches) {
    const uploaded = (await uploadPicked(batch)).filter(({ Url }) => Url);
    if (uploaded.map(({ Type, Url }) => send(Type, Url)).includes(false)) return;
  }
}
