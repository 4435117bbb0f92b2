import { createStore } from '#/core/hooks/createStore';
import { navigateTo } from '#/core/navigation/navigate';

const isMessagePending = createStore(false);

/** Every press of the Message tab sets this, logged in or not; only a login uses it up. */
export function rememberMessageTab() {
  isMessagePending.set(true);
}

export function openPendingTab() {
  if (isMessagePending.get()) navigateTo('Message');
  isMessagePending.set(false);
}
