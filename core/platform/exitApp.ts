import { Platform } from 'react-native';
import { createStore } from '#/core/hooks/createStore';
import { appState } from '#/core/platform/appState';
import { sdk } from '#/core/platform/sdk/sdk';

/** While true, a blank page stands in the app's place. */
export const hasExited = createStore(false, { outlivesUser: true });

/** Only Android lets an app leave the screen. Elsewhere it goes blank, and starts anew when the user comes back to it. */
export function exitApp() {
  sdk.app.exit();
  if (Platform.OS === 'android') return;
  hasExited.set(true);
  const stopListening = appState.onReturn(() => {
    stopListening();
    hasExited.set(false);
  });
}
