import type { ChatContentType } from '#/core/api/imservice/chatMessage';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { device } from '#/core/platform/device';
import { uploadPicked } from '#/core/uploads/picked';

/** Answers false when the chat takes nothing, as while nobody can be addressed. */
type Send = (kind: ChatContentType, address: string) => unknown;

/** Uploads what was picked and sends each item, in order. One that fails has been reported, and is left out. */
export async function sendMedia(items: readonly PickedMedia[], send: Send) {
  // Android sums up what has failed, and so takes them all at once.
  const batches = device.os === 'android' ? [items] : items.map((item) => [item]);
  for (const batch of batches) {
    const uploaded = (await uploadPicked(batch)).filter(({ Url }) => Url);
    if (uploaded.map(({ Type, Url }) => send(Type, Url)).includes(false)) return;
  }
}
