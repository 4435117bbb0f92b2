import { useState } from 'react';
import type { PremiumConfig } from '#/core/api/bx/insurance';
import { useCursorList } from '#/core/hooks/usePagedList';
import type { NamedOrder } from '#/core/orders/gameNames';
import { type ListKind, loadOrders, type OrderQuery, withFormerNames } from './loadOrders';
import { ALL, type Side } from './sides';
import { newestPosition, type Position, readFloorYear } from './years';

export type OrderListState = ReturnType<typeof useOrderList>;

const ALL_ORDERS: OrderQuery = { TabStatus: ALL, DealType: ALL };

/** Adds newly loaded configurations to the known ones, and replaces those for the same goods. */
function withNewer(known: readonly PremiumConfig[], loaded: readonly PremiumConfig[]) {
  const isReplaced = ({ LastId, GoodsType }: PremiumConfig) =>
    loaded.some((config) => config.LastId === LastId && config.GoodsType === GoodsType);
  return [...known.filter((config) => !isReplaced(config)), ...loaded];
}

/** The rows of any order list. It loads nothing until it gets a `query`, here or through `refresh`. */
export function useOrderList(side: Side, kind: ListKind, query?: OrderQuery) {
  const [floorYear] = useState(readFloorYear);
  const [premiums, setPremiums] = useState<readonly PremiumConfig[]>([]);

  const list = useCursorList<NamedOrder, Position | null, OrderQuery>({
    query: query ?? ALL_ORDERS,
    enabled: query !== undefined,
    // The year is read when the load starts, so a list left open over New Year moves on.
    first: null,
    keyOf: ({ Id }) => Id,
    recall: withFormerNames,
    async load(position, { query: asked, options, isCurrent }) {
      const load = { role: side.role, kind, query: asked, floorYear: await floorYear, options, isCurrent };
      const page = await loadOrders(load, position ?? newestPosition());
      if ('rows' in page && page.premiums.length > 0) setPremiums((known) => withNewer(known, page.premiums));
      return page;
    },
  });

  return { ...list, side, kind, premiums };
}
