import { useTimeout } from '#/core/hooks/useTimeout';
import { device } from '#/core/platform/device';

const SETTLING_MS = 1000;

/**
 * Reloads a list after one of its rows has been changed or removed: at once on Android, elsewhere a moment later. Take
 * a removed row out of the list yourself, since it could be pressed again meanwhile.
 */
export function useSettledReload(reload: () => unknown) {
  const settling = useTimeout();
  return () => (device.os === 'android' ? reload() : settling.start(reload, SETTLING_MS));
}
