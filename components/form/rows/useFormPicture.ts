import { use, useState } from 'react';
import type { FileInfoType } from '#/core/api/upload/upload';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import type { PickedMedia } from '#/core/media/pickedMedia';
import type { Failure } from '#/core/request/outcome';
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
  const isMounted = useIsMounted();
  const watchUpload = use(UploadWatch);
  const exclusively = useSubmitLock(async (_, work: () => Promise<boolean>) => {
    const working = work();
    watchUpload(working);
    await working;
  });

  async function upload(file: PickedMedia) {
    setUploading(true);
    const name = nameOf(extensionOf(file.uri));
    const outcome = await uploadPicture(file, fileInfoType, { name, quiet: Boolean(onUploadFailed) });
    setUploading(false);
    if (outcome.ok) options.onUploaded(outcome.data);
    else onUploadFailed?.(outcome);
    return outcome.ok;
  }

  async function add(pick: () => Promise<PickedMedia[]>) {
    // Outside the lock: not every browser tells when its file dialog is cancelled.
    const [file] = await pick();
    if (!file || !isMounted()) return;
    await exclusively(() => upload(file));
  }

  const remove = (address: string) =>
    exclusively(async () => {
      const mayLeave = await deletePicture(address, { quiet: deletesQuietly });
      if (mayLeave) options.onDeleted();
      return mayLeave;
    });

  return { isUploading, add, remove };
}
