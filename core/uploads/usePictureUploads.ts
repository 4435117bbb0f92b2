import { useRef, useState } from 'react';
import { FileInfoType, uploadApi } from '#/core/api/upload/upload';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { pickPictures } from '#/core/media/pickPictures';
import { call } from '#/core/request/call';
import { type UploadedPicture, uploadPicture } from './pictures';

interface Options {
  max: number;
  /** Pictures that the owner already holds. They are deleted at the service only by `commit`. */
  initial?: readonly UploadedPicture[];
  /** Whether a pick counts only when every picture of it was uploaded. Otherwise each joins as it arrives. */
  allOrNone?: boolean;
}

function deleteAtService({ fileId }: UploadedPicture) {
  if (fileId) call(uploadApi.deleteFile, { FileId: fileId });
}

/** A grid of evidence pictures: picks, uploads and deletes them, and never holds more than `max`. */
export function usePictureUploads({ max, initial = [], allOrNone = false }: Options) {
  const [pictures, setPictures] = useState(initial);
  const [inherited] = useState(initial);
  const owedDeletions = useRef<UploadedPicture[]>([]);
  const isMounted = useIsMounted();

  const append = (added: UploadedPicture[]) => setPictures((current) => [...current, ...added].slice(0, max));

  async function pick() {
    const picked = await pickPictures(max - pictures.length);
    if (!isMounted()) return;
    const arrived: UploadedPicture[] = [];
    await Promise.all(
      picked.map(async (file) => {
        const outcome = await uploadPicture(file, FileInfoType.Evidence);
        if (!outcome.ok) return;
        arrived.push(outcome.data);
        if (!allOrNone) append([outcome.data]);
      }),
    );
    if (allOrNone && arrived.length === picked.length) append(arrived);
  }

  function remove(picture: UploadedPicture) {
    setPictures((current) => current.filter((each) => each !== picture));
    if (inherited.includes(picture)) owedDeletions.current.push(picture);
    else deleteAtService(picture);
  }

  /** Call it when the owner takes over the list, and so lets go of the pictures removed from it. */
  function commit() {
    owedDeletions.current.splice(0).forEach(deleteAtService);
  }

  return { pictures, hasRoom: pictures.length < max, pick, remove, commit };
}
