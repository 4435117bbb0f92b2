import type { OrderRecord } from '#/core/api/order/orders';

/** What the order chat leaves to the order detail to carry out. */
export type OrderChatAction =
  '上传截图' | '查看截图' | '发货完成' | '申请客服介入' | '取消购买' | '看图确认' | '确认购买';

export interface OrderDetailParams {
  TransactionProof: undefined;
  WebShowImage: undefined;
  TransferAccount: undefined;
  ExtractAccount: { orderID: string; isFirstCharge?: boolean };
  ReducePriceRefund: { orderID: string; isPriceReduction?: boolean; ID?: string; Status?: number };
  EditForm: undefined;
  AdditionalInsurance: undefined;
  OrderComment: undefined;
  OrderCommented: undefined;
  RewardCustomer: undefined;
  BuyerOrderDetial: { orderId: string; action?: OrderChatAction; isChat?: 1 };
  CheckAccount: undefined;
  SubmitShipment: undefined;
  ServiceApply: { orderInfo: OrderRecord };
}
