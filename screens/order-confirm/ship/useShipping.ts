import { repeatTexts, useRepeatWarning } from '#/components/dialogs/useRepeatWarning';
import { type CreateReceiveRequest, offerOrdersApi } from '#/core/api/order/offerOrders';
import { appEvents } from '#/core/events/appEvents';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { navigateTo } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';

const REPEATED = repeatTexts('订单', '我出售的商品');

const DONE = {
  title: '您刚才已经出货',
  message: '出货订单已经提交，再次出货会产生新的订单。',
  instead: '查看订单',
  again: '再次出货',
};

const goToSales = () => navigateTo('GoodsSaleListController', {});

/** Gives nothing when the offer has changed. */
type RequestMaker = () => Promise<CreateReceiveRequest | undefined>;

/** Runs a screen's checks, and gives what makes the request when all have passed. */
type Checks = () => RequestMaker | undefined;

/** Creates a receive order and opens it. */
export function useShipping(onCreated?: () => void) {
  const warning = useRepeatWarning(REPEATED, goToSales);
  async function ship(isStillThere: IsStillThere, makeRequest: RequestMaker) {
    if (!(await warning.mayAdd())) return;
    const request = await makeRequest();
    if (!request || !isStillThere()) return;
    const created = await call(offerOrdersApi.ship, request);
    appEvents.emit('orderChanged', { orderId: created.ok ? created.data?.OrderId : undefined });
    // The order needs no payment, so a second one would sell the goods twice.
    if (isUnheard(created)) warning.noteLostAnswer();
    if (!created.ok) return;
    ToastUtil.showText('出货提交成功！');
    onCreated?.();
    const orderId = created.data?.OrderId;
    const see = () => orderId && NavigationHelper.pushNextComponent('BuyerOrderDetial', '', { orderId });
    warning.noteDone({ ...DONE, look: orderId ? see : goToSales });
    if (isStillThere()) see();
  }
  const submitData = useSubmitLock((isStillThere, checks: Checks) => {
    const makeRequest = checks();
    return makeRequest && ship(isStillThere, makeRequest);
  });
  return {
    /** The confirm button's press, for a screen's checks. */
    pressWith: (checks: Checks) => Object.assign(() => submitData(checks), { busy: submitData.busy }),
    /** What a press may ask. Draw it once. */
    dialog: warning.dialog,
  };
}
