import { useEffect } from 'react';
import { SendRemoteNoti } from '#/core/constants/events';
import { StoredPushKey } from '#/core/constants/storageKeys';
import { useAppEvent } from '#/core/events/useAppEvent';
import { storage } from '#/core/platform/storage';
import { isRecord, parseJson } from '#/core/text/json';
import { handleRemoteNoti } from './handleRemoteNoti';

async function routeStoredNotification() {
  const reading = storage.get(StoredPushKey);
  // Clear the notification at once, so that it is handled only once.
  void storage.set(StoredPushKey, '');
  const stored = parseJson(await reading);
  if (isRecord(stored)) handleRemoteNoti(stored.extra);
}

/** Follows the notification that started the app, and those tapped while it runs. */
export function useRemoteNotifications() {
  useEffect(() => void routeStoredNotification(), []);
  useAppEvent('NotificationStored', routeStoredNotification);
  useAppEvent(SendRemoteNoti, handleRemoteNoti);
}
