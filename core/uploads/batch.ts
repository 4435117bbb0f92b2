import { ChatContentType } from '#/core/api/imservice/chatMessage';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { VideoUploadMoudle } from '#/core/platform/media/videoUploaders';
import { toastSoon } from '#/core/request/failures';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { extensionOf, randomFileName } from './fileNames';
import { uploadImageTask } from './pictures';
import { PICTURE_PROGRESS } from './uploadWatch';
import { uploadNativeVideoTask, VIDEO_FAILED } from './videos';

export interface UploadedMedia {
  /** Empty when the upload failed. */
  Url: string;
  /** The content type of its chat message. */
  Type: ChatContentType.Image | ChatContentType.Video;
  /** Only on a video that failed every attempt. */
  failed?: true;
}

const VIDEO_RETRIES = 2;

/** Shows the text until the work has ended. */
export async function withProgress<Result>(text: string, work: () => Promise<Result>) {
  const hideProgress = ToastUtil.showLoadingWithText(text);
  return work().finally(hideProgress);
}

async function sendPicture(picture: PickedMedia): Promise<UploadedMedia> {
  const name = randomFileName(extensionOf(picture.fileName ?? picture.uri));
  const outcome = await withProgress(PICTURE_PROGRESS, () => uploadImageTask(picture, name));
  return { Url: outcome.ok ? outcome.data : '', Type: ChatContentType.Image };
}

async function sendVideo(video: PickedMedia): Promise<UploadedMedia> {
  const uri = video.uri.startsWith('/') ? `file://${video.uri}` : video.uri;
  for (let attempt = 0; attempt <= VIDEO_RETRIES; attempt += 1) {
    if (attempt > 0) ToastUtil.showText(`视频上传失败，正在重试 (${attempt}/${VIDEO_RETRIES})...`);
    const Url = await withProgress('视频上传中...', () =>
      uploadNativeVideoTask({ ...video, uri }, 'uploadVideoWithUrlNew'),
    );
    if (Url) return { Url, Type: ChatContentType.Video };
  }
  return { Url: '', Type: ChatContentType.Video, failed: true };
}

/** What to say after a batch in which a video failed. A failed picture has had its own toast. */
export function batchSummary(results: readonly UploadedMedia[]): string | undefined {
  const failed = results.filter((result) => result.failed).length;
  const uploaded = results.filter((result) => result.Url).length;
  if (failed === 0) return undefined;
  if (uploaded === 0) return VIDEO_FAILED;

  const last = results.at(-1);
  const restArrived =
    last?.Type === ChatContentType.Video && !last.failed && failed + uploaded === results.length;
  return restArrived
    ? `${failed} 个视频上传失败，其余上传成功`
    : `${failed} 个视频上传失败，${uploaded} 个上传成功`;
}

/** Uploads pictures and videos one after the other, and returns one result for each. */
export async function uploadImageForAndroidOne(items: readonly PickedMedia[]): Promise<UploadedMedia[]> {
  const results: UploadedMedia[] = [];
  for (const item of items) results.push(await (item.type === 'image' ? sendPicture(item) : sendVideo(item)));
  VideoUploadMoudle.send('closeUpload')();

  const summary = batchSummary(results);
  if (summary) {
    ToastUtil.hideAllTips();
    toastSoon(summary);
  }
  return results;
}
