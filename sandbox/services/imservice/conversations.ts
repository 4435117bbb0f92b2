import { type ChatSession, conversationsApi } from '#/core/api/imservice/conversations';
import { CurrentRole } from '#/core/api/order/codes';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { toList } from '#/sandbox/gateway/params';
import { memberOf, partnerIn, unreadIn } from '#/sandbox/world/chats/chats';
import { ChatBusiness, type Group } from '#/sandbox/world/chats/record';
import { groupFields, groupsSeenBy, latestFirst } from '#/sandbox/world/chats/trade';
import { roleIn } from '#/sandbox/world/orders/record';
import type { User } from '#/sandbox/world/users';
import type { World } from '#/sandbox/world/world';

const badToken = () => refuse('用户令牌无效');

/** All groups of an order or a case form one conversation. It is listed as the group with the latest message. */
function groupsBehind({ chats }: World, group: Group, user: User) {
  const isTrade = group.business === ChatBusiness.Order || group.business === ChatBusiness.AfterSale;
  return isTrade ? groupsSeenBy(chats, group.business, group.code, user.id) : [group];
}

function subjectOf(world: World, group: Group, user: User): ChatSession {
  if (group.business === ChatBusiness.Direct) {
    const partner = world.users.byId(partnerIn(group, user.id)?.userId ?? '');
    return { OtherUserToken: partner && world.sessions.userToken(partner) };
  }
  if (group.business === ChatBusiness.PreSale) {
    const goods = world.goods.get(group.code);
    const UserType = goods?.ownerId === user.id ? CurrentRole.Buyer : CurrentRole.Seller;
    return { UserType, LastId: goods?.lastId, GoodsType: goods?.goodsTypeId };
  }
  const order = world.afterSales.get(group.code)?.order ?? world.orders.get(group.code);
  const role = order && roleIn(order, user.id);
  const listing = order?.lines[0]?.listing;
  return { UserType: role, CurrentRole: role, LastId: listing?.lastId, GoodsType: listing?.goodsTypeId };
}

function toSession(world: World, group: Group, user: User): ChatSession {
  const groups = groupsBehind(world, group, user);
  const last = group.messages.at(-1);
  return {
    BusinessId: group.business,
    BusinessCode: group.code,
    GroupId: group.id,
    LastMsg: last?.content,
    LastDateTime: last?.at,
    UnreadNum: groups.reduce((total, each) => total + unreadIn(each, user.id), 0),
    ...groupFields(groups),
    ...subjectOf(world, group, user),
  };
}

export const conversations = serve(conversationsApi, {
  unreadSums: signedIn(({ BusinessId, UserToken }, { world, user }) => {
    if (world.sessions.userOfUserToken(UserToken) !== user) return badToken();
    return Object.values(ChatBusiness)
      .filter((business) => toList(BusinessId).includes(business))
      .map((business) => ({ BusinessId: business, Count: world.chats.unread(user.id, business) }));
  }),

  recent: signedIn((query, { world, user }) => {
    if (world.sessions.userOfUserToken(query.UserToken) !== user) return badToken();
    const listed = latestFirst(world.chats.of(user.id))
      .filter((group) => group.messages.length > 0 && !memberOf(group, user.id)?.hidden)
      .filter((group) => latestFirst(groupsBehind(world, group, user))[0] === group);
    return pageOf(listed, query, (group) => toSession(world, group, user));
  }),

  recentMessages: signedIn(({ BusinessId, BusinessCodes }, { world, user }) => {
    const groups = latestFirst(world.chats.of(user.id).filter(({ business }) => business === BusinessId));
    return BusinessCodes.flatMap((BusinessCode) => {
      const last = groups.find(({ code }) => code === BusinessCode)?.messages.at(-1);
      return last ? [{ BusinessCode, Msg: last.content, MsgTime: last.at }] : [];
    });
  }),

  remove: signedIn(({ GroupId, UserToken }, { world: { chats, sessions }, user }) => {
    if (sessions.userOfUserToken(UserToken) !== user) return badToken();
    const group = chats.get(GroupId);
    const member = group && memberOf(group, user.id);
    if (!member) return refuse('会话不存在');
    chats.markRead(group, user.id);
    member.hidden = true;
    return true;
  }),
});
