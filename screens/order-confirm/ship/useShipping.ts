import { useRepeatWarning } from '#/components/dialogs/useRepeatWarning';
import { type CreateReceiveRequest, offerOrdersApi } from '#/core/api/order/offerOrders';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { markFront, navigateTo } from '#/core/navigation/navigate';
import { useFrontLock } from '#/core/navigation/useFrontLock';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { repeatTexts } from '#/screens/order-confirm/ordering/repeatTexts';

const REPEATED = repeatTexts('订单', '我出售的商品');

/** Runs a screen's checks. When all have passed it gives what makes the request, unless the offer has changed. */
type Checks = () => (() => Promise<CreateReceiveRequest | undefined>) | undefined;

/** Creates a receive order and opens it. */
export function useShipping(onCreated?: () => void) {
  const isMounted = useIsMounted();
  const warning = useRepeatWarning(REPEATED, () => navigateTo('GoodsSaleListController', {}));
  const submitData = useFrontLock(async (_, checks: Checks) => {
    const isStillThere = markFront();
    const makeRequest = checks();
    if (!makeRequest || !(await warning.mayAdd())) return;
    const request = await makeRequest();
    if (!request || !isStillThere()) return;
    const created = await call(offerOrdersApi.ship, request);
    // The order needs no payment, so a second one would sell the goods twice.
    if (isUnheard(created)) warning.noteLostAnswer();
    if (!created.ok) return;
    ToastUtil.showText('出货提交成功！');
    onCreated?.();
    const orderId = created.data?.OrderId;
    if (orderId && isMounted()) NavigationHelper.pushNextComponent('BuyerOrderDetial', '', { orderId });
  });
  return {
    /** The confirm button's press, for a screen's checks. */
    pressWith: (checks: Checks) => Object.assign(() => submitData(checks), { busy: submitData.busy }),
    /** What a press may ask. Draw it once. */
    dialog: warning.dialog,
  };
}
