import type { OrderDealType } from '#/core/api/order/codes';
import { changeOrder, get, postJson, service } from '#/core/api/service';

export enum ReasonKind {
  Cancellation = 2,
  Intervention = 3,
}

export interface CancelReason {
  SelectedId: string | number;
  SelectedName: string;
}

/** One responsible party with its reasons. */
export interface CancelReasonGroup {
  GroupName: string;
  Items?: CancelReason[];
}

export interface ReasonedRequest {
  OrderId: string;
  SelectItem: CancelReason['SelectedId'];
  Content: string;
}

export interface CaptchaRequest {
  OrderId: string;
  VerifyCode: string;
  VerifyCodeGuid: string;
}

export enum CancelCardStage {
  AwaitingSeller = 1,
  Intervention = 2,
}

/** The details of a request to cancel, for its card in the chat. */
export interface OrderChatCardInfo {
  ThirdType?: CancelCardStage;
  MsgContent?: string;
  IsIntervention?: boolean;
}

interface CardRequest {
  OrderId: string;
  MsgId: string;
}

export const cancellationApi = service('order', {
  reasons: get<{ ReasonType: ReasonKind; DealType: OrderDealType }, CancelReasonGroup[] | null>(
    '/Api/Order/UserCenter/GetReasonConfig',
  ),
  /** Whether the buyer of an account may still withdraw. */
  mayCancelAccount: get<{ orderId: string }, boolean>('/Api/Order/UserCenter/IsAccountAutonomousCancel'),
  /** An unpaid order and a shipper's withdrawal need no reason. */
  cancel: changeOrder.postJson<{ OrderId: string } | ReasonedRequest>('/api/order/usercenter/CancelOrderV2'),
  buyerCallsService: changeOrder.postJson<ReasonedRequest>(
    '/api/Order/UserCenter/BuyerApplyCustomerServiceProcess',
  ),

  /** `VerifyCodeImag` is a PNG picture in base64. */
  captcha: get<undefined, { VerifyCodeImag?: string; VerifyCodeGuid?: string } | null>(
    '/Api/Order/UserCenter/GetImageVerifyCode',
  ),
  /** This and the next return false for a wrong code. */
  cancelWithCaptcha: changeOrder.postJson<CaptchaRequest, boolean>('/Api/Order/CancelOrderV2'),
  agreeToCancel: changeOrder.postJson<CaptchaRequest & { MsgId: string }, boolean>(
    '/Api/Order/SellerAgreeToCancel',
  ),

  card: postJson<CardRequest, OrderChatCardInfo | null>('/Api/Order/GetCardMsg'),
  sellerCallsService: changeOrder.postJson<CardRequest>('/Api/Order/SellerApplyCSintervention'),
});

/** The same operation, as the order detail spells it. */
export const detailCancellationApi = service('order', {
  cancel: changeOrder.postJson<{ OrderId: string }>('/Api/order/usercenter/CancelOrderV2'),
});
