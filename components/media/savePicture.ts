import type { SaveReport } from './handleSaveImage';

const FAILED: SaveReport = { title: '错误', message: '保存图片失败: 请稍后重试' };

/** Saves a picture to the photo library, and returns the alert to show. A browser loads the code on the first call. */
export async function savePicture(url: string, token?: string): Promise<SaveReport> {
  const saving = await import('./handleSaveImage').catch(() => undefined);
  return saving ? saving.handleSaveImage(url, token) : FAILED;
}
