import { type AfterSaleServiceInfo, serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { gameInfoApi } from '#/core/api/game/gameInfo';
import { type AfterSalesOrderRow, afterSalesOrdersApi } from '#/core/api/order/afterSalesOrders';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';

/** A case, joined with its order and the name of its game. */
type CaseSummary = AfterSaleServiceInfo & AfterSalesOrderRow & { game: string };

export async function loadCase(Code: string, id: string): Promise<Outcome<CaseSummary | null>> {
  const cases = await call(serviceInfoApi.list, { PageIndex: 1, PageSize: PAGE_SIZE, Code, id });
  if (!cases.ok) return cases;
  const found = cases.data?.PageResult?.[0];
  if (!found) return { ok: true, data: null };

  const orders = await call(afterSalesOrdersApi.list, [found.OrderId]);
  if (!orders.ok) return orders;
  const games = await call(gameInfoApi.rows, { GetInfoSearches: [{ LastId: found.LastId ?? '' }] });
  if (!games.ok) return games;

  const order = orders.data?.find(({ OrderId }) => OrderId === found.OrderId);
  const { GameInfo, GoodsType } = games.data?.find(({ LastId }) => LastId === found.LastId)?.GameInfo ?? {};
  const game = (GameInfo?.Name ?? '') + (GoodsType ?? []).map(({ Name }) => Name).join('/');
  return { ok: true, data: { ...found, ...order, game } };
}
