import { useEffect, useRef } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { OrderChatManager } from '#/core/hubs/OrderChatManager';
import { navigationRef } from '#/core/navigation/navigationRef';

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
  /** A line that drops is brought back with the user's next step to another screen, not only after the app was away. */
  isKeptUp?: boolean;
  /** Runs once connected, and again after each return. `mayHaveMissed` unless it is the first try. */
  onConnected?(mayHaveMissed: boolean): void;
}

/** Holds a hub client for a list, which only listens. Gives the function that fetches the IM user token. */
export function useHubEvents(slots: Partial<Slots>, options: HubOptions = {}) {
  const { session = '', isPreSale = false, isKeptUp = false } = options;
  const client = useRef<OrderChatManager>(undefined);
  const deliver = useStableCallback(<Name extends SlotName>(slot: Name, payload: Payloads[Name]) =>
    slots[slot]?.(payload),
  );
  const hasTried = useRef(false);
  const onConnected = useStableCallback(() => options.onConnected?.(hasTried.current));

  useEffect(() => {
    if (session === null) return;
    const hub = new OrderChatManager();
    hub.isPreSale = isPreSale;
    for (const slot of SLOTS) hub[slot] = (payload: Payloads[typeof slot]) => deliver(slot, payload);
    client.current = hub;
    let wasUp = false;
    const start = async () => {
      wasUp = (await hub.start(onConnected)) || wasUp;
      hasTried.current = true;
    };
    void start();
    // One that was never up may lack its tokens, and each try would say why.
    const bringBack = () => wasUp && hub.isCutOff && start();
    const stopListening = isKeptUp && navigationRef.addListener('state', bringBack);
    return () => {
      if (stopListening) stopListening();
      client.current = undefined;
      hub.stop();
    };
  }, [session, isPreSale, isKeptUp, deliver, onConnected]);

  return useStableCallback(async () => client.current?.getUserToken());
}
