import { FileInfoType } from '#/core/api/upload/upload';
import type { PickedMedia } from '#/core/media/pickedMedia';
import type { Outcome } from '#/core/request/outcome';
import { type UploadedPicture, uploadSingleFile } from '#/core/uploads/pictures';
import { usePictureUploads } from '#/core/uploads/usePictureUploads';

async function upload(file: PickedMedia): Promise<Outcome<UploadedPicture>> {
  const outcome = await uploadSingleFile(file, FileInfoType.GoodsPicture);
  return outcome.ok ? { ok: true, data: { fileId: '', url: outcome.data.FileUrl } } : outcome;
}

/** The pictures of one tab. Removing one here doesn't delete it from the service. */
export const useProofPictures = (max: number) => usePictureUploads({ max, upload, deletion: 'never' });

export type ProofPictures = ReturnType<typeof useProofPictures>;
