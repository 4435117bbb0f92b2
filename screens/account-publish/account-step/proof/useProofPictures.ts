import { FileInfoType } from '#/core/api/upload/upload';
import { viewerPictures } from '#/core/goods/pictures';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { pickPictures } from '#/core/media/pickPictures';
import type { Outcome } from '#/core/request/outcome';
import { type UploadedPicture, uploadSingleFile } from '#/core/uploads/pictures';
import { usePictureUploads } from '#/core/uploads/usePictureUploads';

const THROTTLE_MS = 1500;

const pickCutting = (room: number) => pickPictures(room, { cutsSurplus: true });

async function upload(file: PickedMedia): Promise<Outcome<UploadedPicture>> {
  const outcome = await uploadSingleFile(file, FileInfoType.GoodsPicture);
  return outcome.ok ? { ok: true, data: { fileId: '', url: outcome.data.FileUrl } } : outcome;
}

/** The pictures of one tab. A removed one stays at the service. */
export function useProofPictures(max: number) {
  const { pictures, isUploading, room, pickFrom, remove } = usePictureUploads({
    max,
    upload,
    deletion: 'never',
  });
  const urls = pictures.map(({ url }) => url);
  return {
    pictures,
    urls,
    isUploading,
    room,
    remove,
    add: useThrottledPress(() => pickFrom(pickCutting), THROTTLE_MS),
    view: useThrottledPress(
      (index: number) => ImageBrowserTool.showImage(viewerPictures(urls), index),
      THROTTLE_MS,
    ),
  };
}

export type ProofPictures = ReturnType<typeof useProofPictures>;
