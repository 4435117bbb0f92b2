import { useEffect, useEffectEvent } from 'react';
import { type AppEventListener, type AppEventName, appEvents } from './appEvents';

/** Listens while the component is mounted, always with the listener of the latest render. */
export function useAppEvent<Name extends AppEventName>(name: Name, listener: AppEventListener<Name>) {
  const onEvent = useEffectEvent(listener);
  useEffect(() => appEvents.on(name, (payload) => onEvent(payload)), [name]);
}
