import { useState } from 'react';
import { useBilling } from '#/components/pay/useBilling';
import { NoticeChannel, type SubscriptionChange, subscriptionsApi } from '#/core/api/thirdbind/subscriptions';
import { AppScheme } from '#/core/constants/build';
import { createQueue } from '#/core/hooks/createQueue';
import { useLoad } from '#/core/hooks/useLoad';
import { markFront } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

const SUBSCRIPTION = { what: '短信订阅', buys: '短信订阅', stays: true };

/** The notices by category, and the change of one. What shows is only what the service has confirmed. */
export function useSubscriptions() {
  const list = useLoad((options) => call(subscriptionsApi.list, undefined, options));
  // The next notice can be changed while the last one is under way.
  const [inTurn] = useState(createQueue);
  const billing = useBilling({ ...SUBSCRIPTION, reload: list.reload });

  const sendState = (change: SubscriptionChange) => {
    const isStillThere = markFront();
    const wanted = { ...change, ReturnUrl: `${AppScheme}://${change.ReturnUrl}` };
    async function send(request: SubscriptionChange) {
      const changed = await call(subscriptionsApi.change, request).finally(ToastUtil.showLoadingWithText(''));
      // Only the answer tells which change costs something. That one has no effect until it is paid.
      if (changed.ok && changed.data?.IsNeedPay) return changed;
      list.reload();
      return undefined;
    }
    return inTurn(async () => {
      // Text messages mostly cost something, so a former payment is asked about before they are ordered.
      if (change.SendWay === NoticeChannel.Sms && change.IsSubscribe)
        return billing.submit(isStillThere, () => wanted, send);
      const billed = await send(wanted);
      if (billed)
        await billing.submit(
          isStillThere,
          () => wanted,
          async () => billed,
        );
    });
  };

  return { list, sendState };
}
