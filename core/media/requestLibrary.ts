import { navigateTo } from '#/core/navigation/navigate';
import { device } from '#/core/platform/device';
import { permissions } from '#/core/platform/media/permissions';

const EXPLANATIONS = {
  blocked: { alertTitle: '开启相册权限', alertMessage: '请在手机设置中开启相册权限' },
  denied: { alertTitle: '需要获取您的相册权限', alertMessage: '用于上传头像、联系客服上传图片等功能' },
};

/** Returns whether the Android album may be read. If not, opens a page that explains why this is needed. */
export async function requestLibrary(mode: 'request' | 'check' = 'request'): Promise<boolean> {
  if (device.os !== 'android') return false;

  // A check can be wrong about "blocked", so request anyway: if it really is blocked, that shows nothing.
  let state = mode === 'check' ? await permissions.check('READ_ALBUM') : undefined;
  if (!state || state === 'blocked') state = await permissions.request('READ_ALBUM');
  if (state !== 'granted') navigateTo('CheckpersionView', EXPLANATIONS[state]);
  return state === 'granted';
}
