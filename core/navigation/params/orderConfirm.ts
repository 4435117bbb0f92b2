import type { ReceiveOffer } from '#/core/api/goods/offers';

export interface OrderConfirmParams {
  OrdinaryOrderSure: { shopNumber: string; goodsVersion?: number; isReduction?: boolean; isModal?: boolean };
  OrdinaryOrderSureModal: OrderConfirmParams['OrdinaryOrderSure'];
  NumChargeOrderSure: { shopNumber: string; isXc?: boolean; isReduction?: boolean };
  ShippingOrderSure: { shopNumber: string; goodsNum: string | number };
  ShippingOrderSureNewModal: { goodsInfo: ReceiveOffer; goodsNum?: string };
  ShopMallOrderSureModal: { shopNumber: string; minJsNum?: number; goodsNum: string | number };
}
