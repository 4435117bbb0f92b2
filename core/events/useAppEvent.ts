import { useEffect } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { type AppEventListener, type AppEventName, appEvents } from './appEvents';

/** Listens while the component is mounted, always with the listener of the latest render. */
export function useAppEvent<Name extends AppEventName>(name: Name, listener: AppEventListener<Name>) {
  const onEvent = useStableCallback(listener);
  useEffect(() => appEvents.on(name, onEvent), [name, onEvent]);
}
