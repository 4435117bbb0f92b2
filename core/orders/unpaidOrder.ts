import { CurrentRole } from '#/core/api/order/codes';
import { type OrderGoodsLine, ordersApi } from '#/core/api/order/orders';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { newestYear } from '#/core/orders/newestYear';
import { openOrderDetail } from '#/core/orders/orderScreens';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull, hasNoAnswer, type Outcome } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';
import { ToastUtil } from '#/core/toast/ToastUtil';

const ALL = '-1';
const UNPAID_TAB = '1';

interface UnpaidOrder {
  orderId: string;
  /** How many pieces of the goods the order holds. */
  count: number;
}

export const piecesOf = ({ GoodsCount, DealNum }: OrderGoodsLine) => Number(GoodsCount) || DealNum || 1;

/**
 * The user's own unpaid order for these goods, if there is one. It can hold the last piece, which the services then
 * call sold out. So check this before you tell the buyer that the goods are sold out. Fails if an answer is missing, or
 * if the login service refuses to check the session.
 */
export async function findUnpaidOrder(
  goodsNumber: string,
  options?: CallOptions,
): Promise<Outcome<UnpaidOrder | undefined>> {
  const login = await LoginTool.checkLogin(options);
  if (!login.ok) return login;
  if (!login.data) return { ok: true, data: undefined };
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
  const answer = await call(ordersApi.list, query, { ...options, quiet: true });
  if (hasNoAnswer(answer)) return answer;
  for (const { Id: orderId, Goods } of dataOrNull(answer)?.PageResult ?? []) {
    const line = Goods?.find(({ GoodsId }) => GoodsId === goodsNumber);
    if (line) return { ok: true, data: { orderId, count: piecesOf(line) } };
  }
  return { ok: true, data: undefined };
}

/**
 * For a press on goods that can't be bought now. If the buyer's own unpaid order holds them, opens that order. Returns
 * true if there is such an order. Also returns true if the check failed, which the buyer has been told.
 */
export async function openUnpaidOrder(goodsNumber: string, isStillThere: IsStillThere) {
  const answer = await findUnpaidOrder(goodsNumber);
  if (!answer.ok) return true;
  const own = answer.data;
  if (!own) return false;
  if (isStillThere()) {
    ToastUtil.showText('您已下单该商品，请尽快支付');
    openOrderDetail(own.orderId);
  }
  return true;
}
