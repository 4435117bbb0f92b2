import { useRef, useState } from 'react';
import type { PremiumConfig } from '#/core/api/bx/insurance';
import { useCursorList } from '#/core/hooks/usePagedList';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { NamedOrder } from '#/core/orders/gameNames';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { CommonUtils } from '#/core/validation/emptiness';
import { ALL, type Side } from '#/screens/orders/sides';
import { type ListKind, loadOrders, type OrderQuery } from './loadOrders';
import { newestPosition, type Position, readFloorYear } from './years';

export type OrderListState = ReturnType<typeof useOrderList>;

/** The rows of any order list. Nothing is loaded before `refreshData`, and rows stay until others replace them. */
export function useOrderList(side: Side, kind: ListKind) {
  const [floorYear] = useState(readFloorYear);
  const [premiums, setPremiums] = useState<readonly PremiumConfig[]>([]);
  const [hasStarted, setStarted] = useState(false);
  const asked = useRef<OrderQuery>({ TabStatus: ALL, DealType: ALL });

  const list = useCursorList<NamedOrder, Position | null>({
    enabled: false,
    // The year is read when the load starts, so a list left open over New Year moves on.
    first: null,
    keyOf: ({ Id }) => Id,
    async load(position, { isCurrent }) {
      const query = asked.current;
      if (kind === 'search' && CommonUtils.isEmpty(query.Keyword)) {
        ToastUtil.showText('搜索内容不能为空');
        return null;
      }
      const load = { role: side.role, kind, query, floorYear: await floorYear, isCurrent };
      const page = await loadOrders(load, position ?? newestPosition());
      if (page?.premiums.length) setPremiums((known) => [...known, ...page.premiums]);
      return page;
    },
  });
  const isRefreshing = hasStarted && (list.refreshing || list.status === 'loading');

  /** Starts over from the newest order, with what `change` leaves of the last query. */
  const refreshData = useStableCallback((change?: Partial<OrderQuery>) => {
    asked.current = { ...asked.current, ...change };
    setStarted(true);
    // A list with nothing to show has its spinner, and needs no pull indicator above that.
    return list.status === 'ready' ? list.refresh() : list.reload();
  });

  /** Loads again behind the rows, one of whose orders has changed. */
  const reloadQuietly = useStableCallback(() => {
    const canLoad = kind !== 'search' || !CommonUtils.isEmpty(asked.current.Keyword);
    if (hasStarted && canLoad) list.reload();
  });

  /** As `refreshData`, unless this very deal type is on its way already. */
  const refreshUnlessRunning = useStableCallback((query: OrderQuery) => {
    if (!isRefreshing || query.DealType !== asked.current.DealType) refreshData(query);
  });

  return { ...list, side, kind, premiums, isRefreshing, refreshData, refreshUnlessRunning, reloadQuietly };
}
