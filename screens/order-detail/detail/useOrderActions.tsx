import { useState } from 'react';
import { useDecision } from '#/components/dialogs/useDecision';
import { OrderInQuestion } from '#/components/order/OrderInQuestion';
import {
  type CancelReasonGroup,
  cancellationApi,
  detailCancellationApi,
  ReasonKind,
} from '#/core/api/order/cancellation';
import { CHARGE_DEALS, OrderDealType } from '#/core/api/order/codes';
import { deliveryApi } from '#/core/api/order/delivery';
import { orderActionsApi } from '#/core/api/order/orderActions';
import { type OrderRecord, ordersApi } from '#/core/api/order/orders';
import { delay } from '#/core/dates/spans';
import { appEvents } from '#/core/events/appEvents';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { getAfterOrderInfos } from '#/core/orders/afterSaleChat';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { hasStateChanged } from '#/core/orders/hasStateChanged';
import {
  openComment,
  openExtractAccount,
  openRefund,
  openReward,
  openServiceApply,
} from '#/core/orders/orderScreens';
import { payOrders } from '#/core/orders/payOrders';
import { remindDeliver } from '#/core/orders/remindDeliver';
import { watermarkedAddresses } from '#/core/orders/screenshots';
import { mayCancel } from '#/core/pay/beforeCancelling';
import { device } from '#/core/platform/device';
import { call } from '#/core/request/call';
import { createRefusal, dataOrNull, isRefused, mayBeDone, type Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import type { BarButton } from './bar/buttons';
import { reasonsOffered } from './cancelReasons';
import { cancelWarning } from './cancelWarning';
import { deliverComplete } from './deliverComplete';
import {
  contactService,
  openCheckAccount,
  openCommented,
  openFlowPackets,
  openRecharge,
  openSubmitShipment,
} from './destinations';
import { checkGameLogin } from './load/extras';
import type { Load, OrderFacts } from './load/facts';
import { findOpenCase, loadProgress } from './load/loadOrderDetail';
import { keepProofs } from './load/proofs';
import { isAccountBuyer, isBuyer, isReceivingTrade } from './sides';
import type { DetailHost } from './useDetailHost';
import { useGatedViewer } from './useGatedViewer';

/** The dialog that is open, with its data. */
type OpenDialog =
  | { name: 'reasons'; kind: ReasonKind; groups: CancelReasonGroup[] }
  | { name: 'roleCheck'; roleName: string }
  | { name: 'receipt' | 'shipment' | 'upload' };

/** The bar depends on these. Other fields change only together with one of them, or every second. */
const COMPARED_FIELDS = [
  'Status',
  'BuyerCompletedForm',
  'IsAllowScreenShot',
  'IsAllowSubmit',
  'AllowSellerUploadScreenshot',
  'IsShowRefund',
  'IsComment',
  'IsTransferAccount',
  'ServiceState',
  'IsTrusteeship',
] as const satisfies (keyof OrderRecord)[];

const SILENT = { isSilent: true };

/** How long a dialog may take to close, before a reload removes it. */
const leaveMs = () => (device.os === 'android' ? 0 : 1000);

/** What the detail's buttons do. Every action that changes the order ends in a reload. */
export function useOrderActions(host: DetailHost, facts: OrderFacts, load: Load) {
  const { orderId: OrderId, exclusively } = host;
  const { order, screenshots = [] } = facts;
  const decide = useDecision();
  const [dialog, show] = useState<OpenDialog>();
  const [sellerScreenshots, setSellerScreenshots] = useState<string[]>([]);
  const viewer = useGatedViewer(facts);

  const hide = () => show(undefined);

  const isSure = (order: CompletedOrder, title: string, message?: string) =>
    decide({ title, message, about: <OrderInQuestion order={order} /> });

  async function finishWith(toast: string) {
    ToastUtil.showText(toast);
    await delay(leaveMs());
  }

  /** Resolves with the order if it has changed. Check this before a reload, which locks the bar and closes dialogs. */
  async function findNewer(): Promise<Outcome<OrderRecord | undefined>> {
    const now = await call(ordersApi.detail, { OrderId }, SILENT);
    if (!now.ok || !now.data) return now.ok ? createRefusal('') : now;
    const openCase = dataOrNull(await findOpenCase(now.data, SILENT));
    const record = { ...now.data, ServiceState: order?.ServiceState, ...openCase };
    const hasMoved = COMPARED_FIELDS.some((field) => record[field] !== order?.[field]);
    return { ok: true, data: hasMoved ? now.data : undefined };
  }

  async function cancelUnpaid(order: CompletedOrder, isStillThere: IsStillThere) {
    const ask = (mayBePaid: boolean) =>
      isSure(order, '您确定要取消订单吗？', cancelWarning(order, mayBePaid));
    if (await mayCancel([OrderId], isStillThere, ask)) await cancelOrderDo(order, '取消成功');
  }

  async function revoke(order: CompletedOrder) {
    if (await isSure(order, '您确定要撤销交易吗？', '多次撤销交易将会暂停当日出货资格'))
      await cancelOrderDo(order, '订单取消成功');
  }

  async function cancelOrderDo(order: CompletedOrder, toast: string) {
    if ((await hasStateChanged(order)) !== false) return;
    if ((await call(detailCancellationApi.cancel, { OrderId })).ok) await finishWith(toast);
  }

  async function reasonConfig(order: CompletedOrder, kind: ReasonKind) {
    const groups = await call(cancellationApi.reasons, { ReasonType: kind, DealType: order.DealType });
    if (groups.ok) show({ name: 'reasons', kind, groups: reasonsOffered(order, kind, groups.data ?? []) });
  }

  async function applyCancelOrder(order: CompletedOrder) {
    if (!isBuyer(order) && order.DealType === OrderDealType.SellerDirectWithProof)
      return host.setOrderToCancel(order);
    if (isAccountBuyer(order)) {
      const mayCancel = await call(cancellationApi.mayCancelAccount, { orderId: OrderId });
      if (dataOrNull(mayCancel) !== true) return;
    }
    await reasonConfig(order, ReasonKind.Cancellation);
  }

  const cancelOrderShow = (order: CompletedOrder, isStillThere: IsStillThere) =>
    isBuyer(order) || isReceivingTrade(order) ? cancelUnpaid(order, isStillThere) : applyCancelOrder(order);

  async function confirmBuyGoods(order: CompletedOrder) {
    if (!(await isSure(order, '您确定要购买此账号吗？'))) return;
    const bought = await call(orderActionsApi.confirmBuy, { OrderId });
    // The reload waits until the viewer is closed.
    if (bought.ok || mayBeDone(bought)) viewer.close();
  }

  async function deliver({ DealType }: CompletedOrder) {
    if (!(await deliverComplete(OrderId, DealType, screenshots))) return;
    await finishWith('发货完成提交成功！');
    keepProofs(OrderId, []);
  }

  const deliverCsImg = (order: CompletedOrder) =>
    screenshots.length > 0 ? deliver(order) : show({ name: 'shipment' });

  async function loginGameDo() {
    const reported = await call(deliveryApi.loginGame, { OrderId });
    if (reported.ok) load.updateFacts({ isInGame: true });
    else await checkGameLogin(load);
    if (isRefused(reported)) appEvents.emit('orderChanged', {});
    loadProgress(load);
  }

  async function sellerScreenImg() {
    const groups = await call(orderActionsApi.sellerScreenshots, { orderId: OrderId });
    if (!groups.ok) return;
    setSellerScreenshots(
      watermarkedAddresses(groups.data?.filter((group) => group?.GroupName === '卖家截图')),
    );
    show({ name: 'upload' });
  }

  const handlers: Record<
    Exclude<BarButton, 'contactService'>,
    (order: CompletedOrder, isStillThere: IsStillThere) => unknown
  > = {
    pay: (_, isStillThere) => payOrders(OrderId, isStillThere),
    cancelOrder: cancelOrderShow,
    revoke,
    requestCancel: applyCancelOrder,
    cancelPurchase: applyCancelOrder,
    callService: (order) => reasonConfig(order, ReasonKind.Intervention),
    remind: remindDeliver,
    confirmReceipt: () => show({ name: 'receipt' }),
    confirmPurchase: confirmBuyGoods,
    reportDelivery: deliverCsImg,
    reportInGame: loginGameDo,
    uploadProof: () => show({ name: 'upload' }),
    uploadAccountShots: () => show({ name: 'upload' }),
    viewAccountShots: sellerScreenImg,
    reviewScreenshots: () => viewer.open(0),
    submitShipment: openSubmitShipment,
    extractAccount: ({ DealType }) => openExtractAccount(OrderId, CHARGE_DEALS.includes(DealType)),
    viewAccount: openCheckAccount,
    recharge: () => openRecharge(facts.firstChargeAddress),
    comment: (order) => (order.IsComment ? openCommented(order) : openComment(order)),
    tip: () => openReward(OrderId),
    viewRefund: () => openRefund(OrderId),
    applyAfterSale: openServiceApply,
    viewAfterSale: (order, isStillThere) => getAfterOrderInfos(order, { isStillThere }),
  };

  return {
    dialog,
    hide,
    findNewer,
    viewer,
    sellerScreenshots,
    /** An action is running, or a dialog or the viewer is open: a reload has to wait. */
    isBusy: exclusively.busy || host.orderToCancel !== undefined || dialog !== undefined || viewer.isOpen,

    press: (button: BarButton) =>
      exclusively((isStillThere) =>
        button === 'contactService'
          ? contactService(OrderId, order, isStillThere)
          : order && handlers[button](order, isStillThere),
      ),

    checkRole: (roleName: string) => order && show({ name: 'roleCheck', roleName }),

    offerFlowPackets: () =>
      exclusively(async () => {
        if (await decide({ title: '使用流量包，手续费更低', main: '购买流量包' })) openFlowPackets();
      }),

    deliverWithoutProof(hasKeptProof: boolean) {
      hide();
      if (hasKeptProof && order) exclusively(() => deliver(order));
    },

    reasonAccepted() {
      hide();
      // The bar still has the old state's buttons, so it stays locked until the reload.
      exclusively(() => delay(leaveMs()));
    },
  };
}

export type OrderActions = ReturnType<typeof useOrderActions>;
