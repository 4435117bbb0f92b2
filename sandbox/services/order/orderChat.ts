/*
 * Shows each party the chat groups and a summary of an order, and posts the agent's greeting and
 * the canned replies. `groupsOf` looks groups up for one user and feeds both the views and
 * `groupWith`, which picks the open group to post in. `QUICK_REPLIES` is flattened once at load,
 * and listing and sending both read it, so an id handed out by `quickReplies` is one that
 * `sendQuickReply` can find.
 */
import { ChatGroupType, ChatUserType } from '#/core/api/imservice/chatMessage';
import { CurrentRole } from '#/core/api/order/codes';
import { ANY_STATE, type OrderChatGroup, type OrderChatInfo, orderChatApi } from '#/core/api/order/orderChat';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { toList, toNumber } from '#/sandbox/gateway/params';
import { withOrder } from '#/sandbox/services/order/withOrder';
import type { Chats } from '#/sandbox/world/chats/chats';
import { said } from '#/sandbox/world/chats/content';
import { AGENT, ChatBusiness } from '#/sandbox/world/chats/record';
import { groupFields, groupsSeenBy } from '#/sandbox/world/chats/trade';
import { toChatGroupInfo } from '#/sandbox/world/chats/wire';
import { type Order, roleIn } from '#/sandbox/world/orders/record';
import { stateWord } from '#/sandbox/world/orders/stages';

/** By the party that the reply is for. */
const QUICK_REPLIES = Object.entries({
  [ChatUserType.Seller]: ['在吗？', '什么时候发货？', '我已上线', '在哪里交易？', '已收到，谢谢'],
  [ChatUserType.Buyer]: ['马上发货', '请上线交易', '请核对角色名', '已发货，请查收', '请确认收货'],
  [ChatUserType.Service]: ['催一下进度', '联系不上对方', '如何取消订单？', '多久能到账？'],
}).flatMap(([to, titles]) => titles.map((Title, index) => ({ to, Id: `${to}0${index}`, Title })));

const groupsOf = (chats: Chats, order: Order, userId: string) =>
  groupsSeenBy(chats, ChatBusiness.Order, order.id, userId);

/**
 * `CurrentRole` is passed on as `roleIn` gives it, whereas `toOrderChatInfo` falls back to the
 * buyer.
 */
const toOrderChatGroup = (chats: Chats, order: Order, userId: string): OrderChatGroup => ({
  CurrentRole: roleIn(order, userId),
  Group: groupsOf(chats, order, userId).map((group) => toChatGroupInfo(group, userId)),
});

/**
 * Allows for an order without lines: `LastId` and `ShopTypeId` have a fallback, while `ObjectName`
 * stays undefined. The group fields are spread last, so they replace an earlier key of the same
 * name.
 */
const toOrderChatInfo = (chats: Chats, order: Order, userId: string): OrderChatInfo => ({
  Id: order.id,
  CurrentRole: roleIn(order, userId) ?? CurrentRole.Buyer,
  LastId: order.lines[0]?.listing.lastId ?? '',
  ShopTypeId: order.lines[0]?.listing.goodsTypeId ?? '',
  DealType: order.dealType,
  State: stateWord(order.status),
  ObjectName: order.lines[0]?.listing.title,
  AssemblyInfo: order.id,
  IsNotDistributionKf: order.shown.IsNotDistributionKf,
  ...groupFields(groupsOf(chats, order, userId)),
});

/**
 * Gives the first open group of the wanted kind, or undefined, so callers must allow for there
 * being none.
 */
function groupWith(chats: Chats, order: Order, userId: string, isService: boolean) {
  // Every type other than `BuyerSeller` counts as a service group. For a `BuyerSeller` group the
  // bracket is false, so it matches only when `isService` is false too.
  const isWanted = (type: ChatGroupType) => (type !== ChatGroupType.BuyerSeller) === isService;
  return groupsOf(chats, order, userId).find(({ type, open }) => open && isWanted(type));
}

export const orderChat = serve(orderChatApi, {
  groups: signedIn(({ id }, context) =>
    withOrder(context, id, (order) => toOrderChatGroup(context.world.chats, order, context.user.id)),
  ),
  myGroups: signedIn(({ Id }, context) =>
    withOrder(context, Id, (order) => toOrderChatGroup(context.world.chats, order, context.user.id)),
  ),
  orderInfo: signedIn(({ orderId }, context) =>
    withOrder(context, orderId, (order) => toOrderChatInfo(context.world.chats, order, context.user.id)),
  ),
  orderInfos: signedIn(({ orderIds }, { world, user }) =>
    world.orders
      .of(user.id)
      .filter(({ id }) => toList(orderIds).includes(id))
      .map((order) => toOrderChatInfo(world.chats, order, user.id)),
  ),
  list: signedIn((query, { world, user }) => {
    // `ANY_STATE` is both the fallback handed to `toNumber` and the value that switches the status
    // filter off.
    const state = toNumber(query.State, ANY_STATE);
    const listed = world.orders
      .of(user.id)
      .filter((order) => roleIn(order, user.id) === toNumber(query.RoleType))
      .filter(({ status }) => state === ANY_STATE || status === state);
    return pageOf(listed, query, (order) => toOrderChatInfo(world.chats, order, user.id));
  }),
  reportOpening: signedIn(({ orderId }, { world, user }) =>
    withOrder({ world, user }, orderId, (order) => {
      const group = groupWith(world.chats, order, user.id, true);
      // The greeting goes only into a group without messages, so opening the chat again does not
      // repeat it. With no open service group the comparison is false, nothing is posted and the
      // call still returns true.
      if (group?.messages.length === 0) {
        world.chats.post(group, AGENT, said('您好，我是本单的接手客服，有问题随时找我 [/smile_kf]'));
      }
      return true;
    }),
  ),
  quickReplies: signedIn(({ userType }) =>
    QUICK_REPLIES.filter(({ to }) => to === userType).map(({ Id, Title }) => ({ Id, Title })),
  ),
  sendQuickReply: signedIn(({ orderId, msgId }, { world, user }) =>
    withOrder({ world, user }, orderId, (order) => {
      // Ids join the recipient type, a zero and the position, so the third reply to a seller has
      // the `Seller` code followed by `02`.
      const reply = QUICK_REPLIES.find(({ Id }) => Id === msgId);
      if (!reply) return refuse('快捷回复不存在');
      // The type was an object key and is therefore a string; the strict comparisons below need a
      // number.
      const to = Number(reply.to);
      // Replies to the service go to a service group, those to the buyer or seller into the group
      // the two share.
      const group = groupWith(world.chats, order, user.id, to === ChatUserType.Service);
      if (!group) return refuse('会话已关闭');
      // Stays undefined when the group has no member of that type; the message is posted all the
      // same.
      const receiverMark = group.members.find(({ type }) => type === to)?.mark;
      world.chats.post(group, user.id, said(reply.Title), { receiverMark });
      return true;
    }),
  ),
});
