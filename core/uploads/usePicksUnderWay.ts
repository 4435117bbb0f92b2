import { useState } from 'react';
import { Platform } from 'react-native';
import type { PickedMedia } from '#/core/media/pickedMedia';
import type { PicturePicker } from '#/core/media/pickPictures';
import { useHoldsDraft } from '#/core/navigation/drafts';

/** Gives whether all that still matter have come. What arrives once `isWanted` says no is dropped. */
type Send = (picked: PickedMedia[], isWanted: () => boolean) => Promise<boolean>;

/**
 * Pictures on their way from a picker to the service. `hold` has whatever sends them wait for its work, which gives
 * whether nothing was lost. A phone may be long about a picture that lies elsewhere, or never hand it over, so the user
 * can take all of them back.
 */
export function usePicksUnderWay(hold: (work: () => Promise<boolean>) => Promise<unknown>) {
  const [underWay, setUnderWay] = useState<readonly (() => void)[]>([]);
  useHoldsDraft(() => underWay.length > 0);

  /**
   * On a phone they count from the start: once the picker has closed, an iPhone converts sixty screenshots for half a
   * minute. A browser may never tell that its file dialog was cancelled, and even a moment at work would take the focus
   * from the place that was pressed, so there only what has been chosen counts.
   */
  async function bring(picking: ReturnType<PicturePicker>, send: Send) {
    if (Platform.OS === 'web' && !(await picking)?.length) return;
    let isWanted = true;

    async function sendPicked() {
      const picked = await picking;
      return picked?.length && isWanted ? send(picked, () => isWanted) : picked !== undefined;
    }

    await hold(async () => {
      let takeBack = () => {};
      const takenBack = new Promise<boolean>((resolve) => {
        takeBack = () => {
          isWanted = false;
          resolve(true);
        };
      });
      setUnderWay((all) => [...all, takeBack]);
      const isComplete = await Promise.race([sendPicked(), takenBack]);
      setUnderWay((all) => all.filter((each) => each !== takeBack));
      return isComplete;
    });
  }

  return {
    isUploading: underWay.length > 0,
    bring,
    takeBack() {
      for (const takeBack of underWay) takeBack();
    },
  };
}
