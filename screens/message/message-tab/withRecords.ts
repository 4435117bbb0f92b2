import { serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { preSalesChatApi } from '#/core/api/goods/preSalesChat';
import { profileApi } from '#/core/api/newuser/profile';
import type { OrderChatInfo } from '#/core/api/order/orderChat';
import {
  AfterSaleBusinessID,
  BeforeSaleBusinessID,
  IMBusinessID,
  OrderBusinessID,
} from '#/core/constants/settings';
import type { PageContext } from '#/core/hooks/pages';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import {
  getAfterSalesOrderList,
  getOrderInfos,
  lookUp,
  withGames,
} from '#/screens/message/conversations/lookups';
import { type Conversation, conversationKey } from './conversation';

type Rows = readonly Conversation[];

const ofBusiness = (rows: Rows, businessId: string) => rows.filter((row) => row.BusinessId === businessId);
const codesOf = (rows: Rows, businessId: string) =>
  ofBusiness(rows, businessId).flatMap((row) => row.BusinessCode ?? []);

/**
 * Without the record of its order or case a conversation can't be opened. When that could not be asked for, it has the one
 * with which it is on show, or is left out.
 */
const asShown = (row: Conversation, shown: Rows): Rows =>
  shown
    .filter((each) => conversationKey(each) === conversationKey(row))
    .map((former) => ({ ...former, ...row }));

/** An order that the order service does not know leaves the page. */
const withOrder = (row: Conversation, orders: readonly OrderChatInfo[]): Rows =>
  orders.filter(({ Id }) => Id === row.BusinessCode).map((order) => ({ ...row, ...order }));

async function getAfterOrderInfos(rows: Rows, options: CallOptions) {
  const cases = await lookUp(codesOf(rows, AfterSaleBusinessID), (ids) =>
    call(serviceInfoApi.batch, ids, options),
  );
  const orders = cases && (await getAfterSalesOrderList(cases, options));
  return {
    cases: cases?.map((each) => ({ ...orders?.find(({ OrderId }) => OrderId === each.OrderId), ...each })),
    areCasesComplete: Boolean(orders),
  };
}

const getShopInfos = (rows: Rows, options: CallOptions) =>
  lookUp(
    ofBusiness(rows, BeforeSaleBusinessID).map(({ BusinessCode, GroupType }) => ({
      ShopNo: BusinessCode,
      GroupType,
    })),
    (GroupIds) => call(preSalesChatApi.rows, { GroupIds }, options),
  );

const getUserInfos = (rows: Rows, options: CallOptions) =>
  lookUp(
    ofBusiness(rows, IMBusinessID).flatMap((row) => row.OtherUserToken ?? []),
    (tokens) => call(profileApi.chatUsers, tokens, options),
  );

/**
 * Merges a page of conversations with the records of their businesses. Null once it is overtaken, or when failures leave
 * nothing of it.
 */
export async function withRecords(
  page: Rows,
  shown: Rows,
  { options, isCurrent }: Pick<PageContext<Conversation>, 'options' | 'isCurrent'>,
) {
  const orders = await getOrderInfos(codesOf(page, OrderBusinessID), options);
  if (!isCurrent()) return null;
  const rows = page.flatMap((row) => {
    if (row.BusinessId !== OrderBusinessID) return [row];
    return orders ? withOrder(row, orders) : asShown(row, shown);
  });
  const [{ cases, areCasesComplete }, goods, users] = await Promise.all([
    getAfterOrderInfos(rows, options),
    getShopInfos(rows, options),
    getUserInfos(rows, options),
  ]);
  if (!isCurrent()) return null;

  const merged = rows.flatMap((row): Rows => {
    const { BusinessCode: code } = row;
    switch (row.BusinessId) {
      case AfterSaleBusinessID:
        return cases ? [{ ...cases.find(({ Id }) => Id === code), ...row }] : asShown(row, shown);
      case BeforeSaleBusinessID:
        return [
          { ...row, ...goods?.find((each) => each.ShopNo === code && each.GroupType === row.GroupType) },
        ];
      case IMBusinessID:
        return [{ ...row, ...users?.find(({ UserToken }) => UserToken === row.OtherUserToken) }];
      default:
        return [row];
    }
  });
  const isIncomplete = !orders || !areCasesComplete || !goods || !users;
  if (isIncomplete && merged.length === 0) return null;
  const named = await withGames(merged, options);
  return { rows: named.rows, isIncomplete: named.isIncomplete || isIncomplete };
}
