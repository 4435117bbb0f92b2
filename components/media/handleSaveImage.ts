import { pictureAddress } from '#/components/picture/address';
import { hasMediaPermissions } from '#/core/media/requestLibrary';
import { device } from '#/core/platform/device';
import { files } from '#/core/platform/media/files';
import { permissions } from '#/core/platform/media/permissions';
import { MIN_PICTURE_BYTES } from '#/core/platform/media/types';

export interface SaveReport {
  title: string;
  message: string;
}

async function mayStore() {
  if (device.os !== 'android') return true;
  const answer = await (hasMediaPermissions()
    ? permissions.request('READ_MEDIA_IMAGES')
    : permissions.request('WRITE_EXTERNAL_STORAGE', {
        title: '需要存储权限',
        message: '需要存储权限才能保存图片到相册',
        buttonPositive: '确定',
      }));
  return answer === 'granted';
}

async function download(uri: string, token?: string) {
  const response = await fetch(pictureAddress(uri), { headers: token ? { Authorization: token } : {} });
  if (!response.ok) throw new Error(`HTTP ${response.status}: ${response.statusText}`);
  const bytes = new Uint8Array(await response.arrayBuffer());
  if (bytes.length < MIN_PICTURE_BYTES) {
    throw new Error(`下载的文件太小: ${bytes.length} bytes, 可能URL无效或需要认证`);
  }
  return bytes;
}

/** Saves a picture to the photo library, and gives the alert that says how it went. */
export async function handleSaveImage(uri: string, token?: string): Promise<SaveReport> {
  try {
    if (!(await mayStore())) return { title: '提示', message: '需要存储权限才能保存图片' };
    await files.savePicture(`image_${Date.now()}.jpg`, await download(uri, token));
    return { title: '成功', message: '图片已保存到相册' };
  } catch (error) {
    const reason = error instanceof Error ? error.message : '';
    return { title: '错误', message: `保存图片失败: ${reason || '请稍后重试'}` };
  }
}
