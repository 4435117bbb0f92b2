import type { BusinessUnreadCount } from '#/core/api/velpush/hub';
import { UserUnreadNumChangeNoti } from '#/core/constants/events';
import { UserUnreadUnmKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { createQueue } from '#/core/hooks/createQueue';
import { storage } from '#/core/platform/storage';
import { isRecord } from '#/core/text/json';

const NONE: readonly BusinessUnreadCount[] = [];

let counts = NONE;
const listeners = new Set<() => void>();
let stopHearing = () => {};

/** Each change reads what the one before has written, so that none is lost. */
const inTurn = createQueue();

function publish(next: readonly BusinessUnreadCount[]) {
  counts = next;
  for (const listener of listeners) listener();
}

const wellFormed = (list: unknown): BusinessUnreadCount[] | undefined =>
  Array.isArray(list) ? list.filter((entry) => Boolean(isRecord(entry))) : undefined;

const readStored = async () => wellFormed(await storage.getJson(UserUnreadUnmKey));

async function store(list: BusinessUnreadCount[]) {
  await storage.setJson(UserUnreadUnmKey, list);
  publish(list);
}

/** The unread counts of the chat businesses, kept across starts. Components read them through `useUnread`. */
export const unreadStore = {
  /** Takes the whole list, as the IM service gives it. */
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
      publish(NONE);
    }),

  getSnapshot: () => counts,

  subscribe(listener: () => void): () => void {
    if (listeners.size === 0) {
      void inTurn(async () => publish((await readStored()) ?? NONE));
      stopHearing = appEvents.on(UserUnreadNumChangeNoti, publish);
    }
    listeners.add(listener);
    return () => {
      if (listeners.delete(listener) && listeners.size === 0) stopHearing();
    };
  },
};
