import { createStore } from '#/core/hooks/createStore';
import { OrderChatManager } from '#/core/hubs/OrderChatManager';

/** By group: clients that go on sending for chats which the user has left. */
const sendingOn = createStore<ReadonlyMap<string, OrderChatManager>>(new Map());

/** Whoever comes back takes over the client they left, so that what they send next goes out behind what still waits. */
export function clientFor(groupId: string) {
  const left = sendingOn.get().get(groupId);
  return left?.isSendingOn ? left : new OrderChatManager();
}

export function leaveClient(groupId: string, hub: OrderChatManager) {
  hub.stop();
  const clients = new Map(sendingOn.get()).set(groupId, hub);
  // One that has ended would still hold all that its chat has shown.
  sendingOn.set(new Map([...clients].filter(([, { isSendingOn }]) => isSendingOn)));
}
