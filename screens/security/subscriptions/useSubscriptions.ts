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
  // Changes go out one after the other: the user can make the next while one is under way.
  const [inTurn] = useState(createQueue);
  const billing = useBilling({ ...SUBSCRIPTION, reload: list.reload });

  const sendState = (change: SubscriptionChange) => {
    const isStillThere = markFront();
    const wanted = { ...change, ReturnUrl: `${AppScheme}://${change.ReturnUrl}` };
    async function send(request: SubscriptionChange) {
      const changed = await call(subscriptionsApi.change, request).finally(ToastUtil.showLoadingWithText(''));
      // Only the service's answer tells whether a change costs something. Such a change has no effect until it is paid.
      if (changed.ok && changed.data?.IsNeedPay) return changed;
      list.reload();
      return undefined;
    }
    return inTurn(async () => {
      // Text messages mostly cost something, so look for an earlier payment before ordering them.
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
