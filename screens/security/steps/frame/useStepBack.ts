import { useHeaderBack } from '#/components/header/useHeaderBack';
import { popToTop, returnTo } from '#/core/navigation/navigate';
import { useScreenBackKey } from '#/core/navigation/useScreenBackKey';

/** Leaves the road: to the security centre if that began it. No step is returned to, since its proof may be spent. */
export function leaveSteps() {
  if (!returnTo('UserBaseInfo')) popToTop();
}

/** The back key always leaves the road; the header's arrow can be taken away. */
export function useStepBack(hasArrow: boolean) {
  useHeaderBack(hasArrow ? leaveSteps : undefined);
  useScreenBackKey(leaveSteps);
}
