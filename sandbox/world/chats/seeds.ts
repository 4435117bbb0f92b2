/*
 * Fills a new world with past conversations, using orders, goods and cases that must already
 * exist. Order chats come first, then chats between two users, then after-sale cases. They all go
 * through `write`, which puts messages straight into a group with times in the past and sets how
 * far each member has read. Groups of ended orders are closed after their conversation is written.
 */
import dayjs from 'dayjs';
import { ChatContentType, ChatGroupType } from '#/core/api/imservice/chatMessage';
import { pictures } from '#/sandbox/art/pictures';
import type { Chats } from '#/sandbox/world/chats/chats';
import { notice, said } from '#/sandbox/world/chats/content';
import { type Line, longTalk } from '#/sandbox/world/chats/longTalk';
import { AGENT, ChatBusiness, type ChatBusinessId, type Group } from '#/sandbox/world/chats/record';
import type { Clock } from '#/sandbox/world/clock';
import type { createGoods } from '#/sandbox/world/goods/goods';
import { GOODS } from '#/sandbox/world/goods/seeds';
import type { Cancellations } from '#/sandbox/world/orders/cancellations';
import type { Orders } from '#/sandbox/world/orders/orders';
import type { Order } from '#/sandbox/world/orders/record';
import { CASES, ORDERS } from '#/sandbox/world/orders/seeds';
import { ENDED } from '#/sandbox/world/orders/stages';
import type { Users } from '#/sandbox/world/users';

