import { useStableCallback } from '#/core/hooks/useStableCallback';

/**
 * Returns a function that tells whether the form still has the same entries. Call it after waiting for a service. If it
 * returns false, send nothing: the merchant will press again.
 */
export function useStillEntered(...entered: readonly unknown[]) {
  const isShown = useStableCallback((pressed: readonly unknown[]) =>
    pressed.every((part, index) => part === entered[index]),
  );
  return () => isShown(entered);
}
