import { DeviceUniqueId } from '#/core/constants/storageKeys';
import { uuid } from '#/core/platform/uuid';
import { storage } from './storage';

/** An id of our own making, kept for as long as the app's data is, for where the system gives none. */
export async function generatedId(): Promise<string> {
  const stored = await storage.get(DeviceUniqueId);
  if (stored) return stored;
  const id = uuid();
  await storage.set(DeviceUniqueId, id);
  return id;
}
