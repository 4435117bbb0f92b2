import { createClients } from '#/core/hubs/ChatClient';
import { OrderChatManager } from '#/core/hubs/OrderChatManager';

/** By group. */
export const imClients = createClients(() => new OrderChatManager());
