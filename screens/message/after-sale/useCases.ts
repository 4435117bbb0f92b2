import { type AfterSaleServiceInfo, serviceInfoApi } from '#/core/api/consult/serviceInfo';
import type { AfterSalesOrderRow } from '#/core/api/order/afterSalesOrders';
import { AfterSaleBusinessID } from '#/core/constants/settings';
import { isShortPage } from '#/core/hooks/endRules';
import { PAGE_SIZE, usePagedList } from '#/core/hooks/usePagedList';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { call } from '#/core/request/call';
import {
  getAfterSalesOrderList,
  getGameInfoDatas,
  getMsgUnreadCount,
  getRecentMsg,
} from '#/screens/message/conversations/lookups';
import {
  type TradeRow,
  withGroupRead,
  withLastMessage,
  withUnread,
} from '#/screens/message/conversations/rules';
import { useHubEvents } from '#/screens/message/conversations/useHubEvents';
import { useOnReturn } from '#/screens/message/conversations/useOnReturn';

type CaseRow = AfterSaleServiceInfo & AfterSalesOrderRow & TradeRow;

async function getDataList(PageIndex: number, getUserToken: () => Promise<string | undefined>) {
  const answer = await call(serviceInfoApi.list, { PageIndex, PageSize: PAGE_SIZE });
  if (!answer.ok) return answer;
  const cases = answer.data?.PageResult ?? [];
  // An empty later page changes nothing, so the same page is asked for next time.
  if (cases.length === 0 && PageIndex > 1) return null;

  const [orders, recent, counts] = await Promise.all([
    getAfterSalesOrderList(cases),
    getRecentMsg(cases, AfterSaleBusinessID),
    getMsgUnreadCount(cases, getUserToken, AfterSaleBusinessID),
  ]);
  if (!orders || !recent || !counts) return null;
  const gameOf = await getGameInfoDatas(cases);
  if (!gameOf) return null;

  const joined = (each: AfterSaleServiceInfo): CaseRow => ({
    ...each,
    ...orders.find(({ OrderId }) => OrderId === each.OrderId),
    ...recent.find(({ BusinessCode }) => BusinessCode === each.Id),
    gameInfo: gameOf(each),
  });
  return {
    rows: cases.map((each) => withUnread(joined(each), counts)),
    ended: isShortPage(cases, PAGE_SIZE),
  };
}

/** The user's after-sale cases, kept current by a hub client of their own. */
export function useCases() {
  const getUserToken = useHubEvents({
    receiveMessage: (message) => change((row) => withLastMessage(row, message, row.UserType)),
    receiveMsgRead({ BusinessId, GroupId }) {
      if (BusinessId === AfterSaleBusinessID) change((row) => withGroupRead(row, GroupId));
    },
  });
  const list = usePagedList<CaseRow>({
    keyOf: ({ Id }) => Id,
    load: (pageIndex) => getDataList(pageIndex, getUserToken),
  });
  useOnReturn(list.reload);
  useOrderChanges(() => list.reload(), { loadsOnReturn: true });

  function change(update: (row: CaseRow) => CaseRow) {
    list.setRows((rows) => rows.map(update));
  }

  return list;
}
