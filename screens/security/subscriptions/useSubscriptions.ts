import { useState } from 'react';
import { type SubscriptionChange, subscriptionsApi } from '#/core/api/thirdbind/subscriptions';
import { AppScheme } from '#/core/constants/build';
import { OrderPaySuccess } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { createQueue } from '#/core/hooks/createQueue';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useLoad } from '#/core/hooks/useLoad';
import { closeScreen, currentRouteName } from '#/core/navigation/navigate';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { createPayOrder } from '#/core/pay/createPayOrder';
import { useReloadAfterCashier } from '#/core/pay/useReloadAfterCashier';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';

/** The notices by category, and the change of one. What shows is only what the service has confirmed. */
export function useSubscriptions(routeKey: string) {
  const list = useLoad(() => call(subscriptionsApi.list));
  const isMounted = useIsMounted();
  const isFocused = useScreenFocused();
  // The next notice can be changed while the last one is under way.
  const [inTurn] = useState(createQueue);

  useAppEvent(OrderPaySuccess, () => {
    // The payment has put a new such screen in the cashier's place, and one is enough.
    if (!isFocused && currentRouteName() === 'MessageSubscribe') closeScreen(routeKey);
    else list.reload();
  });
  useReloadAfterCashier(routeKey, list.reload);

  const sendState = (request: SubscriptionChange) =>
    inTurn(async () => {
      const ReturnUrl = `${AppScheme}://${request.ReturnUrl}`;
      const changed = await call(subscriptionsApi.change, { ...request, ReturnUrl });
      if (changed.ok && changed.data?.IsNeedPay)
        await createPayOrder(changed.data.PayParaInfo, { isMounted });
      else if (changed.ok || isUnheard(changed)) list.reload();
    });

  return { list, sendState };
}
