import { navigateTo } from '#/core/navigation/navigate';

let isMessagePending = false;

/** Every press of the Message tab sets this, logged in or not; only a login uses it up. */
export function rememberMessageTab() {
  isMessagePending = true;
}

export function openPendingTab() {
  if (isMessagePending) navigateTo('Message');
  isMessagePending = false;
}
