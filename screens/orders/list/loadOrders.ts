import { insuranceApi, type PremiumConfig } from '#/core/api/bx/insurance';
import { CASE_WAITING, serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { CurrentRole } from '#/core/api/order/codes';
import { type OrderRecord, ordersApi } from '#/core/api/order/orders';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { getGameNames, type NamedOrder, withGameNames } from '#/core/orders/gameNames';
import { allowsAfterSale } from '#/core/orders/stages';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { toastFailure } from '#/core/request/failures';
import { dataOrNull, NO_ANSWER, type Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isOpenToInsurance } from '#/screens/orders/actions/insurance';
import { ALL } from './sides';
import { type Position, positionAfter, yearsFrom } from './years';

/** The only refusal whose message the tabbed lists show. */
const LISTING_NOTICE = 9000001;

export interface OrderQuery {
  TabStatus: string;
  DealType: string;
  Keyword?: string;
}

export type ListKind = 'tabbed' | 'search' | 'singleScreen';

interface Load {
  role: CurrentRole;
  kind: ListKind;
  query: OrderQuery;
  floorYear: number;
  options: CallOptions;
  isCurrent(): boolean;
}

async function listOrders({ role, kind, query, options }: Load, { PageIndex, QueryYear }: Position) {
  const quiet = kind === 'tabbed';
  const answer = await call(
    ordersApi.list,
    {
      TabStatus: query.TabStatus,
      Status: ALL,
      DealType: query.DealType,
      OrderBy: '1',
      RoleType: String(role),
      IsRecycle: '0',
      PageIndex,
      PageSize: PAGE_SIZE,
      ...(query.Keyword && { Keyword: query.Keyword }),
      QueryYear,
    },
    { ...options, quiet },
  );
  if (answer.ok) return answer.data?.PageResult ?? [];
  if (quiet && answer.kind === 'refusal' && answer.code === LISTING_NOTICE) toastFailure(answer);
  return answer;
}

/**
 * How many years to request one by one before all the others are requested at once. Without a filter, each year may
 * fill the page. With a filter, few orders match, so the search mostly reaches the first year anyway.
 */
const yearsInTurn = ({ TabStatus, DealType, Keyword }: OrderQuery) =>
  TabStatus === ALL && DealType === ALL && !Keyword ? 3 : 1;

/** Walks back through the years until it holds a page's worth of orders, or there are no more. */
async function getDataNew(load: Load, from: Position) {
  const batch: OrderRecord[] = [];
  let next: Position | null = from;
  let ahead: ReturnType<typeof listOrders>[] = [];
  for (let visited = 0; next && batch.length < PAGE_SIZE; visited++) {
    if (visited === yearsInTurn(load.query))
      ahead = yearsFrom(next, load.floorYear).map((year) => listOrders(load, year));
    const rows = await (ahead.shift() ?? listOrders(load, next));
    if (!load.isCurrent()) return NO_ANSWER;
    // Show the newer orders. The next page starts with the year that failed.
    if ('ok' in rows) return batch.length > 0 ? { batch, next, additions: [rows] } : rows;
    batch.push(...rows);
    next = positionAfter(next, rows.length, load.floorYear);
  }
  return { batch, next, additions: [] };
}

/** Marks the orders whose after-sale case waits for handling. */
async function getServerInfo(orders: OrderRecord[], { kind, options }: Load) {
  const OrderIds = orders.filter(allowsAfterSale).map(({ Id }) => Id);
  if (OrderIds.length === 0 && kind !== 'singleScreen') return { marked: orders, additions: [] };
  const answer = await call(serviceInfoApi.briefs, { OrderIds }, { ...options, quiet: true });
  if (!answer.ok && !options.isSilent) ToastUtil.hideAllTips();
  const briefs = dataOrNull(answer) ?? [];
  const marked = orders.map((order) => {
    const waiting = briefs.findLast(
      (brief) => brief?.OrderId === order.Id && brief.ServiceState === CASE_WAITING,
    );
    return waiting ? { ...order, ServiceInfoId: waiting.ServiceInfoId, ServiceState: CASE_WAITING } : order;
  });
  return { marked, additions: [answer] };
}

async function getPremiumConfig(
  orders: NamedOrder[],
  options: CallOptions,
): Promise<Outcome<PremiumConfig[] | null>> {
  const pairs = orders
    .filter(isOpenToInsurance)
    .flatMap(({ Goods }) =>
      Goods.map((line) => ({ LastId: line.lastIdNew, GoodsTypeId: line.GoodsTypeIdNew })),
    );
  return pairs.length > 0 ? call(insuranceApi.premiumRules, pairs, options) : { ok: true, data: [] };
}

/** An order that was reloaded without its names keeps the old ones. */
export function withFormerNames(order: NamedOrder, { Goods, gameName, gameType }: NamedOrder): NamedOrder {
  if (order.gameName) return order;
  const lines = order.Goods.map((line, index) => {
    const { route, icon, lastIdNew, GoodsTypeIdNew } = Goods[index] ?? {};
    return { ...line, route, icon, lastIdNew, GoodsTypeIdNew };
  });
  return { ...order, Goods: lines, gameName, gameType };
}

/** Loads one batch of orders, with everything that their rows show. */
export async function loadOrders(load: Load, from: Position) {
  const { role, kind, options, isCurrent } = load;
  const walk = await getDataNew(load, from);
  if ('ok' in walk) return walk;
  const place = { next: walk.next ?? from, ended: !walk.next };
  if (walk.batch.length === 0) return { ...place, rows: [], premiums: [] };

  const { marked: orders, additions } = await getServerInfo(walk.batch, load);
  if (!isCurrent()) return NO_ANSWER;
  const named = await getGameNames(orders, { ...options, quiet: kind === 'tabbed' });
  if (!isCurrent()) return NO_ANSWER;
  // Insurance is looked up by ids that come with the names.
  if (!named.ok) {
    const rows = orders.map((order) => withGameNames(order, []));
    return { ...place, rows, premiums: [], additions: [named] };
  }
  const premiums = await getPremiumConfig(role === CurrentRole.Buyer ? named.data : [], options);
  if (!isCurrent()) return NO_ANSWER;
  return {
    ...place,
    rows: named.data,
    premiums: dataOrNull(premiums) ?? [],
    additions: [...walk.additions, ...additions, premiums],
  };
}
