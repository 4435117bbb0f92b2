import type { PremiumConfig } from '#/core/api/bx/insurance';
import { OrderDealType as Deal, OrderStatus as Status } from '#/core/api/order/codes';
import type { OrderRecord } from '#/core/api/order/orders';
import type { NamedOrder } from '#/core/orders/gameNames';
import { allowsAfterSale, ENDED, FINISHED, hasAfterSaleCase } from '#/core/orders/stages';
import { offersInsurance } from './insurance';
import type { ActionOptions } from './options';

/** The buttons, from left to right. The last one is only a label. */
const LABELS = {
  applyAfterSale: '申请售后',
  viewAfterSale: '查看售后',
  editForm: '修改表单',
  pay: '立即支付',
  confirmReceipt: '确认收货',
  insure: '追加投保',
  remind: '提醒发货',
  viewRefund: '查看退款',
  extract: '提取账号',
  screenshots: '看图确认',
  comment: '评价',
  tip: '打赏',
  cancelledUnpaid: '未支付取消',
};

type Kind = keyof typeof LABELS;
export type RowAction = Exclude<Kind, 'cancelledUnpaid'>;

/** The rows of controls under an order card. */
export type Bar = { kind: Kind; label: string }[][];

const KINDS = Object.keys(LABELS) as Kind[];
const CROWDED: Kind[] = ['viewRefund', 'extract', 'comment', 'tip'];

const DELIVERED_BY_SELLER = [Deal.SellerDelivery, Deal.SellerDirect];
const DELIVERED_WITH_PROOF = [Deal.Receiving, Deal.SellerDirectWithProof];
const FORM_DEALS = [Deal.ServiceDelivery, Deal.Account, Deal.Mall, Deal.Coupon];
const FORM_CLOSED = [...ENDED, Status.Unpaid, Status.AwaitingReview];

const when = (condition: boolean | undefined, ...kinds: Kind[]) => (condition ? kinds : []);

const afterSaleOf = (order: OrderRecord) =>
  when(allowsAfterSale(order), hasAfterSaleCase(order) ? 'viewAfterSale' : 'applyAfterSale');

function byStatus(order: OrderRecord, deal: Deal): Kind[] {
  switch (order.Status) {
    case Status.Unpaid:
      return ['pay'];
    case Status.Paid:
      return when(deal !== Deal.PointCard, 'remind');
    case Status.Shipped:
      return when([...DELIVERED_BY_SELLER, ...DELIVERED_WITH_PROOF].includes(deal), 'confirmReceipt');
    case Status.ServiceIntervening:
      return when(DELIVERED_WITH_PROOF.includes(deal), 'confirmReceipt');
    case Status.PurchaseConfirmed:
    case Status.ScreenshotsTaken:
    case Status.Verified:
      return when(deal === Deal.Account && order.IsAllowScreenShot, 'screenshots');
    case Status.Completed:
      return when(deal !== Deal.PointCard, 'comment', 'tip');
    case Status.PartlyCompleted:
      return [...when(order.IsShowRefund, 'viewRefund'), 'comment', 'tip'];
    case Status.Cancelled:
      return [order.IsShowRefund ? 'viewRefund' : 'cancelledUnpaid'];
    default:
      return [];
  }
}

function layOut(order: OrderRecord, rows: Kind[][], ownLabels?: Partial<typeof LABELS>): Bar {
  const labels = { ...LABELS, ...(order.IsComment && { comment: '已评' }), ...ownLabels };
  return rows
    .filter((row) => row.length > 0)
    .map((row) => KINDS.filter((kind) => row.includes(kind)).map((kind) => ({ kind, label: labels[kind] })));
}

export function buyerBar(order: NamedOrder, premiums: readonly PremiumConfig[], options: ActionOptions): Bar {
  const first = order.Goods[0];
  if (!first) return [];
  const kinds = [
    ...(first.DealType in Deal ? byStatus(order, first.DealType) : []),
    ...when(first.DealType === Deal.Account && order.IsAllowSubmit, 'extract'),
    ...when(offersInsurance(order, premiums, options.insuresJPAccounts), 'insure'),
  ];
  const afterSale = afterSaleOf(order);
  const isCrowded = CROWDED.every((kind) => kinds.includes(kind));
  const rows = isCrowded ? [kinds, afterSale] : [[...afterSale, ...kinds]];
  return layOut(order, rows, { screenshots: options.screenshotsLabel });
}

export function sellerBar(order: NamedOrder): Bar {
  const first = order.Goods[0];
  const hasOpenForm = first && FORM_DEALS.includes(first.DealType) && !FORM_CLOSED.includes(order.Status);
  const kinds = [
    ...afterSaleOf(order),
    ...when(hasOpenForm && order.AllowModifyForm, 'editForm'),
    ...when(FINISHED.includes(order.Status), 'comment', 'tip'),
  ];
  return layOut(order, [kinds]);
}
