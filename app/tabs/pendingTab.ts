import { createStore } from '#/core/hooks/createStore';
import { navigateTo, openRoutes } from '#/core/navigation/navigate';

const isMessagePending = createStore(false);

/** The Message tab has sent a visitor to log in. */
export function rememberMessageTab() {
  isMessagePending.set(true);
}

/** The login has been given up, and a later one has nothing to do with the tab. */
export function forgetPendingTab() {
  isMessagePending.set(false);
}

/** Not from a screen above the tabs: whoever has gone on there is in the middle of something. */
export function openPendingTab() {
  if (isMessagePending.get() && openRoutes().length === 1) navigateTo('Message');
  isMessagePending.set(false);
}
