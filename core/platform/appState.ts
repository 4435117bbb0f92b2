import { AppState, type AppStateStatus } from 'react-native';

type Listener = (state: AppStateStatus) => void;

const listeners = new Set<Listener>();
let current: AppStateStatus = AppState.currentState === 'background' ? 'background' : 'active';

/** Whether the app is in front. On the web, React Native reads this from the page's visibility. */
export const appState = {
  current: () => current,

  /** Returns the function that unsubscribes. */
  onChange(listener: Listener): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },

  /**
   * Calls the listener on each return from the background. Returns the function that unsubscribes. An iPhone's
   * "inactive" does not count, since it also occurs for a moment under system dialogs and while another app opens.
   */
  onReturn(listener: () => void): () => void {
    let isAway = false;
    return appState.onChange((state) => {
      if (state === 'background') isAway = true;
      if (state !== 'active' || !isAway) return;
      isAway = false;
      listener();
    });
  },

  /** Raises the signal as the system does. Tests use it to send the app to the background. */
  set(state: AppStateStatus) {
    current = state;
    for (const listener of [...listeners]) if (listeners.has(listener)) listener(state);
  },
};

AppState.addEventListener('change', appState.set);
