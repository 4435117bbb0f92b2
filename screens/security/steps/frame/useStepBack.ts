import { useHeaderBack } from '#/components/header/useHeaderBack';
import { popToTop, returnTo } from '#/core/navigation/navigate';
import { useScreenBackKey } from '#/core/navigation/useScreenBackKey';

/**
 * Leaves the road: to the security centre or the form that began it. No step is returned to, since its proof may be spent.
 */
export function leaveSteps() {
  if (!returnTo('UserBaseInfo')) popToTop();
}

/** Without the header's arrow the session has ended, and with it all that the security centre shows. */
export function useStepBack(hasArrow: boolean) {
  useHeaderBack(hasArrow ? leaveSteps : undefined);
  useScreenBackKey(hasArrow ? leaveSteps : popToTop);
}
