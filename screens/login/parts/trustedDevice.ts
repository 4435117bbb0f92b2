import { MfaRMIdKey } from '#/core/constants/storageKeys';
import { storage } from '#/core/platform/storage';

/** The id that lets an account skip the second step on this device. It outlives a sign-out. */
export const trustedDevice = {
  idFor: async (account: string) => (await storage.get(account + MfaRMIdKey)) ?? '',
  keep: (account: string, id: string) => storage.set(account + MfaRMIdKey, id),
};
