import { useRef } from 'react';
import {
  FunctionFrozenModal,
  type FunctionFrozenModalHandle,
} from '#/components/dialogs/FunctionFrozenModal';
import type { TradeFreezeInfo } from '#/core/api/tradeFreeze';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { PUBLISH_FROZEN_TITLE, runSellGate } from '#/core/navigation/gates';
import { goBack, isRouteOpen } from '#/core/navigation/navigate';

/** The way back from a goods item. A seller who has just published it returns to "Sell", through its gates. */
export function useBackRoad({ offersService }: { offersService: boolean }) {
  const modal = useRef<FunctionFrozenModalHandle>(null);

  const showFreeze = useStableCallback(({ Remark, ExpirationTime }: TradeFreezeInfo) =>
    modal.current?.showModal(PUBLISH_FROZEN_TITLE, Remark, ExpirationTime, offersService),
  );
  const backToSell = useSubmitLock(() => runSellGate(showFreeze, { quiet: true }));

  return {
    back: () => (isRouteOpen('Sell') ? void backToSell() : goBack()),
    frozenModal: <FunctionFrozenModal ref={modal} />,
  };
}
