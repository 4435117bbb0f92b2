import { useTimeout } from '#/core/hooks/useTimeout';
import { device } from '#/core/platform/device';

const SETTLING_MS = 1000;

/**
 * Reloads a list after one of its rows has been changed or removed: at once on Android, elsewhere a moment later.
 * Await it inside the lock of what changed the row, which must not be pressed again while it still shows.
 */
export function useSettledReload(reload: () => Promise<void>) {
  const settling = useTimeout();
  return () =>
    device.os === 'android'
      ? reload()
      : new Promise<void>((resolve) => settling.start(() => resolve(reload()), SETTLING_MS));
}
