import type { FieldType } from '#/core/api/form/codes';
import type { FormValue } from '#/core/api/form/generalForm';
import { changeOrder, get, service } from '#/core/api/service';

/** What was filled into one field of an order's form. */
export interface OrderFormValue {
  FldId?: string;
  FldName?: string;
  /** A text, an option's text or a picture's address. */
  Value?: string | null;
  FldType?: FieldType;
}

/** A filled form that is sent to the order service. */
interface OrderFormSubmission {
  /** The order. */
  ObjectId: string;
  Data: FormValue[];
  IsWap: false;
  ClientType: string;
  ReturnUrl: string;
}

type Values = OrderFormValue[] | null;

export const orderFormsApi = service('order', {
  /** The buyer's form; in a receiving trade, the merchant's receipt form. */
  values: get<{ OrderId: string }, Values>('/Api/Order/UserCenter/GetFormValues'),
  shipperValues: get<{ OrderId: string }, Values>('/Api/Order/UserCenter/GetCollectTradeSellerFormValues'),
  transferValues: get<{ OrderId: string }, Values>('/Api/order/usercenter/GetTransferAccountFormValues'),
  submitReceipt: changeOrder.postJson<OrderFormSubmission>('/Api/Order/UserCenter/SubmitReceiptAccount'),
});
