import { UserInfoChanged } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { isUnheard, type Outcome } from '#/core/request/outcome';

/** Has the profile loaded again wherever it shows, also when the change may have been made unheard. Tells if it was. */
export function announceChange(saved: Outcome<unknown>) {
  if (saved.ok || isUnheard(saved)) appEvents.emit(UserInfoChanged);
  return saved.ok;
}
