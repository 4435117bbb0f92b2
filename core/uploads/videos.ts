import { FileInfoType } from '#/core/api/upload/upload';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { device } from '#/core/platform/device';
import { reachable } from '#/core/platform/hosts';
import { UploadVideoModule, VideoUploadMoudle } from '#/core/platform/media/videoUploaders';
import { handleRefusal, toastSoon } from '#/core/request/failures';
import { forCurrentUser } from '#/core/session/owner';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { uploadAddress } from './sendFile';
import { uploadInParts } from './videoParts';

export const VIDEO_FAILED = '视频上传失败，请检查网络后重试';

let cancellation = new AbortController();

/**
 * Sends a video through the phone's native uploader, or in parts if the build has none. Returns the video's address, or
 * "" if sending failed.
 */
export async function uploadNativeVideoTask(
  video: PickedMedia,
  method: 'uploadVideoWithUrl' | 'uploadVideoWithUrlNew' = 'uploadVideoWithUrl',
): Promise<string> {
  const isIos = device.os === 'ios';
  const uploader = isIos ? UploadVideoModule : VideoUploadMoudle;
  if (uploader.isAvailable()) {
    const args = [reachable(uploadAddress), FileInfoType.Video, isIos ? video : video.uri];
    const [address] = await forCurrentUser(uploader.askByCallback<[string?]>(method, args, []));
    return address ?? '';
  }
  const outcome = await uploadInParts(video.uri, cancellation.signal);
  return outcome.ok ? outcome.data : '';
}

async function uploadFromBrowser({ uri }: PickedMedia): Promise<string | undefined> {
  const hideProgress = ToastUtil.showLoadingWithText('上传中...');
  const outcome = await uploadInParts(uri);
  hideProgress();
  if (outcome.ok) return outcome.data;
  if (outcome.kind === 'refusal') {
    handleRefusal(outcome);
    toastSoon(outcome.message);
  }
  return undefined;
}

/** Uploads one chat video. Returns its address, or `undefined` if it failed, which the user has been told. */
export async function uploadVideo(video: PickedMedia): Promise<string | undefined> {
  const address = await (device.os === 'web' ? uploadFromBrowser(video) : uploadNativeVideoTask(video));
  if (address === '') toastSoon(VIDEO_FAILED);
  return address || undefined;
}

export function cancelUploadVideo() {
  if (device.os !== 'ios') return;
  UploadVideoModule.send('cancelUploadVideoTask')();
  cancellation.abort();
  cancellation = new AbortController();
}
