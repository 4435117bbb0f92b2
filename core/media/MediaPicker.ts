import { device } from '#/core/platform/device';
import { permissions } from '#/core/platform/media/permissions';
import { systemPicker } from '#/core/platform/media/systemPicker';
import type { MediaKind } from '#/core/platform/media/types';
import { ToastUtil } from '#/core/toast/ToastUtil';
import {
  fromAndroidAlbum,
  fromIosAlbum,
  type PickedMedia,
  sizeComplaint,
  toPickedMedia,
} from './pickedMedia';
import { requestLibrary } from './requestLibrary';

interface LibraryOptions {
  maxCount?: number;
  /** Used only by the iOS video picker. */
  quality?: number;
  mediaType?: MediaKind | 'all';
}

interface CameraOptions {
  quality?: number;
  mediaType?: 'photo' | 'video';
}

const CANCELLED = '用户取消';
const KINDS: Record<MediaKind | 'all', MediaKind[]> = {
  image: ['image'],
  video: ['video'],
  all: ['image', 'video'],
};

async function openAndroidAlbum(kinds: MediaKind[], limit: number) {
  // A page now explains the permission. The user picks again after granting it.
  if (!(await requestLibrary('check'))) return [];
  const assets = await systemPicker.pick({ kinds, limit }).catch(() => null);
  if (!assets) throw new Error('');

  const items = assets.slice(0, limit).map(fromAndroidAlbum);
  const complaints = items.map(sizeComplaint).filter(Boolean);
  for (const complaint of complaints) ToastUtil.showText(complaint);
  if (complaints.length > 0) throw new Error(complaints[0]);
  return items;
}

async function openIosAlbum(kinds: MediaKind[], maxCount: number, quality: number) {
  const options = kinds.includes('video') ? { kinds, limit: 1, quality } : { kinds, limit: maxCount };
  // Cancelling is no failure. The picker fails if a file can't be converted, or can't be loaded from iCloud.
  const assets = await systemPicker.pick(options).catch(() => {
    ToastUtil.showText('读取失败，请重新选择');
    return null;
  });
  return (assets ?? []).slice(0, options.limit).map(fromIosAlbum);
}

async function openFileInput(kinds: MediaKind[], limit: number) {
  const assets = await systemPicker.pick({ kinds, limit });
  if (!assets) throw new Error(CANCELLED);
  return assets.slice(0, limit).map(toPickedMedia);
}

async function ensureCameraPermission() {
  const before = await permissions.check('CAMERA');
  const answer = before === 'granted' ? before : await permissions.request('CAMERA');
  if (answer === 'granted') return;
  const wasBlocked = before === 'blocked' && answer === 'blocked';
  throw new Error(wasBlocked ? '相机权限被拒绝，请在设置中开启' : '需要相机权限，请在设置中开启');
}

function explainCameraError(error: unknown): never {
  const message = error instanceof Error ? error.message : '';
  const hasNoCameraApp = /No Activity found|Failed to resolve activity/.test(message);
  throw new Error(hasNoCameraApp ? '设备上没有相机应用，请使用相册选择图片' : message || '相机打开失败');
}

/** Pictures and videos for the chats. Both operations reject with an `Error` whose message says why. */
export const MediaPicker = {
  openImageLibrary({
    maxCount = 1,
    quality = 0.5,
    mediaType = 'image',
  }: LibraryOptions): Promise<PickedMedia[]> {
    const open = { android: openAndroidAlbum, ios: openIosAlbum, web: openFileInput }[device.os];
    return open(KINDS[mediaType], maxCount, quality);
  },

  async openCamera({ quality = 0.5, mediaType = 'photo' }: CameraOptions = {}): Promise<PickedMedia[]> {
    if (device.os !== 'web') await ensureCameraPermission();
    const kind = mediaType === 'video' ? 'video' : 'image';
    const assets = await systemPicker.capture({ kind, quality }).catch(explainCameraError);
    if (!assets) throw new Error(CANCELLED);
    if (!assets[0]) throw new Error('未获取到媒体文件');
    return [toPickedMedia(assets[0])];
  },
};
