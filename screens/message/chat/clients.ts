import { createClients } from '#/core/hubs/ChatClient';
import { OrderChatManager } from '#/core/hubs/OrderChatManager';

/** The hub clients of the IM chats, by the id of the chat's group. */
export const imClients = createClients(() => new OrderChatManager());
