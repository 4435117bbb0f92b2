import type { CurrentRole } from '#/core/api/order/codes';
import { type OrderChatInfo, orderChatApi } from '#/core/api/order/orderChat';
import { OrderBusinessID } from '#/core/constants/settings';
import { isShortPage } from '#/core/hooks/endRules';
import { keeping } from '#/core/hooks/pages';
import { PAGE_SIZE, usePagedList } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';
import { dataOrNull, NO_ANSWER } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { getMsgUnreadCount, getRecentMsg, withGames } from '#/screens/message/conversations/lookups';
import { TRADE_ADDITIONS, type TradeRow, withUnread } from '#/screens/message/conversations/rules';
import { useOrderStates } from '#/screens/message/conversations/useOrderStates';
import { type TradeList, useTradeNews } from '#/screens/message/conversations/useTradeNews';

export type OrderChatRow = OrderChatInfo & TradeRow;

/** The user's order chats as buyer or as seller, in one order state. Kept current by their own hub client. */
export function useOrderChats(RoleType: CurrentRole, State: number) {
  const getUserToken = useTradeNews((): TradeList<OrderChatRow> => list, {
    event: 'message',
    businessId: OrderBusinessID,
    roleOf: () => RoleType,
  });

  const list = usePagedList<OrderChatRow>({
    key: State,
    keyOf: ({ Id }) => Id,
    recall: keeping(...TRADE_ADDITIONS),
    async load(PageIndex, { options, isCurrent }) {
      const request = call(orderChatApi.list, { State, RoleType, PageIndex, PageSize: PAGE_SIZE }, options);
      const answer = await (options.isSilent ? request : request.finally(ToastUtil.showLoading()));
      if (!answer.ok) return answer;
      if (!isCurrent()) return NO_ANSWER;
      const page = answer.data?.PageResult ?? [];
      const [recent, named, counts] = await Promise.all([
        getRecentMsg(page, OrderBusinessID, options),
        withGames(page, options),
        getMsgUnreadCount(page, getUserToken, undefined, options),
      ]);
      const rows = named.rows.map((order) => {
        const last = dataOrNull(recent)?.find(({ BusinessCode }) => BusinessCode === order.Id);
        const row = { ...order, ...last };
        return counts.ok ? withUnread(row, counts.data) : row;
      });
      const additions = [recent, counts, ...named.additions];
      return { rows, ended: isShortPage(page, PAGE_SIZE), additions };
    },
  });

  useOrderStates(list, ({ Id }) => Id);

  function mayOpen({ Id, IsNotDistributionKf }: OrderChatRow) {
    if (IsNotDistributionKf) ToastUtil.showText('该订单正在等待分配客服，为了交易安全暂不支持查看');
    else list.setRows((rows) => rows.map((row) => (row.Id === Id ? { ...row, UnreadNum: 0 } : row)));
    return !IsNotDistributionKf;
  }

  return { list, mayOpen, unreadTotal: list.rows.reduce((total, { UnreadNum = 0 }) => total + UnreadNum, 0) };
}
