import { serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { preSalesChatApi } from '#/core/api/goods/preSalesChat';
import { profileApi } from '#/core/api/newuser/profile';
import {
  AfterSaleBusinessID,
  BeforeSaleBusinessID,
  IMBusinessID,
  OrderBusinessID,
} from '#/core/constants/settings';
import { call } from '#/core/request/call';
import {
  getAfterSalesOrderList,
  getOrderInfos,
  lookUp,
  withGames,
} from '#/screens/message/conversations/lookups';
import type { Conversation } from './conversation';

type Rows = readonly Conversation[];

const ofBusiness = (rows: Rows, businessId: string) => rows.filter((row) => row.BusinessId === businessId);
const codesOf = (rows: Rows, businessId: string) =>
  ofBusiness(rows, businessId).flatMap((row) => row.BusinessCode ?? []);

/** An order that the order service does not know leaves the page. */
async function withOrders(rows: Rows) {
  const orders = await getOrderInfos(codesOf(rows, OrderBusinessID));
  if (!orders) return null;
  return rows.flatMap((row): Conversation[] => {
    if (row.BusinessId !== OrderBusinessID) return [row];
    const order = orders.find(({ Id }) => Id === row.BusinessCode);
    return order ? [{ ...row, ...order }] : [];
  });
}

async function getAfterOrderInfos(rows: Rows) {
  const cases = await lookUp(codesOf(rows, AfterSaleBusinessID), (ids) => call(serviceInfoApi.batch, ids));
  const orders = cases && (await getAfterSalesOrderList(cases));
  return (
    orders && cases.map((each) => ({ ...orders.find(({ OrderId }) => OrderId === each.OrderId), ...each }))
  );
}

const getShopInfos = (rows: Rows) =>
  lookUp(
    ofBusiness(rows, BeforeSaleBusinessID).map(({ BusinessCode, GroupType }) => ({
      ShopNo: BusinessCode,
      GroupType,
    })),
    (GroupIds) => call(preSalesChatApi.rows, { GroupIds }),
  );

const getUserInfos = (rows: Rows) =>
  lookUp(
    ofBusiness(rows, IMBusinessID).flatMap((row) => row.OtherUserToken ?? []),
    (tokens) => call(profileApi.chatUsers, tokens),
  );

/**
 * Merges a page of conversations with the records of their businesses. Null once it is overtaken, or those of orders or
 * cases fail, without which their chats cannot be opened.
 */
export async function withRecords(page: Rows, isCurrent: () => boolean) {
  const rows = await withOrders(page);
  if (!rows || !isCurrent()) return null;
  const [cases, goods, users] = await Promise.all([
    getAfterOrderInfos(rows),
    getShopInfos(rows),
    getUserInfos(rows),
  ]);
  if (!cases || !isCurrent()) return null;

  const merged = rows.map((row): Conversation => {
    const { BusinessCode: code } = row;
    switch (row.BusinessId) {
      case AfterSaleBusinessID:
        return { ...cases.find(({ Id }) => Id === code), ...row };
      case BeforeSaleBusinessID:
        return { ...row, ...goods?.find((each) => each.ShopNo === code && each.GroupType === row.GroupType) };
      case IMBusinessID:
        return { ...row, ...users?.find(({ UserToken }) => UserToken === row.OtherUserToken) };
      default:
        return row;
    }
  });
  const named = await withGames(merged);
  return { rows: named.rows, isIncomplete: named.isIncomplete || !goods || !users };
}
