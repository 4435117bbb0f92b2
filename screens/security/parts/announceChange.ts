import { UserInfoChanged } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import type { Outcome } from '#/core/request/outcome';

/**
 * Reloads the profile wherever it shows, and returns `saved.ok`. Call it after a failure too: this request, or an
 * earlier one without an answer, may have made the change.
 */
export function announceChange(saved: Outcome<unknown>) {
  appEvents.emit(UserInfoChanged);
  return saved.ok;
}
