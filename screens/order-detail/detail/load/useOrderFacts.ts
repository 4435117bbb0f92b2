import { useEffect, useState } from 'react';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useExtras } from '#/core/navigation/useExtras';
import type { Load, OrderFacts } from './facts';
import { loadOrderDetail } from './loadOrderDetail';

/** Loads an order once. A reload is a new mount, so no answer of this load can reach the next. */
export function useOrderFacts(orderId: string) {
  const isCurrent = useIsMounted();
  const [facts, setFacts] = useState<OrderFacts>({});
  const add = useExtras();
  const [load] = useState<Load>(() => ({
    orderId,
    isCurrent,
    add,
    learn: (news) =>
      setFacts((known) => ({ ...known, ...(typeof news === 'function' ? news(known) : news) })),
  }));

  useEffect(() => void loadOrderDetail(load), [load]);
  return { facts, load };
}
