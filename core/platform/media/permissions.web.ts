import type { MediaPermission, Permissions } from './types';

const granted = new Set<MediaPermission>();

/**
 * Acts like a newly installed app whose user agrees to everything. A file input needs no permission, so only a build
 * that poses as a phone uses this.
 */
export const permissions: Permissions = {
  apiLevel: () => 34,
  check: async (permission) => (granted.has(permission) ? 'granted' : 'denied'),
  async request(permission) {
    granted.add(permission);
    return 'granted';
  },
  openSettings() {},
};
