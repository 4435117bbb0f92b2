import { CurrentRole, type OrderDealType, type OrderStatus } from '#/core/api/order/codes';
import type { FirstChargeAccount } from '#/core/api/order/gameAccount';
import type { OrderGoodsLine, OrderRecord } from '#/core/api/order/orders';
import type { Offer } from '#/sandbox/world/goods/offers';
import type { Goods } from '#/sandbox/world/goods/record';
import { sum } from '#/sandbox/world/money';
import type { RedPacket } from '#/sandbox/world/redPackets';

export interface OrderLine {
  listing: Goods | Offer;
  /** Pieces of goods, or units of an offer. */
  count: number;
  unitPrice: number;
  /** Goes out with the line as it stands. */
  shown?: Partial<OrderGoodsLine>;
}

export interface Order {
  id: string;
  dealType: OrderDealType;
  status: OrderStatus;
  /** Who pays; in a receiving trade that is the merchant. */
  buyerId: string;
  sellerId: string;
  lines: OrderLine[];
  /** The goods amount, of which the seller gets what the platform's fee leaves. */
  price: number;
  /** Insurance and services that the buyer pays on top. */
  fee: number;
  redPacket: number;
  /** The buyer's own packet, which a cancelled order gives back. */
  packet?: RedPacket;
  createdAt: string;
  paidAt?: string;
  autoConfirmAt?: string;
  nextReminderAt?: string;
  /** The reason for a cancellation, a request to cancel or an intervention. */
  remark: string;
  /** Newest first. */
  progress: { text: string; at: string }[];
  refunds: { amount: number; reason: string; at: string }[];
  /** What was filled in, by the form's object type. */
  forms: Record<number, { FldId?: string; FldValue?: string }[]>;
  /** `offered`: what the seller has added to the goods, which becomes `seller` once the order is told. */
  screenshots: { service: string[]; seller: string[]; offered?: string[] };
  /** The seller's screenshots of the delivery. */
  proofs?: string[];
  /** The shipper of a receiving trade has reported being in the game. */
  isShipperInGame?: boolean;
  deliveredAccount?: FirstChargeAccount;
  /** When the buyer applied for the trade certificate. */
  certifiedAt?: string;
  commentedBy: CurrentRole[];
  /** What each side said of the agent, and then of the other side. */
  evaluations?: Partial<Record<CurrentRole, { StarsCount: number; Remark: string }[]>>;
  /** Facts that no operation of the world depends on. They go out as they stand, over anything derived. */
  shown: Partial<OrderRecord>;
}

export function roleIn(order: Pick<Order, 'buyerId' | 'sellerId'>, userId: string) {
  if (order.buyerId === userId) return CurrentRole.Buyer;
  return order.sellerId === userId ? CurrentRole.Seller : undefined;
}

export const amountDue = ({ price, fee, redPacket }: Order) => Math.max(0, sum(price, fee, -redPacket));

export const orderId = (serial: number) => `DD${20250318000000 + serial}`;
