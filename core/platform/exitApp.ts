import { Platform } from 'react-native';
import { createStore } from '#/core/hooks/createStore';
import { appState } from '#/core/platform/appState';
import { sdk } from '#/core/platform/sdk/sdk';

/** While true, a blank page shows in place of the app. */
export const hasExited = createStore(false, { outlivesUser: true });

/** Closes the app. Only Android allows that: elsewhere the app goes blank, and restarts when the user returns. */
export function exitApp() {
  sdk.app.exit();
  if (Platform.OS === 'android') return;
  hasExited.set(true);
  const stopListening = appState.onReturn(() => {
    stopListening();
    hasExited.set(false);
  });
}
