import { CurrentRole } from '#/core/api/order/codes';
import { type OrderGoodsLine, ordersApi } from '#/core/api/order/orders';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { newestYear } from '#/core/orders/newestYear';
import { openOrderDetail } from '#/core/orders/orderScreens';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull, isUnheard, NO_ANSWER, type Outcome } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';
import { ToastUtil } from '#/core/toast/ToastUtil';

const ALL = '-1';
const UNPAID_TAB = '1';

interface UnpaidOrder {
  orderId: string;
  /** How many of the goods it holds. */
  count: number;
}

export const piecesOf = ({ GoodsCount, DealNum }: OrderGoodsLine) => Number(GoodsCount) || DealNum || 1;

/**
 * The user's own unpaid order of these goods, if there is one. The services call the last piece sold out meanwhile: ask
 * before you tell the buyer so. It fails only without an answer.
 */
export async function findUnpaidOrder(
  goodsNumber: string,
  options?: CallOptions,
): Promise<Outcome<UnpaidOrder | undefined>> {
  const isLoggedIn = await LoginTool.checkLogin(options);
  if (isLoggedIn === undefined) return NO_ANSWER;
  if (!isLoggedIn) return { ok: true, data: undefined };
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
  if (isUnheard(answer)) return answer;
  for (const { Id: orderId, Goods } of dataOrNull(answer)?.PageResult ?? []) {
    const line = Goods?.find(({ GoodsId }) => GoodsId === goodsNumber);
    if (line) return { ok: true, data: { orderId, count: piecesOf(line) } };
  }
  return { ok: true, data: undefined };
}

/**
 * For a press on goods that can't be bought now. Gives whether there is no more to say: the buyer's own order holds them, which
 * it then opens, or nobody could tell, which the buyer has heard.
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
