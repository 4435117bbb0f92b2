import { useState } from 'react';
import { useBilling } from '#/components/pay/useBilling';
import { type SubscriptionChange, subscriptionsApi } from '#/core/api/thirdbind/subscriptions';
import { AppScheme } from '#/core/constants/build';
import { createQueue } from '#/core/hooks/createQueue';
import { useLoad } from '#/core/hooks/useLoad';
import { markFront } from '#/core/navigation/navigate';
import { useReloadOncePaid } from '#/core/pay/useReloadOncePaid';
import { call } from '#/core/request/call';

const SUBSCRIPTION = { what: '短信订阅' };

/** The notices by category, and the change of one. What shows is only what the service has confirmed. */
export function useSubscriptions() {
  const list = useLoad(() => call(subscriptionsApi.list));
  // The next notice can be changed while the last one is under way.
  const [inTurn] = useState(createQueue);
  const payOrders = useReloadOncePaid(list.reload, { yields: true });
  const billing = useBilling(SUBSCRIPTION, payOrders);

  const sendState = (request: SubscriptionChange) => {
    const isStillThere = markFront();
    return inTurn(async () => {
      if (!(await payOrders.isKnownUnpaid())) return;
      const ReturnUrl = `${AppScheme}://${request.ReturnUrl}`;
      const changed = await call(subscriptionsApi.change, { ...request, ReturnUrl });
      if (!(changed.ok && changed.data?.IsNeedPay)) return list.reload();
      // Only the answer tells which change costs something. Until it is billed it has no effect.
      if (await billing.maySubmit(isStillThere)) await billing.bill(changed.data.PayParaInfo, isStillThere);
    });
  };

  return { list, sendState, question: billing.dialog };
}
