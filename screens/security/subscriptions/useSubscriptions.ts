import { useState } from 'react';
import { type SubscriptionChange, subscriptionsApi } from '#/core/api/thirdbind/subscriptions';
import { AppScheme } from '#/core/constants/build';
import { createQueue } from '#/core/hooks/createQueue';
import { useLoad } from '#/core/hooks/useLoad';
import { markFront } from '#/core/navigation/navigate';
import { createPayOrder } from '#/core/pay/createPayOrder';
import { useReloadOncePaid } from '#/core/pay/useReloadOncePaid';
import { call } from '#/core/request/call';

/** The notices by category, and the change of one. What shows is only what the service has confirmed. */
export function useSubscriptions() {
  const list = useLoad(() => call(subscriptionsApi.list));
  // The next notice can be changed while the last one is under way.
  const [inTurn] = useState(createQueue);
  const { notePayOrder, isKnownUnpaid } = useReloadOncePaid(list.reload, { yields: true });

  const sendState = (request: SubscriptionChange) => {
    const isStillThere = markFront();
    return inTurn(async () => {
      if (!(await isKnownUnpaid())) return;
      const ReturnUrl = `${AppScheme}://${request.ReturnUrl}`;
      const changed = await call(subscriptionsApi.change, { ...request, ReturnUrl });
      if (changed.ok && changed.data?.IsNeedPay)
        await createPayOrder(changed.data.PayParaInfo, { beforeOpen: notePayOrder, isStillThere });
      else list.reload();
    });
  };

  return { list, sendState };
}
