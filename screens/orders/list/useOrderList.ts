import { useState } from 'react';
import type { PremiumConfig } from '#/core/api/bx/insurance';
import { useQueryList } from '#/core/hooks/useQueryList';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { NamedOrder } from '#/core/orders/gameNames';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { CommonUtils } from '#/core/validation/emptiness';
import { type ListKind, loadOrders, type OrderQuery } from './loadOrders';
import { ALL, type Side } from './sides';
import { newestPosition, type Position, readFloorYear } from './years';

export type OrderListState = ReturnType<typeof useOrderList>;

/** The rows of any order list. */
export function useOrderList(side: Side, kind: ListKind) {
  const [floorYear] = useState(readFloorYear);
  const [premiums, setPremiums] = useState<readonly PremiumConfig[]>([]);

  const list = useQueryList<NamedOrder, Position | null, OrderQuery>({
    query: { TabStatus: ALL, DealType: ALL },
    // The year is read when the load starts, so a list left open over New Year moves on.
    first: null,
    keyOf: ({ Id }) => Id,
    async load(query, position, { isCurrent }) {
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

  /** Loads again behind the rows, one of whose orders has changed. */
  const reloadQuietly = useStableCallback(() => {
    const canLoad = kind !== 'search' || !CommonUtils.isEmpty(list.lastQuery().Keyword);
    if (list.hasStarted && canLoad) list.renew();
  });

  return { ...list, reloadQuietly, side, kind, premiums };
}
