import { use, useRef, useState } from 'react';
import { FileInfoType } from '#/core/api/upload/upload';
import { WATERMARK } from '#/core/goods/pictures';
import { useCurrentState } from '#/core/hooks/useCurrentState';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { type PicturePicker, passRoomGate, pickPictures } from '#/core/media/pickPictures';
import type { Outcome } from '#/core/request/outcome';
import { deletePicture } from './deletePicture';
import { fewAtOnce } from './fewAtOnce';
import { type UploadedPicture, uploadPicture } from './pictures';
import { UploadWatch, useUploadWatch } from './uploadWatch';
import { usePicksUnderWay } from './usePicksUnderWay';

export interface PickingRules {
  /** A pick counts only if all its pictures were uploaded and still fit. Otherwise each picture joins as it arrives. */
  allOrNone?: boolean;
  /** Uploads a pick's pictures one by one, and stops at the first failure. Otherwise a few are uploaded at once. */
  inTurn?: boolean;
  /** By default the pictures go as evidence. */
  upload?(file: PickedMedia): Promise<Outcome<UploadedPicture>>;
}

interface Options extends PickingRules {
  max: number;
  /** Pictures that the parent already holds. Read only once: give the component a new `key` when they change. */
  initial?: readonly UploadedPicture[];
  /**
   * What happens at the service to a picture that the user removes:
   * - "behind": it is deleted without waiting for the answer; one of `initial`, only by `commit`
   * - "first": it leaves the grid only once it is deleted, together with its watermarked copy
   * - "never": it stays there
   */
  deletion?: 'behind' | 'first' | 'never';
  /** Gets all pictures after each change. */
  onChange?(pictures: readonly UploadedPicture[]): void;
}

const uploadEvidence = (file: PickedMedia) => uploadPicture(file, FileInfoType.Evidence);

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
  const lastRemoval = useRef(Number.NEGATIVE_INFINITY);
  const pendingDeletions = useRef<UploadedPicture[]>([]);
  const leaving = useCurrentState<readonly UploadedPicture[]>([]);
  const isMounted = useIsMounted();
  const watchForForm = use(UploadWatch);
  const { watchUpload, haveArrived } = useUploadWatch();
  const { isUploading, bring, takeBack } = usePicksUnderWay((work) => watched(work()));
  const [localFiles] = useState(() => new WeakMap<UploadedPicture, string>());

  async function watched(work: Promise<boolean>) {
    watchForForm(work);
    watchUpload(work);
    await work;
  }

  function hold(next: readonly UploadedPicture[]) {
    held.current = next;
    setPictures(next);
    onChange?.(next);
  }

  const room = () => max - held.current.length;
  const append = (added: UploadedPicture[]) => hold([...held.current, ...added].slice(0, max));

  /** Returns whether all pictures that are still wanted have arrived and fit in. */
  async function add(picked: PickedMedia[], isWanted: () => boolean, rules: PickingRules) {
    const { allOrNone = false, inTurn = false, upload = uploadEvidence } = rules;
    let hasFailed = false;
    const isAwaited = () =>
      isWanted() && isMounted() && (allOrNone ? !hasFailed : room() > 0 && !(inTurn && hasFailed));

    async function send(file: PickedMedia) {
      if (!isAwaited()) return [];
      const outcome = await upload(file);
      if (!isWanted()) return [];
      if (!outcome.ok) {
        hasFailed = true;
        return [];
      }
      localFiles.set(outcome.data, file.uri);
      if (!allOrNone) append([outcome.data]);
      return [outcome.data];
    }

    const arrived = (await fewAtOnce(picked, send, inTurn ? 1 : undefined)).flat();
    if (hasFailed || !allOrNone || !isWanted() || !isMounted()) return !hasFailed;
    const isFitting = passRoomGate(arrived.length, room());
    if (isFitting) append(arrived);
    return isFitting;
  }

  const pickFrom = (picker: PicturePicker, rules: PickingRules = ownRules) =>
    bring(picker(room()), (picked, isWanted) => add(picked, isWanted, rules));

  function drop(picture: UploadedPicture) {
    lastRemoval.current = Date.now();
    hold(held.current.filter((each) => each !== picture));
  }

  async function deleteFirst(picture: UploadedPicture) {
    leaving.change((all) => [...all, picture]);
    const mayLeave = await deletePicture(picture.url, { copies: [WATERMARK] });
    leaving.change((all) => all.filter((each) => each !== picture));
    if (mayLeave) drop(picture);
    return mayLeave;
  }

  async function remove(picture: UploadedPicture) {
    if (deletion === 'first') {
      // The service would refuse to delete it twice.
      if (!leaving.current().includes(picture)) await watched(deleteFirst(picture));
      return;
    }
    drop(picture);
    if (deletion !== 'behind') return;
    if (inherited.includes(picture)) pendingDeletions.current.push(picture);
    else void deletePicture(picture.url);
  }

  /** Call once the parent has taken over the pictures. Deletes the initial ones that were removed. */
  function commit() {
    for (const { url } of pendingDeletions.current.splice(0)) void deletePicture(url);
  }

  return {
    pictures,
    /**
     * Where to draw a picture from: the local file, if there is one. A browser would store a picture from the service
     * on its disk.
     */
    drawnFrom: (picture: UploadedPicture) => localFiles.get(picture) ?? picture.url,
    isUploading,
    /** How many more pictures fit in. */
    room: max - pictures.length,
    pick: () => pickFrom(pickPictures),
    pickFrom,
    remove,
    /** When a picture last left the grid, and those after it moved up. */
    removedAt: () => lastRemoval.current,
    /** Whether this picture waits to be deleted at the service. */
    isLeaving: (picture: UploadedPicture) => leaving.shown.includes(picture),
    /** Gives up the pictures that are still on their way. */
    takeBack,
    commit,
    /**
     * Call when the user sends the pictures. Waits for those on their way. Returns `undefined` if one has failed, or if
     * the screen has closed.
     */
    async whenArrived() {
      return (await haveArrived()) && isMounted() ? held.current : undefined;
    },
  };
}
