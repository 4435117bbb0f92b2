import { usePublishGate } from '#/components/dialogs/usePublishGate';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { runSellGate } from '#/core/navigation/gates';
import { closeScreen, goBack, isScreenInFront, openRoutes } from '#/core/navigation/navigate';
import type { ScreenName } from '#/core/navigation/routes';

/** The screens between "Sell" and a publish form. They are still open below the goods that were published. */
const CHOOSERS: readonly string[] = [
  'SellGameSearch',
  'PublishGameRoute',
  'PublishHistoryList',
] satisfies ScreenName[];

/** The open screens below this one, from "Sell" up. Empty if the user hasn't come from "Sell". */
function sellingScreens() {
  const below = openRoutes().slice(0, -1);
  const start = below.findLastIndex(({ name }) => !CHOOSERS.includes(name));
  return below[start]?.name === 'Sell' ? below.slice(start) : [];
}

/** Returns the back button's action. A seller who has just published the goods returns to "Sell", after its checks. */
export function useBackFromGoods({ offersService }: { offersService: boolean }) {
  const { showFreeze } = usePublishGate({ offersService });

  return useSubmitLock(async (isStillThere) => {
    const screens = sellingScreens();
    const [sell] = screens;
    if (!sell) return goBack();
    let isFrozen = false;
    const tell: typeof showFreeze = (freeze) => {
      isFrozen = true;
      showFreeze(freeze);
    };
    await runSellGate(tell, { isStillThere });
    if (isScreenInFront(sell.key)) return;
    // The checks failed. Close the selling screens, so that the next press goes back. If no notice is open, go back
    // now.
    for (const { key } of screens) closeScreen(key);
    if (isStillThere() && !isFrozen) goBack();
  });
}
