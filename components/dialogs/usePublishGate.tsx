import type { TradeFreezeInfo } from '#/core/api/tradeFreeze';
import { PUBLISH_FROZEN_TITLE, passPublishGate } from '#/core/navigation/gates';
import { useFreezeNotice } from './useFreezeNotice';

/**
 * The check before publishing. `mayPublish` resolves with false if the user is frozen, and tells them why. `showFreeze`
 * shows a freeze that another request has reported.
 */
export function usePublishGate({ offersService = true } = {}) {
  const tell = useFreezeNotice();
  const showFreeze = (freeze: TradeFreezeInfo | null) =>
    tell(PUBLISH_FROZEN_TITLE, freeze?.Remark, freeze?.ExpirationTime, offersService);

  return {
    mayPublish: (isStillThere?: () => boolean) => passPublishGate(showFreeze, { isStillThere }),
    showFreeze,
  };
}
