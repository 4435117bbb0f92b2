import { startPoll } from '#/core/hooks/startPoll';
import { appState } from '#/core/platform/appState';

const PAUSE_MS = 10_000;

/** Tries again every ten seconds, one try at a time, while the app is in front. Returns the way to stop. */
export function keepTrying(attempt: () => unknown) {
  let isTrying = false;
  async function onTick() {
    if (isTrying || appState.current() !== 'active') return;
    isTrying = true;
    await attempt();
    isTrying = false;
  }
  return startPoll({ intervalMs: PAUSE_MS, onTick }).stop;
}
