import { Platform } from 'react-native';
import { createStore } from '#/core/hooks/createStore';
import { sdk } from '#/core/platform/sdk/sdk';

/** While true, a blank page stands in the app's place. */
export const hasExited = createStore(false, { outlivesUser: true });

/** Only Android lets an app end itself. Elsewhere it goes blank until the next start. */
export function exitApp() {
  sdk.app.exit();
  if (Platform.OS !== 'android') hasExited.set(true);
}
