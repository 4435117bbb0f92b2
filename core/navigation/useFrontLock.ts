import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useIsInFront } from '#/core/navigation/useIsInFront';

/**
 * The submit lock of a press that opens another screen, at once or after it has ordered something. A plain lock opens as
 * that screen is pushed, while the button is still within reach; this one stays shut for as long as its own screen is
 * covered.
 */
export function useFrontLock<Args extends unknown[]>(
  action: (isStillThere: IsStillThere, ...args: Args) => unknown,
) {
  const isInFront = useIsInFront();
  return useSubmitLock((isStillThere, ...args: Args) => isInFront() && action(isStillThere, ...args));
}
