import { use } from 'react';
import type { FileInfoType } from '#/core/api/upload/upload';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import type { PickedMedia } from '#/core/media/pickedMedia';
import type { PicturePicker } from '#/core/media/pickPictures';
import type { Failure } from '#/core/request/outcome';
import { forCurrentUser } from '#/core/session/owner';
import { deletePicture } from '#/core/uploads/deletePicture';
import { extensionOf, randomFileName } from '#/core/uploads/fileNames';
import { type UploadedPicture, uploadPicture } from '#/core/uploads/pictures';
import { UploadWatch } from '#/core/uploads/uploadWatch';
import { usePicksUnderWay } from '#/core/uploads/usePicksUnderWay';

interface Options {
  fileInfoType: `${FileInfoType}`;
  nameOf?: (extension: string) => string;
  onUploaded: (picture: UploadedPicture) => void;
  /** Called after a failed upload, instead of showing the service's message. */
  onUploadFailed?: (failure: Failure) => void;
  onDeleted: () => void;
  /** Shows no message if the service refuses to delete. */
  deletesQuietly?: boolean;
}

/** Picks, uploads and deletes the one picture of a field, one step at a time. */
export function useFormPicture(options: Options) {
  const { fileInfoType, nameOf = randomFileName, onUploadFailed, deletesQuietly = false } = options;
  const watchUpload = use(UploadWatch);
  const exclusively = useSubmitLock(async (_, work: () => Promise<boolean>) => {
    const working = work();
    watchUpload(working);
    await working;
  });

  const { isUploading, bring, takeBack } = usePicksUnderWay(exclusively);

  async function upload([file]: PickedMedia[], isWanted: () => boolean) {
    if (!file) return true;
    const name = nameOf(extensionOf(file.uri));
    const outcome = await uploadPicture(file, fileInfoType, { name, quiet: Boolean(onUploadFailed) });
    if (!isWanted()) return true;
    if (outcome.ok) options.onUploaded(outcome.data);
    else onUploadFailed?.(outcome);
    return outcome.ok;
  }

  // Add the picture even if its row has been folded away by the time it arrives, since the form still sends it.
  const add = (picker: PicturePicker) => bring(forCurrentUser(picker(1)), upload);

  /** Deletes the picture, or cancels the upload if it is still on its way. */
  function remove(address: string) {
    if (isUploading) return takeBack();
    void exclusively(async () => {
      const mayLeave = await deletePicture(address, { quiet: deletesQuietly });
      if (mayLeave) options.onDeleted();
      return mayLeave;
    });
  }

  return { isUploading, add, remove };
}
