import { UserLoginOutSuccessNoti, UserLoginSuccessNoti } from '#/core/constants/events';
import { AppActiveState } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { appState } from '#/core/platform/appState';
import { storage } from '#/core/platform/storage';

interface HubClient {
  onBackground(): void;
  onForeground(): void;
  /** Ends the connection and forgets the user's tokens. */
  onSignOut(): void;
  /**
   * Called at the next login, usually that of the same user. When another user logs in, screens close and stop their
   * clients.
   */
  onLogin?(): void;
}

/** Keeps a hub client in step with the app and its session. Returns the function that unsubscribes. */
export function followAppState(client: HubClient) {
  let isSignedOut = false;

  const subscriptions = [
    appState.onChange((state) => {
      void storage.set(AppActiveState, state);
      if (state === 'background') client.onBackground();
      if (state === 'active' && !isSignedOut) client.onForeground();
    }),
    appEvents.on(UserLoginOutSuccessNoti, () => {
      isSignedOut = true;
      client.onSignOut();
    }),
    appEvents.on(UserLoginSuccessNoti, () => {
      isSignedOut = false;
      client.onLogin?.();
    }),
  ];
  return () => {
    for (const unsubscribe of subscriptions) unsubscribe();
  };
}
