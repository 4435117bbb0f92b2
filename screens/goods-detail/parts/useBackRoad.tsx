import { usePublishGate } from '#/components/dialogs/usePublishGate';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { runSellGate } from '#/core/navigation/gates';
import { closeScreen, goBack, isScreenInFront, openRoutes } from '#/core/navigation/navigate';
import type { ScreenName } from '#/core/navigation/routes';

/** They lead from "Sell" to a form, and lie below the goods that it has published. */
const CHOOSERS: readonly string[] = [
  'SellGameSearch',
  'PublishGameRoute',
  'PublishHistoryList',
] satisfies ScreenName[];

/** The screens that have led to this goods item, from "Sell" up. None when the user has come another way. */
function sellingRoad() {
  const below = openRoutes().slice(0, -1);
  const start = below.findLastIndex(({ name }) => !CHOOSERS.includes(name));
  return below[start]?.name === 'Sell' ? below.slice(start) : [];
}

/** The way back from a goods item. A seller who has just published it returns to "Sell", through its gates. */
export function useBackRoad({ offersService }: { offersService: boolean }) {
  const { showFreeze } = usePublishGate({ offersService });

  return useSubmitLock(async (isStillThere) => {
    const road = sellingRoad();
    const [sell] = road;
    if (!sell) return goBack();
    let isFrozen = false;
    const tell: typeof showFreeze = (freeze) => {
      isFrozen = true;
      showFreeze(freeze);
    };
    await runSellGate(tell, { isStillThere });
    if (isScreenInFront(sell.key)) return;
    // The gate is not asked again: the next press leads on, or this one where the user has been told nothing.
    for (const { key } of road) closeScreen(key);
    if (isStillThere() && !isFrozen) goBack();
  });
}
