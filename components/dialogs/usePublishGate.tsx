import { useRef } from 'react';
import type { TradeFreezeInfo } from '#/core/api/tradeFreeze';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { PUBLISH_FROZEN_TITLE, passPublishGate } from '#/core/navigation/gates';
import { FunctionFrozenModal, type FunctionFrozenModalHandle } from './FunctionFrozenModal';

/**
 * The check before publishing: `mayPublish` resolves to false for a user who is frozen, once `frozenModal` has told
 * them why. The screen draws that once. `showFreeze` tells of a freeze that came to light elsewhere.
 */
export function usePublishGate({ offersService = true } = {}) {
  const modal = useRef<FunctionFrozenModalHandle>(null);
  const showFreeze = useStableCallback((freeze: TradeFreezeInfo | null) =>
    modal.current?.showModal(PUBLISH_FROZEN_TITLE, freeze?.Remark, freeze?.ExpirationTime, offersService),
  );

  return {
    mayPublish: (isStillThere?: () => boolean) => passPublishGate(showFreeze, { quiet: true, isStillThere }),
    showFreeze,
    frozenModal: <FunctionFrozenModal ref={modal} />,
  };
}
