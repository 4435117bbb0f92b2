import { use, useState } from 'react';
import type { FileInfoType } from '#/core/api/upload/upload';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { isUnderWay, type PicturePicker } from '#/core/media/pickPictures';
import type { Failure } from '#/core/request/outcome';
import { forOwner } from '#/core/session/owner';
import { deletePicture } from '#/core/uploads/deletePicture';
import { extensionOf, randomFileName } from '#/core/uploads/fileNames';
import { type UploadedPicture, uploadPicture } from '#/core/uploads/pictures';
import { UploadWatch } from '#/core/uploads/uploadWatch';

interface Options {
  fileInfoType: `${FileInfoType}`;
  nameOf?: (extension: string) => string;
  onUploaded: (picture: UploadedPicture) => void;
  /** Takes the place of the service's message. */
  onUploadFailed?: (failure: Failure) => void;
  onDeleted: () => void;
  /** Says nothing when the service refuses to delete. */
  deletesQuietly?: boolean;
}

/** Picks, uploads and deletes the one picture of a field, one step at a time. */
export function useFormPicture(options: Options) {
  const { fileInfoType, nameOf = randomFileName, onUploadFailed, deletesQuietly = false } = options;
  const [isUploading, setUploading] = useState(false);
  const watchUpload = use(UploadWatch);
  const exclusively = useSubmitLock(async (_, work: () => Promise<boolean>) => {
    const working = work();
    watchUpload(working);
    await working;
  });

  async function upload(picking: ReturnType<PicturePicker>) {
    const picked = await picking;
    const file = picked?.[0];
    if (!file) return picked !== undefined;
    const name = nameOf(extensionOf(file.uri));
    const outcome = await uploadPicture(file, fileInfoType, { name, quiet: Boolean(onUploadFailed) });
    if (outcome.ok) options.onUploaded(outcome.data);
    else onUploadFailed?.(outcome);
    return outcome.ok;
  }

  async function add(picker: PicturePicker) {
    // The row may have been folded away by the time it has come, and the form still sends it.
    const picking = forOwner(picker(1));
    if (!(await isUnderWay(picking))) return;
    await exclusively(() => {
      setUploading(true);
      return upload(picking).finally(() => setUploading(false));
    });
  }

  const remove = (address: string) =>
    exclusively(async () => {
      const mayLeave = await deletePicture(address, { quiet: deletesQuietly });
      if (mayLeave) options.onDeleted();
      return mayLeave;
    });

  return { isUploading, add, remove };
}
