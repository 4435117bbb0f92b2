import { navigateTo } from '#/core/navigation/navigate';
import { device } from '#/core/platform/device';
import { permissions } from '#/core/platform/media/permissions';
import type { AndroidPermission } from '#/core/platform/media/types';
import type { PermissionState } from '#/core/platform/permissionState';

const EXPLANATIONS = {
  blocked: { alertTitle: '开启相册权限', alertMessage: '请在手机设置中开启相册权限' },
  denied: { alertTitle: '需要获取您的相册权限', alertMessage: '用于上传头像、联系客服上传图片等功能' },
};

/** From Android 13 on, pictures and videos have permissions of their own. */
export const hasMediaPermissions = () => permissions.apiLevel() >= 33;

/** Whether the Android album may be read. When it may not, a page opens that explains why it is needed. */
export async function requestLibrary(mode: 'request' | 'check' = 'request'): Promise<boolean> {
  if (device.os !== 'android') return false;

  const needed: AndroidPermission[] = hasMediaPermissions()
    ? ['READ_MEDIA_IMAGES', 'READ_MEDIA_VIDEO']
    : ['READ_EXTERNAL_STORAGE'];
  const states: PermissionState[] = [];
  // One at a time: Android drops a question that is asked while another shows.
  for (const permission of needed) states.push(await permissions[mode](permission));

  const obstacle = (['blocked', 'denied'] as const).find((state) => states.includes(state));
  if (obstacle) navigateTo('CheckpersionView', EXPLANATIONS[obstacle]);
  return !obstacle;
}
