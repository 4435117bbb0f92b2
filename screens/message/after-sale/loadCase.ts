import { type AfterSaleServiceInfo, serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { type AfterSalesOrderRow, afterSalesOrdersApi } from '#/core/api/order/afterSalesOrders';
import { placeNamesOf } from '#/core/catalogue/placeNames';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { findGames, gameAt } from '#/core/queries/gameInfo';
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
  const games = await findGames([{ LastId: found.LastId ?? '' }]);
  if (!games.ok) return games;

  const order = orders.data?.find(({ OrderId }) => OrderId === found.OrderId);
  const { game, types } = placeNamesOf(gameAt(games.data, found.LastId));
  return { ok: true, data: { ...found, ...order, game: game + types.join('/') } };
}
