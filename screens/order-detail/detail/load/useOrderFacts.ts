import { useEffect, useState } from 'react';
import type { OrderRecord } from '#/core/api/order/orders';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useExtras } from '#/core/navigation/useExtras';
import type { Load, OrderFacts } from './facts';
import { loadOrderDetail } from './loadOrderDetail';

/**
 * Loads an order once, or what belongs to it if it has just been read. A reload is a new mount, so no answer of this load can
 * reach the next.
 */
export function useOrderFacts(orderId: string, read?: OrderRecord) {
  const isCurrent = useIsMounted();
  const [facts, setFacts] = useState<OrderFacts>({});
  const addExtra = useExtras();
  const [load] = useState(() => {
    const first: Load = {
      orderId,
      isCurrent,
      add: (extra) => void addExtra((options) => extra({ ...first, options })),
      learn: (news) =>
        setFacts((known) => ({ ...known, ...(typeof news === 'function' ? news(known) : news) })),
    };
    return first;
  });

  useEffect(() => void loadOrderDetail(load, read), [load, read]);
  return { facts, load };
}
