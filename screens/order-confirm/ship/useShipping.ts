import { type CreateReceiveRequest, offerOrdersApi } from '#/core/api/order/offerOrders';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { useFrontLock } from '#/core/navigation/useFrontLock';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** Runs a screen's checks, and gives the request when all have passed. */
type Checks = () => CreateReceiveRequest | undefined;

/** Creates a receive order and opens it. Gives the confirm button's press for a screen's checks. */
export function useShipping(onCreated?: () => void) {
  const isMounted = useIsMounted();
  const submitData = useFrontLock(async (checks: Checks) => {
    const request = checks();
    const created = request && (await call(offerOrdersApi.ship, request));
    if (!created?.ok) return;
    ToastUtil.showText('出货提交成功！');
    onCreated?.();
    const orderId = created.data?.OrderId;
    if (orderId && isMounted()) NavigationHelper.pushNextComponent('BuyerOrderDetial', '', { orderId });
  });
  return (checks: Checks) => Object.assign(() => submitData(checks), { busy: submitData.busy });
}
