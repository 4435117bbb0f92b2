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
  /** Fields that are sent with the line as they are. */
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
  /** The price of the goods, which the seller gets less the platform's fee. */
  price: number;
  /** Insurance and services that the buyer pays on top. */
  fee: number;
  /** What makes up the fee, where that is known. */
  extras?: { name: string; amount: number }[];
  redPacket: number;
  /** The red packet itself, which can be used again after a cancellation. */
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
  /** `offered` has the seller's uploads for the goods. They become `seller` once the app reports them for the order. */
  screenshots: { service: string[]; seller: string[]; offered?: string[] };
  /** The seller's screenshots of the delivery. */
  proofs?: string[];
  /** The shipper of a receiving trade has reported being in the game. */
  isShipperInGame?: boolean;
  deliveredAccount?: FirstChargeAccount;
  /** When the buyer applied for the trade certificate. */
  certifiedAt?: string;
  commentedBy: CurrentRole[];
  /** How each side rated the agent, and then the other side. */
  evaluations?: Partial<Record<CurrentRole, { StarsCount: number; Remark: string }[]>>;
  /** Fields that are sent as they are, in place of derived ones. */
  shown: Partial<OrderRecord>;
}

export function roleIn(order: Pick<Order, 'buyerId' | 'sellerId'>, userId: string) {
  if (order.buyerId === userId) return CurrentRole.Buyer;
  return order.sellerId === userId ? CurrentRole.Seller : undefined;
}

export const amountDue = ({ price, fee, redPacket }: Order) => Math.max(0, sum(price, fee, -redPacket));

export const orderId = (serial: number) => `DD${20250318000000 + serial}`;
