import { useStableCallback } from '#/core/hooks/useStableCallback';

/**
 * For a press that waits for the services: whether the form still shows what it was pressed for. A merchant who has
 * gone on entering presses again.
 */
export function useStillEntered(...entered: readonly unknown[]) {
  const isShown = useStableCallback((pressed: readonly unknown[]) =>
    pressed.every((part, index) => part === entered[index]),
  );
  return () => isShown(entered);
}
