import type { Connections } from '#/sandbox/world/connections';

export const PUSH_HUB = 'push';

/** Every type but 11, a new message in a goods consultation, carries an unread count. */
const UNREAD_COUNT = 1;

export function createPush(connections: Connections) {
  /** The message is a JSON text, and so is the `Content` inside it. */
  const send = (userId: string, Type: number, content: unknown) =>
    connections.send(PUSH_HUB, userId, 'freeMsg', JSON.stringify({ Type, Content: JSON.stringify(content) }));

  return {
    send,
    unreadCount: (userId: string, BusinessId: string, Count: number) =>
      send(userId, UNREAD_COUNT, { BusinessId, Count }),
  };
}
