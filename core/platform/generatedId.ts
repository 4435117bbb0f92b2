import { DeviceUniqueId } from '#/core/constants/storageKeys';
import { uuid } from '#/core/platform/uuid';
import { storage } from './storage';

/** An id that the app generates where the system provides none. Kept as long as the app's data. */
export async function generatedId(): Promise<string> {
  const stored = await storage.get(DeviceUniqueId);
  if (stored) return stored;
  const id = uuid();
  await storage.set(DeviceUniqueId, id);
  return id;
}