export function seedChats(
  chats: Chats,
  clock: Clock,
  users: Users,
  goods: ReturnType<typeof createGoods>,
  orders: Orders,
  cancellations: Cancellations,
) {
  const buyerId = users.named('buyer').id;
  const sellerId = users.named('seller').id;

  /** Writes a past conversation, of which all but the last `fresh` messages have been read. */
  function write(group: Group, from: string, lines: Line[], fresh = 0) {
    // Numbers start at 1 whatever the group already holds, so a group must be empty here or its
    // numbers would repeat. Messages are 20 seconds apart: the third is stamped 40 seconds after
    // `from`.
    for (const [index, [senderId, content]] of lines.entries()) {
      const at = clock.stamp(dayjs(from).add(index * 20, 'second'));
      // An undefined sender id matches no member, which leaves `sender` undefined and so marks the
      // message as the system's own.
      const sender = group.members.find(({ userId }) => userId === senderId);
      group.messages.push({ number: index + 1, sender, receiverMark: '', content, at });
    }
    for (const member of group.members) {
      // Numbers start at 1, so the count of read messages is also the number of the last one read.
      // Whoever wrote the last line has read everything. With 5 lines and `fresh` 2, the last
      // sender gets 5 and the other members get 3.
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

  // What follows the common opening. The long talk and the cancellation card depend on the order
  // itself, so they are built here and not in the table. Other orders without an entry get an
  // empty ending.
  function endingOf(order: Order): Line[] {
    if (order.id === ORDERS.preparing) return longTalk(order);
    if (order.id === ORDERS.cancelRequested) return [[undefined, cancellations.card(order, order.remark)]];
    return endings[order.id] ?? [];
  }

  const named = new Set(Object.values(ORDERS));
  for (const order of orders.all()) {
    const shared = orders.sharedGroupOf(order);
    // Orders outside `ORDERS` get no conversation, nor do unpaid ones, because `paidAt` is the
    // time of the first message.
    if (shared && order.paidAt && named.has(order.id)) {
      const ending = endingOf(order);
      const opening: Line[] = [
        [undefined, notice('买家已付款。请勿脱离平台交易，谨防受骗。')],
        [order.buyerId, said('你好，已经付款了，大概多久能好？')],
        [order.sellerId, said('收到，马上处理，请稍等几分钟。')],
      ];
      // At most two messages stay unread, and they always belong to the ending. The shipped order
      // has 3 + 2 lines, so the buyer still has 2 to read. Without an ending, `fresh` is 0 and
      // everything is read.
      write(shared, order.paidAt, [...opening, ...ending], Math.min(ending.length, 2));
    }
    // Applies to every ended order, including those that got no conversation above.
    if (ENDED.includes(order.status)) chats.about(ChatBusiness.Order, order.id).forEach(chats.close);
  }

  /** Seeds a chat of two users that began some minutes ago. They take turns, and the buyer begins. */
  function talk(
    business: ChatBusinessId,
    code: string,
    parties: [string, string],
    minutes: number,
    texts: string[],
    fresh = 0,
  ) {
    const [buyerId, sellerId] = parties;
    const group = chats.open(business, code, ChatGroupType.BuyerSeller, { buyerId, sellerId });
    const lines = texts.map((text, index): Line => [parties[index % 2], said(text)]);
    write(group, clock.ago(minutes, 'minute'), lines, fresh);
  }
  // The code of a pre-sale chat is the goods number, and its second party is the owner of those
  // goods. An omitted `fresh` is passed on as undefined, so the default of 0 in `talk` applies.
  const inquire = (handle: string, number: string, minutes: number, texts: string[], fresh?: number) =>
    talk(
      ChatBusiness.PreSale,
      number,
      [users.named(handle).id, goods.get(number)?.ownerId ?? ''],
      minutes,
      texts,
      fresh,
    );
  const greet = (handle: string, minutes: number, texts: string[]) =>
    talk(ChatBusiness.Direct, '', [buyerId, users.named(handle).id], minutes, texts);

  // Two messages with `fresh` 1: the seller wrote the last one and has read both, while the buyer
  // has read up to 1 and so has one unread.
  inquire(
    'buyer',
    GOODS.account,
    50,
    ['这个号可以换绑手机吗？', '可以的，手机和实名都能换，客服全程协助。'],
    1,
  );
  greet('merchant', 15, ['老板，剑啸九天的金币还有货吗？', '有的，现货充足，下单三分钟内发。']);
  inquire('buyer', GOODS.firstCharge, 26 * 60, ['首充号以后还能续充吗？', '可以，续充同样有折扣。']);
  inquire('buyer', GOODS.renewal, 27 * 60, ['续充多久能到账？', '一般五分钟以内。']);
  inquire('buyer', GOODS.withdrawn, 3 * 24 * 60, ['这个还在吗？', '不好意思，已经不卖了。']);
  inquire('frozen', GOODS.sellerEquipment, 90, ['这件防具能便宜点吗？', '已经是最低价了。']);
  greet('email-only', 28 * 60, ['今晚还收装备吗？', '收的，八点以后都在 [/smile]']);
  greet('unbound', 9 * 24 * 60, ['上次的号很好用，谢谢。', '不客气，下次再来。']);

  const [openCase] = chats.about(ChatBusiness.AfterSale, CASES.open);
  const dispute: Line[] = [
    [buyerId, said('到账的金币少了 200 万，麻烦核对一下。')],
    [sellerId, said('我查一下邮件记录，少了的话马上补给你。')],
  ];
  if (openCase) write(openCase, clock.ago(8, 'minute'), dispute);

  const verdicts = [
    [CASES.resolved, 35, '经核实强化等级与描述不符，差价已退回您的账户。'],
    [CASES.withdrawn, 65, '金币已在邮件中找到，本次售后已为您撤销。'],
  ] as const;
  for (const [id, minutes, verdict] of verdicts) {
    // Takes the second group about the case, whereas the open case above uses the first. A case
    // without a second group is skipped.
    const [, withService] = chats.about(ChatBusiness.AfterSale, id);
    if (!withService) continue;
    // `splice(0)` empties the group and hands back its messages. They are written again as the
    // agent's, ahead of the verdict, with new times and numbers from 1. If they were only copied,
    // the group would hold them twice, under repeated numbers.
    const greeting = withService.messages.splice(0).map(({ content }): Line => [AGENT, content]);
    write(withService, clock.ago(minutes, 'minute'), [...greeting, [AGENT, said(verdict)]]);
  }
}
