import { CurrentRole } from '#/core/api/order/codes';
import { ordersApi } from '#/core/api/order/orders';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';

const ALL = '-1';
const UNPAID_TAB = '1';

/**
 * The user's own unpaid order of these goods. It holds them, so the services call the last piece sold out: ask before you
 * tell the buyer so.
 */
export async function findUnpaidOrder(goodsNumber: string) {
  if (!(await LoginTool.checkLogin())) return undefined;
  const query = {
    TabStatus: UNPAID_TAB,
    Status: ALL,
    DealType: ALL,
    OrderBy: '1',
    RoleType: String(CurrentRole.Buyer),
    IsRecycle: '0',
    PageIndex: 1,
    PageSize: PAGE_SIZE,
    QueryYear: new Date().getFullYear(),
  };
  const unpaid = dataOrNull(await call(ordersApi.list, query, { quiet: true }))?.PageResult ?? [];
  return unpaid.find(({ Goods }) => Goods?.some(({ GoodsId }) => GoodsId === goodsNumber))?.Id;
}
