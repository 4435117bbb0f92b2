import { useState } from 'react';
import { Platform } from 'react-native';
import type { PickedMedia } from '#/core/media/pickedMedia';
import type { PicturePicker } from '#/core/media/pickPictures';
import { useHoldsDraft } from '#/core/navigation/drafts';

/**
 * Returns whether all pictures that are still wanted have arrived. Those that arrive once `isWanted` returns false are
 * dropped.
 */
type Send = (picked: PickedMedia[], isWanted: () => boolean) => Promise<boolean>;

/**
 * Pictures on their way from a picker to the service. `hold` makes the form wait for the work, which resolves with
 * whether nothing was lost. A phone can take long over a picture that is stored elsewhere, or never return it. So the
 * user can take all pictures back.
 */
export function usePicksUnderWay(hold: (work: () => Promise<boolean>) => Promise<unknown>) {
  const [underWay, setUnderWay] = useState<readonly (() => void)[]>([]);
  useHoldsDraft(() => underWay.length > 0);

  /**
   * Sends the pictures that the user is picking. On a phone, they count as under way from the start. After the picker
   * has closed, an iPhone converts sixty screenshots for half a minute.
   *
   * In a browser, they count only once they are chosen. A browser may never report that its file dialog was cancelled.
   * And even a moment of being busy would take the focus from the pressed button.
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
