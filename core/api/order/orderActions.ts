import type { PayParameters } from '#/core/api/newpay/payOrder';
import { changeOrder, get, service } from '#/core/api/service';

/** The refusal of a second reminder within five minutes. */
export const REMINDED_TOO_SOON = 6001;

/** The refusal to pay an order that the service has cancelled as irregular. */
export const IRREGULAR_ORDER = 10020;

/** The `Purpose` of the verification code that confirms a receipt. */
export const RECEIPT_PURPOSE = '订单_交易平台_全部_确认收货';

export interface ScreenshotGroup {
  GroupName?: string;
  Items?: { ItemValue?: string }[];
}

export const orderActionsApi = service('order', {
  /** The pay service fills in the `{OrderId}` of the return address. */
  pay: get<
    { OrderIds: string; isWap?: boolean } & ({ returnUrl: string } | { ReturnUrl: string }),
    { KeyValues?: PayParameters } | null
  >('/Api/Order/UserCenter/PayOrders'),
  remind: get<{ OrderId: string }>('/Api/Order/UserCenter/RemindDeliverGoods'),
  /** Customer service's screenshots of an account. */
  screenshots: get<{ OrderId: string }, ScreenshotGroup[] | null>('/Api/Order/UserCenter/GetScreenImgs'),
  sellerScreenshots: get<{ orderId: string }, ScreenshotGroup[] | null>(
    '/Api/Order/UserCenter/GetSellerScreenImgs',
  ),
  /** The buyer has seen the account's screenshots, and buys it. */
  confirmBuy: changeOrder.get<{ OrderId: string }>('/Api/Order/UserCenter/ConfirmBuy'),
  /** Tells an account order that the seller's screenshots have been added to its goods. */
  markScreenshotsUploaded: changeOrder.get<{ OrderId: string }>(
    '/Api/Order/UserCenter/UpdateShoppingAttribute',
  ),
  /** Pays the seller. `VerifyCode` is a code or the pay password, by `VerifyType`. */
  confirmReceipt: changeOrder.postJson<{ OrderIds: string[]; VerifyCode: string; VerifyType: number }>(
    '/Api/Order/UserCenter/BuyerConfirmReceived',
  ),
});
