import type { BusinessUnreadCount } from '#/core/api/velpush/hub';
import { UserUnreadNumChangeNoti } from '#/core/constants/events';
import { UserUnreadUnmKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { createQueue } from '#/core/hooks/createQueue';
import { createStore } from '#/core/hooks/createStore';
import { storage } from '#/core/platform/storage';
import { isRecord } from '#/core/text/json';

const NONE: readonly BusinessUnreadCount[] = [];
const counts = createStore(NONE, { needsLogin: true });
appEvents.on(UserUnreadNumChangeNoti, counts.set);

/** Each change reads what the one before has written, so that none is lost. */
const inTurn = createQueue();

const wellFormed = (list: unknown): BusinessUnreadCount[] | undefined =>
  Array.isArray(list) ? list.filter((entry) => Boolean(isRecord(entry))) : undefined;

const readStored = async () => wellFormed(await storage.getJson(UserUnreadUnmKey));

async function store(list: BusinessUnreadCount[]) {
  await storage.setJson(UserUnreadUnmKey, list);
  counts.set(list);
}

/** The unread counts of the chat businesses, kept across starts. Components read them through `useUnread`. */
export const unreadStore = {
  /** Stores the whole list, as the IM service returns it. */
  replace: (list: BusinessUnreadCount[]) => inTurn(() => store(wellFormed(list) ?? [])),

  /** Takes the parsed content of a push message. Until a whole list has been stored, it changes nothing. */
  applyPush: (content: unknown) =>
    inTurn(async () => {
      const stored = await readStored();
      if (!stored) return;
      const list = stored.map((entry) =>
        isRecord(content) && entry.BusinessId === content.BusinessId
          ? { ...entry, Count: Number(content.Count) || 0 }
          : entry,
      );
      await store(list);
      appEvents.emit(UserUnreadNumChangeNoti, list);
    }),

  clear: () =>
    inTurn(async () => {
      await storage.remove(UserUnreadUnmKey);
      counts.set(NONE);
    }),

  getSnapshot: counts.get,

  subscribe(listener: () => void): () => void {
    // Read the stored counts first: the store is empty after a start.
    if (counts.get() === NONE) void inTurn(async () => counts.set((await readStored()) ?? NONE));
    return counts.subscribe(listener);
  },
};
