import { type AppEventName, appEvents } from '#/core/events/appEvents';

/** A spy that hears each of the app's events of this name. */
export function listenTo(name: AppEventName) {
  const listener = jest.fn();
  appEvents.on(name, listener);
  return listener;
}

/** A spy that hears of orders that have been changed here. */
export function hearOrderDeeds() {
  const listener = jest.fn();
  appEvents.on('orderChanged', ({ isNotice }) => isNotice || listener());
  return listener;
}
