/*
 * Plays the other side of the chats: partners who write, read or send cards and media, a buyer who
 * asks to cancel, and events of the IM hub. Acts on an order's chat go through `inSeat`, which
 * picks the group and the member, and those on other chats through `answer`, which finds the
 * partner. Both hand over to `reply`, so a message is posted in the same way from either.
 */
import { ChatContentType, type ChatGoodsCard, OrderCardKind } from '#/core/api/imservice/chatMessage';
import { accountField, act, choiceField } from '#/sandbox/acts/act';
import { orderField } from '#/sandbox/acts/orders';
import { pictures } from '#/sandbox/art/pictures';
import { refuse } from '#/sandbox/gateway/refusal';
import { type Chats, memberOf, partnerIn } from '#/sandbox/world/chats/chats';
import { notice, said } from '#/sandbox/world/chats/content';
import { IM_HUB } from '#/sandbox/world/chats/im';
import { AGENT, ChatBusiness, type Group } from '#/sandbox/world/chats/record';
import { GOODS } from '#/sandbox/world/goods/seeds';
import type { Order } from '#/sandbox/world/orders/record';
import { ENDED, isUnderWay } from '#/sandbox/world/orders/stages';
import type { World } from '#/sandbox/world/world';

const group = 'Chats';

/**
 * The order can be any that hasn't ended. 'seller', 'buyer' and 'agent' write in the group that
 * all share, the other two in the agent's group with one side.
 */
const seatFields = {
  order: orderField(({ status }) => !ENDED.includes(status)),
  as: choiceField('As', ['seller', 'buyer', 'agent', 'agent to buyer', 'agent to seller']),
};

/** Calls `run` as the chosen member of one of the order's chat groups. */
function inSeat(
  { order, as }: { order: Order; as: string },
  { chats }: World,
  run: (chats: Chats, seat: Group, userId: string) => void,
) {
  // Relies on the order in which the groups come: the shared one, the buyer's, then the seller's.
  const [shared, buyers, sellers] = chats.about(ChatBusiness.Order, order.id);
  // Seats without an entry here fall back to the shared group. 'seller' does, for example, while
  // 'agent to buyer' takes the buyer's group.
  const seat = { 'agent to buyer': buyers, 'agent to seller': sellers }[as] ?? shared;
  if (!seat?.open) return refuse('That order has no open chat.');
  // Only 'seller' and 'buyer' have an entry, so all three agent seats write as `AGENT`.
  run(chats, seat, { seller: order.sellerId, buyer: order.buyerId }[as] ?? AGENT);
  return undefined;
}

/**
 * Whoever answers has read the chat, so it is marked as read before the message is posted. The
 * receiver is the first member other than the writer.
 */
const reply = (content: string) => (chats: Chats, seat: Group, userId: string) => {
  chats.markRead(seat, userId);
  const receiver = seat.members.find((member) => member !== memberOf(seat, userId));
  chats.post(seat, userId, content, { receiverMark: receiver?.mark });
};

/** Clients write the `Content` themselves, so a forged one can pose as a system message. */
const posingField = choiceField('Posing as', ['nobody', 'a notice', 'an order card']);

/**
 * An order card travels as JSON in the text of a notice, with a content type of its own. Without a
 * pose the text goes out as an ordinary message.
 */
function worded({ text, posing }: { text: string; posing: string }) {
  if (posing === 'a notice') return notice(text);
  const card = { SubType: OrderCardKind.Notice, Text: text };
  return posing === 'an order card' ? notice(JSON.stringify(card), ChatContentType.OrderCard) : said(text);
}

/**
 * The keys are the choices that the desk offers, and `answer` looks them up again by name.
 */
const TALKS = { inquiry: ChatBusiness.PreSale, direct: ChatBusiness.Direct, case: ChatBusiness.AfterSale };

