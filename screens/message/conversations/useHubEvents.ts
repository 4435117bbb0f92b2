import { useEffect, useRef } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { OrderChatManager } from '#/core/hubs/OrderChatManager';
import { NO_ANSWER } from '#/core/request/outcome';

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
  /**
   * A new value replaces the hub client, and null closes it. Without a value, one client lasts as long as the screen.
   */
  session?: string | null;
  isPreSale?: boolean;
  /** Called after each connect. Events are not delivered while disconnected, so reload then. */
  onConnected?(): void;
}

/** Runs a hub client that only receives events, for a list. Returns the function that fetches the IM user token. */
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

  return useStableCallback(async () => (await client.current?.getUserToken()) ?? NO_ANSWER);
}
