import { type AppEventName, appEvents } from '#/core/events/appEvents';

/** A spy that is called for each app event of this name. */
export function listenTo(name: AppEventName) {
  const listener = jest.fn();
  appEvents.on(name, listener);
  return listener;
}

/** Returns a spy that is called for each `orderChanged` of an action in this app. Mere notices don't count. */
export function listenToOwnOrderChanges() {
  const listener = jest.fn();
  appEvents.on('orderChanged', ({ isNotice }) => isNotice || listener());
  return listener;
}
