import { usePublishGate } from '#/components/dialogs/usePublishGate';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { runSellGate } from '#/core/navigation/gates';
import { goBack, isRouteOpen } from '#/core/navigation/navigate';

/** The way back from a goods item. A seller who has just published it returns to "Sell", through its gates. */
export function useBackRoad({ offersService }: { offersService: boolean }) {
  const { showFreeze, frozenModal } = usePublishGate({ offersService });
  const backToSell = useSubmitLock((isStillThere) => runSellGate(showFreeze, { quiet: true, isStillThere }));

  return {
    back: () => (isRouteOpen('Sell') ? void backToSell() : goBack()),
    frozenModal,
  };
}
