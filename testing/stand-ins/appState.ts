import type { AppStateStatus } from 'react-native';
import { beforeEveryTest } from './state';

type Listener = (state: AppStateStatus) => void;

const listeners = new Set<Listener>();

const AppState = {
  currentState: 'active' as AppStateStatus,
  addEventListener(event: string, listener: Listener) {
    if (event === 'change') listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  },
};

beforeEveryTest(() => {
  listeners.clear();
  AppState.currentState = 'active';
});

export function changeAppState(state: AppStateStatus) {
  AppState.currentState = state;
  for (const listener of [...listeners]) listener(state);
}

export default AppState;
