import { useOnFront } from '#/core/navigation/useOnFront';
import { device } from '#/core/platform/device';

/** Calls back when a mounted screen gains the focus and, on Android, when the app returns to it. */
export const useOnReturn = (callback: () => unknown) =>
  useOnFront((returned) => (returned === 'screen' || device.os === 'android') && callback());
