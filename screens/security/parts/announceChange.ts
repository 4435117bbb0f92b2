import { UserInfoChanged } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import type { Outcome } from '#/core/request/outcome';

/**
 * Has the profile loaded again wherever it shows, and tells whether the change was made. Unheard it may have been, and
 * a refusal can mean that an earlier, unheard request has been carried out since.
 */
export function announceChange(saved: Outcome<unknown>) {
  appEvents.emit(UserInfoChanged);
  return saved.ok;
}
