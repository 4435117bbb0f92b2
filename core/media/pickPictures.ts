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

/** Gives none when the user cancels. */
export type PicturePicker = (room: number) => Promise<PickedMedia[]>;

/**
 * Pictures for a form, from the system's own picker, which needs no permission. Gives none when the
 * user cancels, and none but a toast when more come back than there is `room` for, unless it `cutsSurplus`.
 */
export async function pickPictures(room = 1, { cutsSurplus = false } = {}): Promise<PickedMedia[]> {
  const assets = await systemPicker
    .pick({ kinds: ['image'], limit: picksMany() ? room : 1 })
    .catch(() => null);
  const fitting = cutsSurplus ? assets?.slice(0, room) : assets;
  return fitting && passRoomGate(fitting.length, room) ? fitting.map(toPickedMedia) : [];
}
