import { CurrentRole } from '#/core/api/order/codes';
import { type OrderGoodsLine, ordersApi } from '#/core/api/order/orders';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { newestYear } from '#/core/orders/newestYear';
import { openOrderDetail } from '#/core/orders/orderScreens';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';
import { ToastUtil } from '#/core/toast/ToastUtil';

const ALL = '-1';
const UNPAID_TAB = '1';

export const piecesOf = ({ GoodsCount, DealNum }: OrderGoodsLine) => Number(GoodsCount) || DealNum || 1;

/**
 * The user's own unpaid order of these goods, and how many it holds. The services call the last piece sold out meanwhile:
 * ask before you tell the buyer so.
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
    QueryYear: newestYear(),
  };
  const unpaid = dataOrNull(await call(ordersApi.list, query, { quiet: true }))?.PageResult ?? [];
  for (const { Id: orderId, Goods } of unpaid) {
    const line = Goods?.find(({ GoodsId }) => GoodsId === goodsNumber);
    if (line) return { orderId, count: piecesOf(line) };
  }
  return undefined;
}

/** For a press on goods that can't be bought now. Gives whether the buyer's own order holds them, which it then opens. */
export async function openUnpaidOrder(goodsNumber: string, isStillThere: IsStillThere) {
  const own = await findUnpaidOrder(goodsNumber);
  if (!own) return false;
  if (isStillThere()) {
    ToastUtil.showText('您已下单该商品，请尽快支付');
    openOrderDetail(own.orderId);
  }
  return true;
}
