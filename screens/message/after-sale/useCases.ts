import { type AfterSaleServiceInfo, serviceInfoApi } from '#/core/api/consult/serviceInfo';
import type { AfterSalesOrderRow } from '#/core/api/order/afterSalesOrders';
import { AfterSaleBusinessID } from '#/core/constants/settings';
import { isPartPage, isShortPage } from '#/core/hooks/endRules';
import { keeping } from '#/core/hooks/pages';
import { PAGE_SIZE, usePagedList } from '#/core/hooks/usePagedList';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull, type Outcome } from '#/core/request/outcome';
import {
  getAfterSalesOrderList,
  getMsgUnreadCount,
  getRecentMsg,
  withGames,
} from '#/screens/message/conversations/lookups';
import {
  CASE_ADDITIONS,
  TRADE_ADDITIONS,
  type TradeRow,
  withUnread,
} from '#/screens/message/conversations/rules';
import { type TradeList, useTradeNews } from '#/screens/message/conversations/useTradeNews';

type CaseRow = AfterSaleServiceInfo & AfterSalesOrderRow & TradeRow;

async function getDataList(
  PageIndex: number,
  options: CallOptions,
  getUserToken: () => Promise<Outcome<string>>,
) {
  const answer = await call(serviceInfoApi.list, { PageIndex, PageSize: PAGE_SIZE }, options);
  if (!answer.ok) return answer;
  const cases = answer.data?.PageResult ?? [];

  const [orders, recent, counts] = await Promise.all([
    getAfterSalesOrderList(cases, options),
    getRecentMsg(cases, AfterSaleBusinessID, options),
    getMsgUnreadCount(cases, getUserToken, AfterSaleBusinessID, options),
  ]);
  const joined = (each: AfterSaleServiceInfo): CaseRow => ({
    ...each,
    ...dataOrNull(orders)?.find(({ OrderId }) => OrderId === each.OrderId),
    ...dataOrNull(recent)?.find(({ BusinessCode }) => BusinessCode === each.Id),
  });
  const named = await withGames(
    cases.map((each) => (counts.ok ? withUnread(joined(each), counts.data) : joined(each))),
    options,
  );
  return {
    rows: named.rows,
    ended: PageIndex > 1 ? isPartPage(cases, PAGE_SIZE) : isShortPage(cases, PAGE_SIZE),
    additions: [orders, recent, counts, ...named.additions],
  };
}

/** The user's after-sale cases, kept current by a hub client of their own. */
export function useCases() {
  const getUserToken = useTradeNews((): TradeList<CaseRow> => list, {
    event: 'receiveMessage',
    businessId: AfterSaleBusinessID,
    countedBy: AfterSaleBusinessID,
    roleOf: ({ UserType }) => UserType,
  });
  const list = usePagedList<CaseRow>({
    keyOf: ({ Id }) => Id,
    recall: keeping(...CASE_ADDITIONS, ...TRADE_ADDITIONS),
    load: (pageIndex, { options }) => getDataList(pageIndex, options, getUserToken),
  });
  useOrderChanges(list.reload, { isBeingRead: list.isExtended });
  return list;
}
