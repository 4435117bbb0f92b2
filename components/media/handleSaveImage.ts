import { pictureAddress } from '#/components/picture/address';
import { device } from '#/core/platform/device';
import { files } from '#/core/platform/media/files';
import { permissions } from '#/core/platform/media/permissions';
import { MIN_PICTURE_BYTES } from '#/core/platform/media/types';
import { fetchWithin } from '#/core/request/fetchWithin';

/** Ten megabytes take this long over a poor mobile connection. */
const TIME_LIMIT_MS = 60_000;

export interface SaveReport {
  title: string;
  message: string;
}

/** From this version on, Android has separate permissions for pictures and videos. */
const MEDIA_PERMISSIONS_API_LEVEL = 33;

async function mayStore() {
  if (device.os !== 'android') return true;
  const answer = await (permissions.apiLevel() >= MEDIA_PERMISSIONS_API_LEVEL
    ? permissions.request('READ_ALBUM')
    : permissions.request('WRITE_EXTERNAL_STORAGE', {
        title: '需要存储权限',
        message: '需要存储权限才能保存图片到相册',
        buttonPositive: '确定',
      }));
  return answer === 'granted';
}

/**
 * Whether a download has broken off. Android takes such a download for complete, so compare the lengths. A browser
 * reports the failure itself, and hides whether the file was compressed.
 */
function isCutOff({ headers }: Response, { length }: Uint8Array) {
  const isPacked = device.os === 'web' || headers.has('Content-Encoding');
  return !isPacked && length < Number(headers.get('Content-Length'));
}

async function readPicture(response: Response) {
  if (!response.ok) throw new Error(`HTTP ${response.status}: ${response.statusText}`);
  const bytes = new Uint8Array(await response.arrayBuffer());
  if (isCutOff(response, bytes)) throw new Error('图片未下载完整');
  if (bytes.length < MIN_PICTURE_BYTES) {
    throw new Error(`下载的文件太小: ${bytes.length} bytes, 可能URL无效或需要认证`);
  }
  return bytes;
}

/** Saves a picture to the photo library, and returns the alert that says how it went. */
export async function handleSaveImage(uri: string, token?: string): Promise<SaveReport> {
  try {
    if (!(await mayStore())) return { title: '提示', message: '需要存储权限才能保存图片' };
    const headers = token ? { Authorization: token } : undefined;
    const picture = await fetchWithin(TIME_LIMIT_MS, pictureAddress(uri), { headers }, readPicture);
    await files.savePicture(`image_${Date.now()}.jpg`, picture);
    return { title: '成功', message: '图片已保存到相册' };
  } catch (error) {
    const reason = error instanceof Error ? error.message : '';
    return { title: '错误', message: `保存图片失败: ${reason || '请稍后重试'}` };
  }
}
