import { BackHandler } from 'react-native';

/** The newest listener is asked first; one that answers true has used the press. */
export function listenToBackKey(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}

/** Sets what happens to the presses that no listener uses. On a phone the navigator listens by itself. */
export function setBackKeyFallback(_goBack: (() => void) | undefined) {}
