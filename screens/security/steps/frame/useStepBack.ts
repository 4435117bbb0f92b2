import { useHeaderBack } from '#/components/header/useHeaderBack';
import { popToTop, returnTo } from '#/core/navigation/navigate';
import { useScreenBackKey } from '#/core/navigation/useScreenBackKey';

/**
 * Leaves the flow: to the security centre, or else to the form or tab where the flow began. Never returns to an earlier
 * step, whose proof may be used up.
 */
export function leaveSteps() {
  if (!returnTo('UserBaseInfo')) popToTop();
}

/** If there is no arrow, the session has ended. The back key then skips the security centre, which needs a session. */
export function useStepBack(hasArrow: boolean) {
  useHeaderBack(hasArrow ? leaveSteps : undefined);
  useScreenBackKey(hasArrow ? leaveSteps : popToTop);
}
