import { useRef } from 'react';
import { repeatTexts, useRepeatWarning } from '#/components/dialogs/useRepeatWarning';
import { offerOrdersApi } from '#/core/api/order/offerOrders';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useHoldsDraft } from '#/core/navigation/drafts';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { navigateTo } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { mayBeDone } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import type { ReceiveOrder } from '#/screens/order-confirm/ship/useReceiveOrder';

const REPEATED = repeatTexts('订单', '我出售的商品');

const DONE = {
  title: '您刚才已经出货',
  message: '出货订单已经提交，再次出货会产生新的订单。',
  instead: '查看订单',
  again: '再次出货',
};

const goToSales = () => navigateTo('GoodsSaleListController', {});

/** Runs a screen's checks. Returns the count to sell, or `undefined` if one fails. */
type Checks = () => string | undefined;

/** Creates a receive order and opens it. `typed` is the count that the shipper has entered. */
export function useShipping(typed: string | undefined, onCreated?: () => void) {
  const warning = useRepeatWarning(REPEATED, goToSales);
  const settled = useRef(typed);
  useHoldsDraft(() => typed !== undefined && typed !== settled.current);

  async function ship(isStillThere: IsStillThere, order: ReceiveOrder, count: string) {
    if (!(await warning.mayAdd())) return;
    const request = await order.request(isStillThere, count);
    if (!request || !isStillThere()) return;
    const created = await call(offerOrdersApi.ship, request);
    // Warn before the next press. The order needs no payment, so a second order would sell the goods twice.
    if (mayBeDone(created)) return warning.noteLostAnswer();
    if (!created.ok) return order.renewTradeFields();
    ToastUtil.showText('出货提交成功！');
    onCreated?.();
    // The sent form is no draft, until the user fills it in once more.
    settled.current = count;
    for (const { store } of [order.tradeForm, order.receiveForm]) store.recordSent();
    const orderId = created.data?.OrderId;
    const see = () => orderId && NavigationHelper.pushNextComponent('BuyerOrderDetial', '', { orderId });
    warning.noteDone({ ...DONE, look: orderId ? see : goToSales });
    if (isStillThere()) see();
  }
  const submitData = useSubmitLock((isStillThere, order: ReceiveOrder, checks: Checks) => {
    const count = checks();
    return count === undefined ? undefined : ship(isStillThere, order, count);
  });
  /** Returns the confirm button's handler, for a screen's checks. */
  return (order: ReceiveOrder, checks: Checks) =>
    Object.assign(() => submitData(order, checks), { busy: submitData.busy });
}
