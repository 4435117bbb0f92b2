import { UserLoginSuccessNoti } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { guardLoad } from '#/core/hooks/guardLoad';
import { startPoll } from '#/core/hooks/startPoll';
import { appState } from '#/core/platform/appState';

const PAUSE_MS = 10_000;
const PAUSES_A_MINUTE = 6;

/**
 * Counts the events after which a failed load may succeed: the user returns to the app, logs in or presses a retry
 * button.
 */
let chances = 0;
const countChance = () => void chances++;
appState.onReturn(countChance);
appEvents.on(UserLoginSuccessNoti, countChance);
appEvents.on('RetryPressed', countChance);

/**
 * Repeats an attempt while the app is in front: every ten seconds for a minute, then once a minute. More attempts would
 * prolong an outage. Starts over at each event that `chances` counts, and after an attempt that resolves with true.
 * Returns a stop function.
 */
export function keepTrying(attempt: () => unknown) {
  let isTrying = false;
  let pauses = 0;
  let lastChance = chances;

  async function onTick() {
    if (isTrying || appState.current() !== 'active') return;
    if (lastChance !== chances) pauses = 0;
    lastChance = chances;
    pauses++;
    if (pauses > PAUSES_A_MINUTE && pauses % PAUSES_A_MINUTE !== 0) return;
    isTrying = true;
    if ((await guardLoad(async () => attempt())) === true) pauses = 0;
    isTrying = false;
  }
  return startPoll({ intervalMs: PAUSE_MS, onTick }).stop;
}
