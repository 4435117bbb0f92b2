import type { CurrentRole, OrderStatus } from '#/core/api/order/codes';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import type { NamedOrder } from '#/core/orders/gameNames';
import type { OrderChatAction } from '#/core/orders/orderChatAction';

export interface OrderDetailParams {
  TransactionProof: { orderId: string };
  WebShowImage: { orderId: string };
  TransferAccount: { orderId: string };
  ExtractAccount: { orderID: string; isFirstCharge?: boolean };
  ReducePriceRefund: { orderID: string; isPriceReduction?: boolean; ID?: string; Status?: number };
  EditForm: { orderId: string; status: OrderStatus; type?: number; mType?: number; dealType?: number };
  AdditionalInsurance: { LastId?: string; GoodsTypeId?: string; OrderId: string; Price: number };
  OrderComment: { orderId: string; role: CurrentRole };
  OrderCommented: { orderId: string; role: CurrentRole };
  RewardCustomer: { orderId: string };
  BuyerOrderDetial: { orderId: string; action?: OrderChatAction; isChat?: 1 };
  CheckAccount: { orderId: string; route?: string };
  SubmitShipment: { orderDetail: CompletedOrder };
  ServiceApply: { orderInfo: NamedOrder };
}
