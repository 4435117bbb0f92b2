import { act, renderHook } from '@testing-library/react-native';
import { UserUnreadUnmKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { storage } from '#/core/platform/storage';
import { settle } from '#/testing/time';
import { unreadStore } from './unreadStore';
import { useUnread } from './useUnread';

const counts = (order: number, chat: number) => [
  { BusinessId: 'order', Count: order },
  { BusinessId: 'chat', Count: chat },
];

test('push messages that come together all count, and each is announced with the whole list', async () => {
  const announced = jest.fn();
  appEvents.on('UserUnreadNumChangeNoti', announced);
  await Promise.all([
    unreadStore.replace(counts(0, 0)),
    unreadStore.applyPush({ BusinessId: 'order', Count: 2 }),
    unreadStore.applyPush({ BusinessId: 'chat', Count: 3 }),
    unreadStore.applyPush('not about a business'),
  ]);
  expect(await storage.getJson(UserUnreadUnmKey)).toEqual(counts(2, 3));
  expect(announced.mock.calls).toEqual([[counts(2, 0)], [counts(2, 3)], [counts(2, 3)]]);
});

test('a push message around a sign-out does not bring the list back', async () => {
  await unreadStore.replace(counts(1, 1));
  const push = () => unreadStore.applyPush({ BusinessId: 'order', Count: 2 });
  await Promise.all([push(), unreadStore.clear(), push()]);
  expect(await storage.get(UserUnreadUnmKey)).toBeNull();
});

test('a badge starts from the stored list and follows every change', async () => {
  await storage.setJson(UserUnreadUnmKey, [...counts(1, 2), null]);
  const { result } = renderHook(() => useUnread());
  await settle();
  expect(result.current).toBe(3);
  await act(() => unreadStore.applyPush({ BusinessId: 'chat', Count: 5 }));
  expect(result.current).toBe(6);
  await act(unreadStore.clear);
  expect(result.current).toBe(0);
});

test('a badge follows an announcement for which nothing is stored', async () => {
  const { result } = renderHook(() => useUnread());
  await settle();
  act(() => appEvents.emit('UserUnreadNumChangeNoti', counts(3, 4)));
  expect(result.current).toBe(7);
});
