import { useState } from 'react';
import { type SubscriptionChange, subscriptionsApi } from '#/core/api/thirdbind/subscriptions';
import { AppScheme } from '#/core/constants/build';
import { createQueue } from '#/core/hooks/createQueue';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useLoad } from '#/core/hooks/useLoad';
import { createPayOrder } from '#/core/pay/createPayOrder';
import { useReloadOncePaid } from '#/core/pay/useReloadOncePaid';
import { call } from '#/core/request/call';

/** The notices by category, and the change of one. What shows is only what the service has confirmed. */
export function useSubscriptions() {
  const list = useLoad(() => call(subscriptionsApi.list));
  const isMounted = useIsMounted();
  // The next notice can be changed while the last one is under way.
  const [inTurn] = useState(createQueue);
  useReloadOncePaid(list.reload, { yields: true });

  const sendState = (request: SubscriptionChange) =>
    inTurn(async () => {
      const ReturnUrl = `${AppScheme}://${request.ReturnUrl}`;
      const changed = await call(subscriptionsApi.change, { ...request, ReturnUrl });
      if (changed.ok && changed.data?.IsNeedPay)
        await createPayOrder(changed.data.PayParaInfo, { isStillThere: isMounted });
      else list.reload();
    });

  return { list, sendState };
}
