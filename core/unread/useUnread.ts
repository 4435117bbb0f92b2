import { useSyncExternalStore } from 'react';
import { unreadStore } from './unreadStore';

/** The unread count of one chat business, or the sum of all. */
export function useUnread(businessId?: string): number {
  return useSyncExternalStore(unreadStore.subscribe, unreadStore.getSnapshot)
    .filter((entry) => businessId === undefined || entry.BusinessId === businessId)
    .reduce((sum, entry) => sum + (Number(entry.Count) || 0), 0);
}
