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
import { dataOrNull, NO_ANSWER } from '#/core/request/outcome';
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
 * For a conversation whose order or case failed to load. The conversation can't be opened without that data. So this
 * takes the data from the row on show, or leaves the conversation out.
 */
const asShown = (row: Conversation, shown: Rows): Rows =>
  shown
    .filter((each) => conversationKey(each) === conversationKey(row))
    .map((former) => ({ ...former, ...row }));

/** Leaves out an order that the order service does not know. */
const withOrder = (row: Conversation, orders: readonly OrderChatInfo[]): Rows =>
  orders.filter(({ Id }) => Id === row.BusinessCode).map((order) => ({ ...row, ...order }));

async function getAfterOrderInfos(rows: Rows, options: CallOptions) {
  const cases = await lookUp(codesOf(rows, AfterSaleBusinessID), (ids) =>
    call(serviceInfoApi.batch, ids, options),
  );
  const orders = await getAfterSalesOrderList(dataOrNull(cases) ?? [], options);
  const known = dataOrNull(orders);
  return {
    cases: dataOrNull(cases)?.map((each) => ({
      ...known?.find(({ OrderId }) => OrderId === each.OrderId),
      ...each,
    })),
    answers: [cases, orders],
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

/** Adds the orders, cases, goods and users to a page of conversations. Returns a failure if no row is left. */
export async function withRecords(
  page: Rows,
  shown: Rows,
  { options, isCurrent }: Pick<PageContext<Conversation>, 'options' | 'isCurrent'>,
) {
  const orders = await getOrderInfos(codesOf(page, OrderBusinessID), options);
  if (!isCurrent()) return NO_ANSWER;
  const rows = page.flatMap((row) => {
    if (row.BusinessId !== OrderBusinessID) return [row];
    return orders.ok ? withOrder(row, orders.data) : asShown(row, shown);
  });
  const [{ cases, answers }, goods, users] = await Promise.all([
    getAfterOrderInfos(rows, options),
    getShopInfos(rows, options),
    getUserInfos(rows, options),
  ]);
  if (!isCurrent()) return NO_ANSWER;

  const merged = rows.flatMap((row): Rows => {
    const { BusinessCode: code } = row;
    switch (row.BusinessId) {
      case AfterSaleBusinessID:
        return cases ? [{ ...cases.find(({ Id }) => Id === code), ...row }] : asShown(row, shown);
      case BeforeSaleBusinessID:
        return [
          {
            ...row,
            ...dataOrNull(goods)?.find((each) => each.ShopNo === code && each.GroupType === row.GroupType),
          },
        ];
      case IMBusinessID:
        return [{ ...row, ...dataOrNull(users)?.find(({ UserToken }) => UserToken === row.OtherUserToken) }];
      default:
        return [row];
    }
  });
  const additions = [orders, ...answers, goods, users];
  const failure = additions.find((answer) => !answer.ok);
  if (failure && merged.length === 0) return failure;
  const named = await withGames(merged, options);
  return { rows: named.rows, additions: [...additions, ...named.additions] };
}
