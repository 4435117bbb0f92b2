import { OrderDealType as Deal, OrderStatus as Status } from '#/core/api/order/codes';
import { FINISHED, SHIPPABLE } from '#/core/orders/stages';
import { isBuyer, type OrderBasics } from '#/screens/order-detail/detail/sides';
import type { BarButton } from './buttons';

/** What an order's state needs besides its buttons. */
export type OrderExtra = 'countdown' | 'deliveryPictures' | 'gameLoginCheck' | 'firstChargeAddress';

type Row = [statuses: Status[], buttons: BarButton[], extras?: OrderExtra[]];

const DELIVER: BarButton[] = ['uploadProof', 'reportDelivery', 'cancelOrder'];

const REMIND: Row = [[Status.Paid], ['remind']];
const THANK: Row = [FINISHED, ['comment', 'tip']];
const THANK_WITH_PROOF: Row = [FINISHED, ['comment', 'tip'], ['deliveryPictures']];
const SUBMIT_SHIPMENT: Row = [[Status.Paid], ['submitShipment']];
const WATCH_INTERVENTION: Row = [[Status.ServiceIntervening], [], ['deliveryPictures']];
const CHECK_DELIVERY: Row[] = [
  [[Status.Shipped], ['confirmReceipt', 'callService'], ['countdown', 'deliveryPictures']],
  [[Status.ServiceIntervening], ['confirmReceipt'], ['deliveryPictures']],
];

type Sides = Record<'buyer' | 'seller', Row[]>;

const MALL: Sides = {
  buyer: [REMIND, THANK_WITH_PROOF],
  seller: [[[Status.Paid, Status.Shipping], DELIVER], THANK_WITH_PROOF],
};
const TOP_UP: Sides = { buyer: [REMIND, THANK], seller: [SUBMIT_SHIPMENT, THANK] };

const TABLE: Partial<Record<Deal, Sides>> = {
  [Deal.ServiceDelivery]: { buyer: [REMIND, THANK], seller: [THANK] },
  [Deal.SellerDelivery]: { buyer: [REMIND, [[Status.Shipped], ['confirmReceipt']], THANK], seller: [THANK] },
  [Deal.SellerDirectWithProof]: {
    buyer: [
      [[Status.Paid], ['remind', 'requestCancel']],
      [[Status.Shipping, Status.PreparingShipment], ['requestCancel']],
      ...CHECK_DELIVERY,
      THANK_WITH_PROOF,
    ],
    seller: [
      [SHIPPABLE, DELIVER],
      [[Status.Shipped], [], ['countdown', 'deliveryPictures']],
      WATCH_INTERVENTION,
      THANK_WITH_PROOF,
    ],
  },
  [Deal.SellerDirect]: {
    buyer: [REMIND, THANK_WITH_PROOF],
    seller: [[SHIPPABLE, DELIVER], THANK_WITH_PROOF],
  },
  [Deal.Account]: { buyer: [REMIND, [[Status.Verified], ['cancelPurchase']], THANK], seller: [THANK] },
  [Deal.Mall]: MALL,
  [Deal.Coupon]: MALL,
  [Deal.Receiving]: {
    buyer: [[[Status.Paid], ['requestCancel']], ...CHECK_DELIVERY, THANK_WITH_PROOF],
    seller: [
      [[Status.Unpaid], ['cancelOrder', 'reportInGame'], ['gameLoginCheck']],
      [[Status.Paid], ['revoke']],
      [[Status.Shipped], ['remind'], ['deliveryPictures']],
      WATCH_INTERVENTION,
      THANK_WITH_PROOF,
    ],
  },
  [Deal.FirstCharge]: {
    buyer: [REMIND, [FINISHED, ['extractAccount', 'recharge', 'comment', 'tip'], ['firstChargeAddress']]],
    seller: [SUBMIT_SHIPMENT, [[Status.Completed], ['comment', 'tip', 'viewAccount']], THANK],
  },
  [Deal.Renewal]: TOP_UP,
  [Deal.TopUp]: TOP_UP,
};

/** The buttons and extras for the order's deal type and status, and for the user as its buyer or seller. */
export function tableRowOf(order: OrderBasics & { IsTrusteeship?: boolean }) {
  const sides = TABLE[order.DealType];
  // Customer service delivers for a merchant in trusteeship, unless the merchant has begun to.
  const isEntrusted =
    sides === MALL && !isBuyer(order) && order.Status === Status.Paid && order.IsTrusteeship;
  const rows = isEntrusted ? [] : sides?.[isBuyer(order) ? 'buyer' : 'seller'];
  const [, buttons = [], extras = []] = rows?.find(([statuses]) => statuses.includes(order.Status)) ?? [];
  return { buttons, extras };
}
