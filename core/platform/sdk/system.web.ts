import type { SystemFacilities } from '#/core/platform/sdk/types';

const nothing = () => {};

export const system: SystemFacilities = {
  hotUpdate: {
    markRunningCodeGood: nothing,
    check: async () => undefined,
    sync: async ({ onStatus } = {}) => onStatus?.('upToDate'),
    restartIfDue: nothing,
  },
  notifications: { checkPermission: async () => 'unavailable', requestPermission: async () => 'unavailable' },
  splash: { hide: nothing },
  // A page may close only a window that a script opened.
  app: { exit: nothing },
};
