import { createStore } from '#/core/hooks/createStore';
import { navigateTo, openRoutes } from '#/core/navigation/navigate';

const isMessagePending = createStore(false);

/** Every press of the Message tab sets this, logged in or not; only a login uses it up. */
export function rememberMessageTab() {
  isMessagePending.set(true);
}

/** Not from a screen above the tabs: whoever had to log in again there is in the middle of something. */
export function openPendingTab() {
  if (isMessagePending.get() && openRoutes().length === 1) navigateTo('Message');
  isMessagePending.set(false);
}
