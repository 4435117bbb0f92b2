import { useEffect, useState } from 'react';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useOptionalLoads } from '#/core/navigation/useOptionalLoads';
import type { CallOptions } from '#/core/request/FetchManager';
import type { DetailHost } from '#/screens/order-detail/detail/useDetailHost';
import type { Load } from './facts';
import { loadOrderDetail, loadProgress } from './loadOrderDetail';

/** Loads the order once. Failed parts are retried on the next return or login, unanswered ones also by themselves. */
export function useOrderLoad({ orderId, updateFacts, read }: DetailHost) {
  const isCurrent = useIsMounted();
  const addExtra = useOptionalLoads();
  // A step passes its options on to the steps that it adds. So after a silent retry, those are silent too.
  const loadWith = (options?: CallOptions): Load => ({
    orderId,
    updateFacts,
    options,
    add: async (step) => isCurrent() && addExtra((own = options) => step(loadWith(own))),
  });
  const [load] = useState(loadWith);

  useEffect(() => {
    void load.add(loadProgress);
    void load.add((step) => loadOrderDetail(step, read));
  }, [load, read]);
  return load;
}
