import { type AfterSaleServiceInfo, serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { type AfterSalesOrderRow, afterSalesOrdersApi } from '#/core/api/order/afterSalesOrders';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';

/** A case, joined with its order. */
type CaseSummary = AfterSaleServiceInfo & AfterSalesOrderRow;

export async function loadCase(
  Code: string,
  id: string,
  options: CallOptions,
): Promise<Outcome<CaseSummary | null>> {
  const cases = await call(serviceInfoApi.list, { PageIndex: 1, PageSize: PAGE_SIZE, Code, id }, options);
  if (!cases.ok) return cases;
  const found = cases.data?.PageResult?.[0];
  if (!found) return { ok: true, data: null };

  const orders = await call(afterSalesOrdersApi.list, [found.OrderId], options);
  if (!orders.ok) return orders;
  const order = orders.data?.find(({ OrderId }) => OrderId === found.OrderId);
  return { ok: true, data: { ...found, ...order } };
}
