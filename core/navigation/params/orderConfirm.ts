export interface OrderConfirmParams {
  OrdinaryOrderSure: { shopNumber: string; isModal?: boolean };
  OrdinaryOrderSureModal: OrderConfirmParams['OrdinaryOrderSure'];
  NumChargeOrderSure: { shopNumber: string; isXc?: boolean; isReduction?: boolean };
  ShippingOrderSure: undefined;
  ShippingOrderSureNewModal: undefined;
  ShopMallOrderSureModal: undefined;
}
