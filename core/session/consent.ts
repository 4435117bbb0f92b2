import { UserFirstAgreeKey } from '#/core/constants/storageKeys';
import { storage } from '#/core/platform/storage';

/** Whether the user has accepted the privacy terms. */
export const hasConsented = async () => (await storage.get(UserFirstAgreeKey)) === 'true';
