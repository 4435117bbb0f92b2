import { timeArrivals } from '#/bench/arrivals';
import type { Scenario, Visit } from '#/bench/stage';
import { chatApi } from '#/core/api/imservice/chat';
import { said } from '#/sandbox/world/chats/content';
import { ChatBusiness } from '#/sandbox/world/chats/record';
import { toChatMessage } from '#/sandbox/world/chats/wire';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { orderChatParams } from '#/testing/orderChat';

const LINES = [
  '在吗',
  '我已经上线了，在主城仓库旁边等你',
  '好的，角色名再核对一下，确认无误的话我这边马上点你交易，大约两分钟',
];

async function timeArrival(visit: Visit, loaded: number) {
  const { app, world } = visit;
  const order = world.orders.get(ORDERS.shipping);
  const [group] = world.chats.about(ChatBusiness.Order, ORDERS.shipping);
  if (!order || !group) throw new Error('The seeded order has no chat.');
  for (let count = 0; count < loaded; count++) {
    world.chats.post(
      group,
      count % 2 ? order.buyerId : order.sellerId,
      said(LINES[count % LINES.length] ?? ''),
    );
  }
  // All in one answer: the chat then holds as much as after a hundred pulls for older messages.
  const history = group.messages.slice(-loaded).map((message) => toChatMessage(group, message));
  await app.override(chatApi.history, { data: history, times: 1 });

  await app.open({ account: 'buyer' });
  await app.navigate('OrderServiceChatDetail', orderChatParams(order.id));
  await app.role('log').waitFor();
  // The moving notice would add the same to both times, and so hide part of their difference.
  await app.button('关闭提示').click();
  return timeArrivals(visit, (text) => app.act('say-in-order-chat', { order: order.id, as: 'seller', text }));
}

export const chat: Scenario<'chat'> = {
  figures: ['chat'],
  runs: 5,
  async run({ inApp }) {
    const baseline = await inApp((visit) => timeArrival(visit, 20));
    return { chat: { baseline, value: await inApp((visit) => timeArrival(visit, 2000)) } };
  },
};
