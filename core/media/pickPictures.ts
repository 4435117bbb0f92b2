import { device } from '#/core/platform/device';
import { systemPicker } from '#/core/platform/media/systemPicker';
import { compareVersion } from '#/core/text/compareVersion';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { type PickedMedia, toPickedMedia } from './pickedMedia';

const picksMany = () => device.os === 'ios' || compareVersion(device.version, '4.0.8') !== -1;

/** Whether so many pictures fit into the room that is left. Tells the user when they do not. */
export function passRoomGate(count: number, room: number) {
  if (count > room) ToastUtil.showText(`最大可选择${room}张照片`);
  return count <= room;
}

/**
 * Returns an empty list if the user cancels. Returns `undefined` if their choice could not be used, which they have
 * been told.
 */
export type PicturePicker = (room: number) => Promise<PickedMedia[] | undefined>;

/**
 * Picks pictures for a form in the system's own picker, which needs no permission. If the user picks more than `room`,
 * none of them counts. With `cutsSurplus`, the first ones count.
 */
export async function pickPictures(room = 1, { cutsSurplus = false } = {}): ReturnType<PicturePicker> {
  try {
    const assets = await systemPicker.pick({ kinds: ['image'], limit: picksMany() ? room : 1 });
    if (!assets) return [];
    const fitting = cutsSurplus ? assets.slice(0, room) : assets;
    return fitting.length > 0 && passRoomGate(fitting.length, room) ? fitting.map(toPickedMedia) : undefined;
  } catch {
    // If an iPhone can't read one picture, such as a photo that is only in iCloud, it returns none at all.
    ToastUtil.showText('读取失败，请重新选择');
    return undefined;
  }
}
