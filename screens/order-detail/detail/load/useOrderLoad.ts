import { useEffect, useState } from 'react';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useExtras } from '#/core/navigation/useExtras';
import type { DetailHost } from '#/screens/order-detail/detail/useDetailHost';
import type { Load } from './facts';
import { loadOrderDetail, loadProgress } from './loadOrderDetail';

/** Loads the order once. Whatever of it fails comes at the next chance, by itself if it got no answer. */
export function useOrderLoad({ orderId, former, learn, read }: DetailHost) {
  const isCurrent = useIsMounted();
  const addExtra = useExtras();
  const [load] = useState(() => {
    const first: Load = {
      orderId,
      former,
      learn,
      add: async (step) => isCurrent() && addExtra((options) => step({ ...first, options })),
    };
    return first;
  });

  useEffect(() => {
    void load.add(loadProgress);
    void load.add((step) => loadOrderDetail(step, read));
  }, [load, read]);
  return load;
}
