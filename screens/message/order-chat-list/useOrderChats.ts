import type { CurrentRole } from '#/core/api/order/codes';
import { type OrderChatInfo, orderChatApi } from '#/core/api/order/orderChat';
import { OrderBusinessID } from '#/core/constants/settings';
import { isShortPage } from '#/core/hooks/endRules';
import { useLatest } from '#/core/hooks/useLatest';
import { PAGE_SIZE, usePagedList } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { getGameInfoDatas, getMsgUnreadCount, getRecentMsg } from '#/screens/message/conversations/lookups';
import {
  type TradeRow,
  withGroupRead,
  withLastMessage,
  withUnread,
} from '#/screens/message/conversations/rules';
import { useHubEvents } from '#/screens/message/conversations/useHubEvents';
import { useOrderStates } from '#/screens/message/conversations/useOrderStates';

export type OrderChatRow = OrderChatInfo & TradeRow;

/** One side's order chats in one state, kept current by a hub client of their own. */
export function useOrderChats(RoleType: CurrentRole, State: number) {
  const latestRecount = useLatest();

  const getUserToken = useHubEvents({
    message: (message) => change((row) => withLastMessage(row, message, RoleType)),
    receiveMsgRead({ BusinessId, GroupId }) {
      if (BusinessId === OrderBusinessID) change((row) => withGroupRead(row, GroupId));
    },
  });

  const list = usePagedList<OrderChatRow>({
    key: State,
    keyOf: ({ Id }) => Id,
    rewinds: true,
    async load(PageIndex, { isCurrent }) {
      const answer = await call(orderChatApi.list, {
        State,
        RoleType,
        PageIndex,
        PageSize: PAGE_SIZE,
      }).finally(ToastUtil.showLoading());
      if (!answer.ok || !isCurrent()) return null;
      const page = answer.data?.PageResult ?? [];
      const [recent, gameOf, counts] = await Promise.all([
        getRecentMsg(page, OrderBusinessID),
        getGameInfoDatas(page),
        getMsgUnreadCount(page, getUserToken),
      ]);
      if (!recent || !gameOf || !counts) return null;
      const rows = page.map((order) =>
        withUnread(
          {
            ...order,
            ...recent.find(({ BusinessCode }) => BusinessCode === order.Id),
            gameInfo: gameOf(order),
          },
          counts,
        ),
      );
      return { rows, ended: isShortPage(page, PAGE_SIZE) };
    },
  });

  useOrderStates(list, ({ Id }) => Id);

  /** Shows a hub event at once, and then asks the service for the true counts. */
  async function change(update: (row: OrderChatRow) => OrderChatRow) {
    list.setRows((rows) => rows.map(update));
    const isCurrent = latestRecount.begin();
    const asked = new Set(list.rows.map(({ Id }) => Id));
    const counts = await getMsgUnreadCount(list.rows, getUserToken);
    if (!counts || !isCurrent()) return;
    list.setRows((rows) => rows.map((row) => (asked.has(row.Id) ? withUnread(row, counts) : row)));
  }

  function mayOpen({ Id, IsNotDistributionKf }: OrderChatRow) {
    if (IsNotDistributionKf) ToastUtil.showText('该订单正在等待分配客服，为了交易安全暂不支持查看');
    else list.setRows((rows) => rows.map((row) => (row.Id === Id ? { ...row, UnreadNum: 0 } : row)));
    return !IsNotDistributionKf;
  }

  return { list, mayOpen, unreadTotal: list.rows.reduce((total, { UnreadNum = 0 }) => total + UnreadNum, 0) };
}
