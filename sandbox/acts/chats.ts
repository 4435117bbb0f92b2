import { act } from '#/sandbox/acts/act';
import { orderField } from '#/sandbox/acts/orders';
import { refuse } from '#/sandbox/gateway/refusal';
import { said } from '#/sandbox/world/chats/content';
import { AGENT } from '#/sandbox/world/chats/record';
import { ENDED } from '#/sandbox/world/orders/stages';

const SPEAKERS = ['seller', 'buyer', 'agent'];

export const chatActs = [
  act({
    name: 'say-in-order-chat',
    group: 'Chats',
    label: "Write in an order's chat",
    fields: {
      order: orderField(({ status }) => !ENDED.includes(status)),
      as: { label: 'As', options: () => SPEAKERS.map((value) => ({ value, label: value })) },
      text: { label: 'Text', initial: '您好，我这边已经上线了' },
    },
    run(input, { orders, chats }) {
      const order = orders.get(input.order);
      const shared = order && orders.sharedGroupOf(order);
      if (!order || !shared?.open) return refuse('That order has no open chat.');
      const speakers: Record<string, string> = { seller: order.sellerId, buyer: order.buyerId };
      chats.post(shared, speakers[input.as] ?? AGENT, said(input.text));
      return undefined;
    },
  }),
];