/** Writes to an account as its chat partner, in its first chat of that kind. */
function answer(
  { account, chat }: { account: string; chat: string },
  { users, chats }: World,
  content: string,
) {
  const { id } = users.named(account);
  const business = Object.entries(TALKS).find(([name]) => name === chat)?.[1];
  // An unknown kind of chat gives an empty list, so it ends in the same refusal as an account
  // without such a chat.
  const [talk] = business ? chats.of(id, business) : [];
  const partner = talk && partnerIn(talk, id);
  return partner ? reply(content)(chats, talk, partner.userId) : refuse('That account has no such chat.');
}

export const chatActs = [
  act({
    name: 'answer-in-chat',
    group,
    label: 'The partner writes in another chat',
    fields: {
      account: accountField(),
      chat: choiceField('Chat', Object.keys(TALKS)),
      text: { label: 'Text', initial: '在的，请讲' },
      posing: posingField,
    },
    run: (input, world) => answer(input, world, worded(input)),
  }),
  act({
    name: 'send-goods-card',
    group,
    label: 'Send a goods card in a user-to-user chat',
    fields: { account: accountField() },
    // The card is always about the same seeded goods. If they are gone, its fields are undefined
    // and `JSON.stringify` leaves them out.
    run({ account }, world) {
      const goods = world.goods.get(GOODS.account);
      const card: ChatGoodsCard = {
        ShopID: goods?.number,
        Title: goods?.title,
        Price: goods?.price,
        GameIcon: goods?.sellerPictures[0],
      };
      return answer(
        { account, chat: 'direct' },
        world,
        said(JSON.stringify(card), ChatContentType.GoodsCard),
      );
    },
  }),
  act({
    name: 'say-in-order-chat',
    group,
    label: "Write in an order's chat",
    fields: {
      ...seatFields,
      text: { label: 'Text', initial: '您好，我这边已经上线了' },
      posing: posingField,
    },
    run: (input, world) => inSeat(input, world, reply(worded(input))),
  }),
  act({
    name: 'show-in-order-chat',
    group,
    label: 'Send a picture or a video',
    fields: { ...seatFields, kind: choiceField('Kind', ['picture', 'video']) },
    // Each picture draws the next number from the world's ids, while the video is the same every
    // time.
    run(input, world) {
      const content =
        input.kind === 'video'
          ? said(pictures.video, ChatContentType.Video)
          : said(pictures.screenshot(world.ids.next('chat picture')), ChatContentType.Image);
      return inSeat(input, world, reply(content));
    },
  }),
  act({
    name: 'read-order-chat',
    group,
    label: "Read an order's chat",
    fields: seatFields,
    // Marks the chat as read for the chosen member and posts nothing.
    run: (input, world) => inSeat(input, world, (chats, seat, userId) => chats.markRead(seat, userId)),
  }),
  act({
    name: 'ask-to-cancel',
    group,
    label: 'The buyer asks to cancel',
    fields: { order: orderField(({ status }) => isUnderWay(status)) },
    run: ({ order }, { cancellations }) => cancellations.request(order, '拍错了区服'),
  }),
  act({
    name: 'expire-sign',
    group,
    label: "Expire the chat's check sign",
    fields: { account: accountField() },
    run: ({ account }, { users, im }) => im.expireSign(users.named(account).id),
  }),
  act({
    name: 'fire-im-event',
    group,
    label: 'Fire an event of the IM hub',
    fields: {
      account: accountField(),
      event: choiceField('Event', [
        'closeChat',
        'stopClient',
        'freeMsg',
        'freeMsgBusiness',
        'closeChatBusiness',
      ]),
      payload: { label: 'Payload', initial: '{}' },
    },
    // The payload must be valid JSON. It is parsed before `send` is called, so a malformed one
    // throws and reaches no connection.
    run({ account, event, payload }, { users, connections }) {
      const reached = connections.send(IM_HUB, users.named(account).id, event, JSON.parse(payload));
      return `Connections reached: ${reached}.`;
    },
  }),
];
