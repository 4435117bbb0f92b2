import dayjs from 'dayjs';
import { ChatContentType, ChatGroupType } from '#/core/api/imservice/chatMessage';
import { pictures } from '#/sandbox/art/pictures';
import type { Chats } from '#/sandbox/world/chats/chats';
import { notice, said } from '#/sandbox/world/chats/content';
import { type Line, longTalk } from '#/sandbox/world/chats/longTalk';
import { AGENT, ChatBusiness, type Group } from '#/sandbox/world/chats/record';
import type { Clock } from '#/sandbox/world/clock';
import { GOODS } from '#/sandbox/world/goods/seeds';
import type { Cancellations } from '#/sandbox/world/orders/cancellations';
import type { Orders } from '#/sandbox/world/orders/orders';
import type { Order } from '#/sandbox/world/orders/record';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { ENDED } from '#/sandbox/world/orders/stages';
import type { Users } from '#/sandbox/world/users';

export function seedChats(
  chats: Chats,
  clock: Clock,
  users: Users,
  orders: Orders,
  cancellations: Cancellations,
) {
  const buyerId = users.named('buyer').id;
  const sellerId = users.named('seller').id;

  /** Writes a past conversation, of which all but the last `fresh` messages have been read. */
  function write(group: Group, from: string, lines: Line[], fresh = 0) {
    for (const [index, [senderId, content]] of lines.entries()) {
      const at = clock.stamp(dayjs(from).add(index * 20, 'second'));
      const sender = group.members.find(({ userId }) => userId === senderId);
      group.messages.push({ number: index + 1, sender, receiverMark: '', content, at });
    }
    for (const member of group.members) {
      member.readUpTo = lines.length - (lines.at(-1)?.[0] === member.userId ? 0 : fresh);
    }
  }

  const endings: Record<string, Line[]> = {
    [ORDERS.paid]: [[buyerId, said('我在主城仓库门口，随时可以交易 [/smile]')]],
    [ORDERS.shipped]: [
      [sellerId, said(`https:${pictures.screenshot('delivery', 1)}`, ChatContentType.Image)],
      [sellerId, said('已经发货了，麻烦查收后确认一下～')],
    ],
    [ORDERS.accountVerified]: [[AGENT, said('账号已验证完成，请查看截图后确认是否购买。')]],
  };

  function endingOf(order: Order): Line[] {
    if (order.id === ORDERS.preparing) return longTalk(order);
    if (order.id === ORDERS.cancelRequested) return [[undefined, cancellations.card(order, order.remark)]];
    return endings[order.id] ?? [];
  }

  const named = new Set(Object.values(ORDERS));
  for (const order of orders.all()) {
    const shared = orders.sharedGroupOf(order);
    if (shared && order.paidAt && named.has(order.id)) {
      const ending = endingOf(order);
      const opening: Line[] = [
        [undefined, notice('买家已付款。请勿脱离平台交易，谨防受骗。')],
        [order.buyerId, said('你好，已经付款了，大概多久能好？')],
        [order.sellerId, said('收到，马上处理，请稍等几分钟。')],
      ];
      write(shared, order.paidAt, [...opening, ...ending], Math.min(ending.length, 2));
    }
    if (ENDED.includes(order.status)) chats.about(ChatBusiness.Order, order.id).forEach(chats.close);
  }

  const inquiry = chats.open(ChatBusiness.PreSale, GOODS.account, ChatGroupType.BuyerSeller, {
    buyerId,
    sellerId,
  });
  const questions: Line[] = [
    [buyerId, said('这个号可以换绑手机吗？')],
    [sellerId, said('可以的，手机和实名都能换，客服全程协助。')],
  ];
  write(inquiry, clock.ago(50, 'minute'), questions, 1);

  const merchantId = users.named('merchant').id;
  const direct = chats.open(ChatBusiness.Direct, '', ChatGroupType.BuyerSeller, {
    buyerId,
    sellerId: merchantId,
  });
  const greetings: Line[] = [
    [buyerId, said('老板，剑啸九天的金币还有货吗？')],
    [merchantId, said('有的，现货充足，下单三分钟内发。')],
  ];
  write(direct, clock.ago(3, 'hour'), greetings);
}
