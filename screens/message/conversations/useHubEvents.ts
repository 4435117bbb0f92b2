import { useEffect, useRef } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { OrderChatManager } from '#/core/hubs/OrderChatManager';

const SLOTS = [
  'message',
  'receiveMessage',
  'receiveMsgRead',
  'freeMsg',
  'freeMsgBusiness',
  'closeChatBusiness',
  'inceptDialogList',
] as const;

type SlotName = (typeof SLOTS)[number];
type Payloads = { [Name in SlotName]: Parameters<OrderChatManager[Name]>[0] };
type Slots = { [Name in SlotName]: (payload: Payloads[Name]) => void };

interface HubOptions {
  /** Each new value replaces the client, and with null there is none. Left out, one lives with the screen. */
  session?: string | null;
  isPreSale?: boolean;
  /** Runs each time that the line has come up. Whatever happened without it has not been delivered. */
  onConnected?(): void;
}

/** Holds a hub client for a list, which only listens. Gives the function that fetches the IM user token. */
export function useHubEvents(slots: Partial<Slots>, options: HubOptions = {}) {
  const { session = '', isPreSale = false } = options;
  const client = useRef<OrderChatManager>(undefined);
  const deliver = useStableCallback(<Name extends SlotName>(slot: Name, payload: Payloads[Name]) =>
    slots[slot]?.(payload),
  );
  const onConnected = useStableCallback(() => options.onConnected?.());

  useEffect(() => {
    if (session === null) return;
    const hub = new OrderChatManager();
    hub.isPreSale = isPreSale;
    for (const slot of SLOTS) hub[slot] = (payload: Payloads[typeof slot]) => deliver(slot, payload);
    client.current = hub;
    void hub.start(onConnected);
    return () => {
      client.current = undefined;
      hub.stop();
    };
  }, [session, isPreSale, deliver, onConnected]);

  return useStableCallback(async () => client.current?.getUserToken());
}
