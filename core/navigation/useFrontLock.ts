import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useIsInFront } from '#/core/navigation/useIsInFront';

/**
 * The submit lock of a press that orders something and then opens another screen. A plain lock opens as that screen
 * is pushed, while the button is still within reach; this one stays shut for as long as its own screen is covered.
 */
export function useFrontLock<Args extends unknown[]>(action: (...args: Args) => unknown) {
  const isInFront = useIsInFront();
  return useSubmitLock((...args: Args) => isInFront() && action(...args));
}
