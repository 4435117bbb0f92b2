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
  BuyerOrderDetial: { orderId: string };
  CheckAccount: undefined;
  SubmitShipment: undefined;
  ServiceApply: undefined;
}
