import { uuid } from '#/core/platform/uuid';
import { storage } from './storage';

const KEY = 'DeviceUniqueId';

/** An id of our own making, kept for as long as the app's data is, for where the system gives none. */
export async function generatedId(): Promise<string> {
  const stored = await storage.get(KEY);
  if (stored) return stored;
  const id = uuid();
  await storage.set(KEY, id);
  return id;
}
