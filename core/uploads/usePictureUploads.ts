import { useRef, useState } from 'react';
import { FileInfoType, uploadApi } from '#/core/api/upload/upload';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { passRoomGate, pickPictures } from '#/core/media/pickPictures';
import { call } from '#/core/request/call';
import { type UploadedPicture, uploadPicture } from './pictures';

interface Options {
  max: number;
  /** Pictures that the owner already holds. They are deleted at the service only by `commit`. */
  initial?: readonly UploadedPicture[];
  /** Whether a pick counts only when all of it was uploaded and still fits. Otherwise each joins as it arrives. */
  allOrNone?: boolean;
}

function deleteAtService({ fileId }: UploadedPicture) {
  if (fileId) call(uploadApi.deleteFile, { FileId: fileId });
}

/** A grid of evidence pictures: picks, uploads and deletes them, and never holds more than `max`. */
export function usePictureUploads({ max, initial = [], allOrNone = false }: Options) {
  const [pictures, setPictures] = useState(initial);
  // Two picks can end before the next render, and each must see what the other has added.
  const held = useRef(initial);
  const [inherited] = useState(initial);
  const owedDeletions = useRef<UploadedPicture[]>([]);
  const isMounted = useIsMounted();

  function hold(next: readonly UploadedPicture[]) {
    held.current = next;
    setPictures(next);
  }

  const room = () => max - held.current.length;
  const append = (added: UploadedPicture[]) => hold([...held.current, ...added].slice(0, max));

  async function pick() {
    const picked = await pickPictures(room());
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
    if (!allOrNone || arrived.length < picked.length || !isMounted()) return;
    if (passRoomGate(arrived.length, room())) append(arrived);
  }

  function remove(picture: UploadedPicture) {
    hold(held.current.filter((each) => each !== picture));
    if (inherited.includes(picture)) owedDeletions.current.push(picture);
    else deleteAtService(picture);
  }

  /** Call it when the owner takes over the list, and so lets go of the pictures removed from it. */
  function commit() {
    owedDeletions.current.splice(0).forEach(deleteAtService);
  }

  return { pictures, hasRoom: pictures.length < max, pick, remove, commit };
}
