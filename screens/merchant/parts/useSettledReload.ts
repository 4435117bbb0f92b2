import { useTimeout } from '#/core/hooks/useTimeout';
import { device } from '#/core/platform/device';

const SETTLING_MS = 1000;

/**
 * Reloads a list after one of its rows was changed or removed. The delay gives the service time to apply the change.
 * Android reloads at once, without that delay. Take a removed row out of the list yourself: the user could press it
 * until then.
 */
export function useSettledReload(reload: () => unknown) {
  const settling = useTimeout();
  return () => (device.os === 'android' ? reload() : settling.start(reload, SETTLING_MS));
}
