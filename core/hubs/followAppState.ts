import { AppActiveState } from '#/core/constants/storageKeys';
import { appState } from '#/core/platform/appState';
import { storage } from '#/core/platform/storage';

/** Keeps a hub client in step with the app. Returns the function that unsubscribes. */
export function followAppState(client: { onBackground(): void; onForeground(): void }) {
  return appState.onChange((state) => {
    void storage.set(AppActiveState, state);
    if (state === 'background') client.onBackground();
    if (state === 'active') client.onForeground();
  });
}
