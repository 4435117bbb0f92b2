import { useSyncExternalStore } from 'react';
import { unreadStore } from './unreadStore';

/** The unread count of all chat businesses together. */
export function useUnread(): number {
  const entries = useSyncExternalStore(unreadStore.subscribe, unreadStore.getSnapshot);
  return entries.reduce((sum, entry) => sum + (Number(entry.Count) || 0), 0);
}
