import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { SellerScreenshots } from '#/core/api/order/orders';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { allowsAfterSale, hasAfterSaleCase, PAST_UPLOADING } from '#/core/orders/stages';
import type { OrderFacts } from '#/screens/order-detail/detail/load/facts';
import {
  isAccountBuyer,
  isBuyer,
  isDecidingOnAccount,
  receiptStageOf,
} from '#/screens/order-detail/detail/sides';
import { tableRowOf } from './actionTable';
import { BAR_ORDER, type BarButton } from './buttons';

export interface Bar {
  buttons: BarButton[];
  /** The buttons behind "更多". */
  more: BarButton[];
  /** Keeps a place free for "看图确认" or "确认购买", which would otherwise appear where "取消购买" was. */
  awaitsButton?: boolean;
}

/** What the bar depends on besides the order. It loads later. */
export type BarFacts = Pick<OrderFacts, 'serviceScreenshots' | 'hasUploadedAccountShots'>;

export function sellerScreenshotsOf(order: CompletedOrder, { hasUploadedAccountShots }: BarFacts) {
  const allowed = Number(order.AllowSellerUploadScreenshot);
  if (hasUploadedAccountShots || allowed === SellerScreenshots.MayView) return SellerScreenshots.MayView;
  const mayUpload = allowed === SellerScreenshots.MayUpload && !PAST_UPLOADING.includes(order.Status);
  return mayUpload ? SellerScreenshots.MayUpload : SellerScreenshots.None;
}

function accountButtons(order: CompletedOrder, facts: BarFacts) {
  if (isAccountBuyer(order)) {
    // If there are screenshots, the buyer confirms in their viewer. Until that is known, there is no button to confirm.
    const hasNone = !order.IsAllowScreenShot || facts.serviceScreenshots === 'none';
    return {
      extractAccount: order.IsAllowSubmit,
      reviewScreenshots: facts.serviceScreenshots === 'some',
      confirmPurchase: isDecidingOnAccount(order) && hasNone,
    };
  }
  if (order.DealType !== OrderDealType.Account) return {};
  const state = sellerScreenshotsOf(order, facts);
  return {
    uploadAccountShots: state === SellerScreenshots.MayUpload,
    viewAccountShots: state === SellerScreenshots.MayView,
  };
}

function buyerButtons(order: CompletedOrder) {
  if (!isBuyer(order)) return {};
  const isUnpaid = order.Status === OrderStatus.Unpaid;
  return { viewRefund: order.IsShowRefund, cancelOrder: isUnpaid, pay: isUnpaid };
}

function afterSaleButtons(order: CompletedOrder) {
  if (!allowsAfterSale(order)) return {};
  return hasAfterSaleCase(order) ? { viewAfterSale: true } : { applyAfterSale: true };
}

/** What changes in a paid receiving trade once the merchant has said where to deliver. */
function receivingButtons(order: CompletedOrder) {
  if (receiptStageOf(order) !== 'sent') return {};
  if (isBuyer(order)) return { remind: true };
  return { revoke: false, requestCancel: true, uploadProof: true, reportDelivery: true };
}

type Flags = Partial<Record<BarButton, boolean>>;

function crowdedOut(flags: Flags): BarButton[] {
  if (!(flags.extractAccount && flags.comment && flags.tip)) return [];
  return flags.applyAfterSale || flags.viewAfterSale
    ? ['tip', 'comment', 'contactService']
    : ['tip', 'comment'];
}

/** The bar's buttons. Without an order there is only the chat. */
export function actionMenue(order: CompletedOrder | undefined, facts: BarFacts): Bar {
  if (!order) return { buttons: ['contactService'], more: [] };
  const flags: Flags = {
    contactService: true,
    ...Object.fromEntries(tableRowOf(order).buttons.map((button) => [button, true])),
    ...accountButtons(order, facts),
    ...buyerButtons(order),
    ...afterSaleButtons(order),
    ...receivingButtons(order),
  };
  const more = crowdedOut(flags);
  return {
    buttons: BAR_ORDER.filter((button) => flags[button] && !more.includes(button)),
    more,
    awaitsButton: isDecidingOnAccount(order) && facts.serviceScreenshots === 'asked',
  };
}
