import { IRREGULAR_ORDER, orderActionsApi } from '#/core/api/order/orderActions';
import type { OrderRecord } from '#/core/api/order/orders';
import { openAfterSaleChat } from '#/core/chat/openAfterSaleChat';
import { appEvents } from '#/core/events/appEvents';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { returnTo } from '#/core/navigation/navigate';
import type { OrderChatParams } from '#/core/navigation/params/message';
import type { NamedOrder } from '#/core/orders/gameNames';
import type { OrderChatAction } from '#/core/orders/orderChatAction';
import { openExtractAccount, openServiceApply } from '#/core/orders/orderScreens';
import { remindDeliver } from '#/core/orders/remindDeliver';
import { ORDER_RETURN_URL } from '#/core/orders/returnUrl';
import { payOnce } from '#/core/pay/payOnce';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import type { BarButton } from './barButtons';

export function goodsOf(order: OrderRecord | undefined) {
  const line = order?.Goods?.[0];
  return { goodTitle: line?.Title, goodPrice: line?.Price ?? line?.DealPrice };
}

/** Adds the game's icon to the order's goods. The after-sale application passes it on to the new case's chat. */
const withIcon = (order: OrderRecord, icon: string | undefined): NamedOrder => ({
  ...order,
  Goods: (order.Goods ?? []).map((line) => ({ ...line, icon })),
});

/**
 * Opens this order's detail, or returns to it if it is open. The detail then runs `action`, or reloads if there is
 * none.
 */
function openDetail(orderId: string, action?: OrderChatAction) {
  const isThisOrder = (open: { orderId: string }) => open.orderId === orderId;
  if (!returnTo('BuyerOrderDetial', isThisOrder))
    return NavigationHelper.pushNextComponent('BuyerOrderDetial', '', { orderId, action });
  if (action) appEvents.emit('ServiceOrderDo', { orderId, action });
  else appEvents.emit('orderChanged', { orderId, isNotice: true });
}

/**
 * Requests the bill. Differs from `payOrders`: sends another query, shows a loading toast, and opens the detail of an
 * order that was cancelled as irregular.
 */
async function requestBill(orderId: string, isStillThere: IsStillThere) {
  ToastUtil.showLoading();
  const query = { OrderIds: orderId, returnUrl: ORDER_RETURN_URL };
  const bill = await call(orderActionsApi.pay, query, { quiet: [IRREGULAR_ORDER] });
  if (bill.ok) ToastUtil.hideAllTips();
  else if (bill.kind === 'refusal' && bill.code === IRREGULAR_ORDER) {
    ToastUtil.showText('交易异常订单取消');
    if (isStillThere()) NavigationHelper.pushNextComponent('BuyerOrderDetial', '', { orderId, isChat: 1 });
  }
  return bill;
}

const createOrder = (orderId: string, isStillThere: IsStillThere) =>
  payOnce([orderId], {
    requestBill: () => requestBill(orderId, isStillThere),
    isFinish: false,
    isDismiss: true,
    isStillThere,
  });

/** Runs what a button of the bar does. All buttons share one lock, so that a second press makes no second pay order. */
export function useBarActions(
  params: OrderChatParams,
  order: OrderRecord | undefined,
  askReceipt: () => void,
) {
  const { orderId, lastId, dealType, gameIcon } = params;

  function viewAfterSale(isStillThere: IsStillThere, caseId: string) {
    const roleType = params.currentRole ?? params.roleType;
    return openAfterSaleChat(
      caseId,
      { orderId, roleType, lastId, dealType, gameIcon, ...goodsOf(order) },
      { isStillThere },
    );
  }

  return useSubmitLock((isStillThere, button: BarButton) => {
    switch (button) {
      case '订单详情':
        return openDetail(orderId);
      case '立即支付':
        return createOrder(orderId, isStillThere);
      case '确认收货':
        return askReceipt();
      case '提取账号':
        return openExtractAccount(orderId, false);
      case '提醒发货':
        return order && remindDeliver(order);
      case '申请售后':
        return order && openServiceApply(withIcon(order, gameIcon));
      case '查看售后':
        return viewAfterSale(isStillThere, order?.ServiceInfoId ?? '');
      default:
        return openDetail(orderId, button);
    }
  });
}
