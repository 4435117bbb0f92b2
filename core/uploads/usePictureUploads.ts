import { use, useRef, useState } from 'react';
import { FileInfoType, uploadApi } from '#/core/api/upload/upload';
import { WATERMARK } from '#/core/goods/pictures';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { type PicturePicker, passRoomGate, pickPictures } from '#/core/media/pickPictures';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';
import { type UploadedPicture, uploadPicture } from './pictures';
import { UploadWatch } from './uploadWatch';

export interface PickingRules {
  /** Whether a pick counts only when all of it was uploaded and still fits. Otherwise each joins as it arrives. */
  allOrNone?: boolean;
  /** Uploads a pick one by one and stops at the first failure. Otherwise its pictures go side by side. */
  inTurn?: boolean;
  /** By default the pictures go as evidence. */
  upload?(file: PickedMedia): Promise<Outcome<UploadedPicture>>;
}

interface Options extends PickingRules {
  max: number;
  /** Pictures that the owner already holds. Read once, so key the owner anew when they change. */
  initial?: readonly UploadedPicture[];
  /**
   * What becomes of a removed picture at the service:
   * - "behind": it is deleted without waiting for the answer; one of `initial`, only by `commit`
   * - "first": it leaves the grid only once it is deleted, together with its watermarked copy
   * - "never": it stays there
   */
  deletion?: 'behind' | 'first' | 'never';
  /** Gets all pictures after each change. */
  onChange?(pictures: readonly UploadedPicture[]): void;
}

const uploadEvidence = (file: PickedMedia) => uploadPicture(file, FileInfoType.Evidence);

function deleteAtService({ fileId }: UploadedPicture) {
  if (fileId) call(uploadApi.deleteFile, { FileId: fileId });
}

/** Stops at the first failure, and tells whether there was none. */
async function eachInTurn<Item>(items: readonly Item[], step: (item: Item) => Promise<boolean>) {
  for (const item of items) if (!(await step(item))) return false;
  return true;
}

/** A grid of pictures: picks, uploads and deletes them, and never holds more than `max`. */
export function usePictureUploads({
  max,
  initial = [],
  deletion = 'behind',
  onChange,
  ...ownRules
}: Options) {
  const [pictures, setPictures] = useState(initial);
  // Two picks can end before the next render, and each must see what the other has added.
  const held = useRef(initial);
  const [inherited] = useState(initial);
  const owedDeletions = useRef<UploadedPicture[]>([]);
  const leaving = useRef(new Set<UploadedPicture>());
  const isMounted = useIsMounted();
  const watchUpload = use(UploadWatch);
  const [picksUnderWay, setPicksUnderWay] = useState(0);
  const [localFiles] = useState(() => new WeakMap<UploadedPicture, string>());

  function hold(next: readonly UploadedPicture[]) {
    held.current = next;
    setPictures(next);
    onChange?.(next);
  }

  const room = () => max - held.current.length;
  const append = (added: UploadedPicture[]) => hold([...held.current, ...added].slice(0, max));

  async function pickFrom(picker: PicturePicker, rules: PickingRules = ownRules) {
    const { allOrNone = false, inTurn = false, upload = uploadEvidence } = rules;
    const picked = await picker(room());
    // Even a moment at work would take the focus from the place that was pressed.
    if (!isMounted() || picked.length === 0) return;
    const arrived: UploadedPicture[] = [];
    async function send(file: PickedMedia) {
      const outcome = await upload(file);
      if (!outcome.ok) return false;
      localFiles.set(outcome.data, file.uri);
      arrived.push(outcome.data);
      if (!allOrNone) append([outcome.data]);
      return true;
    }

    const sending = inTurn
      ? eachInTurn(picked, async (file) => !isMounted() || room() <= 0 || send(file))
      : Promise.all(picked.map(send)).then((sent) => sent.every(Boolean));
    watchUpload(sending);
    setPicksUnderWay((count) => count + 1);
    await sending;
    setPicksUnderWay((count) => count - 1);
    if (!allOrNone || arrived.length < picked.length || !isMounted()) return;
    if (passRoomGate(arrived.length, room())) append(arrived);
  }

  const drop = (picture: UploadedPicture) => hold(held.current.filter((each) => each !== picture));

  async function deleteFirst(picture: UploadedPicture) {
    leaving.current.add(picture);
    const gone = await call(uploadApi.deleteFile, { FileId: picture.fileId, FileSuffixList: [WATERMARK] });
    leaving.current.delete(picture);
    if (gone.ok) drop(picture);
    return gone.ok;
  }

  async function remove(picture: UploadedPicture) {
    if (deletion === 'first' && picture.fileId) {
      // The service would refuse a second press.
      if (leaving.current.has(picture)) return;
      const deleting = deleteFirst(picture);
      watchUpload(deleting);
      await deleting;
      return;
    }
    drop(picture);
    if (deletion !== 'behind') return;
    if (inherited.includes(picture)) owedDeletions.current.push(picture);
    else deleteAtService(picture);
  }

  /** Call it when the owner takes over the list, and so lets go of the pictures removed from it. */
  function commit() {
    owedDeletions.current.splice(0).forEach(deleteAtService);
  }

  return {
    pictures,
    /** Where to draw a picture from. A browser would keep what it loads from the service on its disk. */
    drawnFrom: (picture: UploadedPicture) => localFiles.get(picture) ?? picture.url,
    isUploading: picksUnderWay > 0,
    /** How many more pictures fit in. */
    room: max - pictures.length,
    pick: () => pickFrom(pickPictures),
    pickFrom,
    remove,
    commit,
  };
}
