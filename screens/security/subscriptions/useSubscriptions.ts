import { useState } from 'react';
import { useBilling } from '#/components/pay/useBilling';
import { type SubscriptionChange, subscriptionsApi } from '#/core/api/thirdbind/subscriptions';
import { AppScheme } from '#/core/constants/build';
import { createQueue } from '#/core/hooks/createQueue';
import { useLoad } from '#/core/hooks/useLoad';
import { markFront } from '#/core/navigation/navigate';
import { useReloadAfterCashier } from '#/core/pay/useReloadAfterCashier';
import { call } from '#/core/request/call';

const SUBSCRIPTION = { what: '短信订阅', stays: true };

/** The notices by category, and the change of one. What shows is only what the service has confirmed. */
export function useSubscriptions() {
  const list = useLoad(() => call(subscriptionsApi.list));
  // The next notice can be changed while the last one is under way.
  const [inTurn] = useState(createQueue);
  useReloadAfterCashier(list.reload, { yields: true });
  const billing = useBilling(SUBSCRIPTION);

  const sendState = (request: SubscriptionChange) => {
    const isStillThere = markFront();
    const ReturnUrl = `${AppScheme}://${request.ReturnUrl}`;
    return inTurn(() =>
      billing.submit(isStillThere, request, async () => {
        const changed = await call(subscriptionsApi.change, { ...request, ReturnUrl });
        // Only the answer tells which change costs something. That one has no effect until it is paid.
        if (changed.ok && changed.data?.IsNeedPay) return changed;
        list.reload();
        return undefined;
      }),
    );
  };

  return { list, sendState, question: billing.dialog };
}
