import { createStore } from '#/core/hooks/createStore';
import { navigateTo, openRoutes } from '#/core/navigation/navigate';

const isMessagePending = createStore(false);

/** Call when the Message tab has sent a visitor to log in. */
export function rememberMessageTab() {
  isMessagePending.set(true);
}

/** Call when the login was cancelled, so that a later login does not open the tab. */
export function forgetPendingTab() {
  isMessagePending.set(false);
}

/**
 * Call after a login. Opens the Message tab if it had sent the visitor to log in. Does nothing if a screen is open
 * above the tabs, since the user is busy there.
 */
export function openPendingTab() {
  if (isMessagePending.get() && openRoutes().length === 1) navigateTo('Message');
  isMessagePending.set(false);
}
