import type { FieldType } from '#/core/api/form/codes';
import type { FormValue } from '#/core/api/form/generalForm';
import type { PayParameters } from '#/core/api/newpay/payOrder';
import type { VerifyWay } from '#/core/api/securityverify/configuration';
import { changeOrder, get, service } from '#/core/api/service';

/** The `Purpose` of the verification code that hands out an account. */
export const EXTRACTION_PURPOSE = '订单_交易平台_全部_提取账号';

/** The field whose value is a JSON list of further accounts. */
export const ADDITIONAL_ACCOUNTS = '追加账号';

export interface ExtractedAccountField {
  FldName?: string;
  Value?: string | null;
  FldType?: FieldType;
}

/** The game account that a first charge delivers. */
export interface FirstChargeAccount {
  GameAccount?: string;
  PassWord?: string;
  RoleName?: string;
}

/** One stored value of the seller's account form. */
export interface GoodsFormValue {
  FldId?: string;
  FldName?: string;
  FVValue?: string | null;
}

/** Buyers must prove who they are. Sellers leave code and way empty. */
export interface AccountQuery {
  OrderId: string;
  VerifyCode: string;
  VerifyType: VerifyWay | '';
  Purpose?: string;
}

/** The game account that an order is about. `ObjectId` is the order. */
export const gameAccountApi = service('order', {
  extract: get<AccountQuery, ExtractedAccountField[] | null>('/Api/Order/UserCenter/GetGameAccount'),
  firstCharge: get<AccountQuery, FirstChargeAccount | null>('/Api/Order/UserCenter/GetFirstChargeAccount'),

  storedValues: get<{ OrderId: string }, GoodsFormValue[] | null>('/Api/Order/UserCenter/GetGoodsForms'),
  modify: changeOrder.postJson<{ ObjectId: string; Data: FormValue[] }>(
    '/Api/Order/UserCenter/ModifyGameAccount',
  ),

  transferFee: get<{ OrderId: string }, { Value?: number | string } | null>(
    '/Api/Order/UserCenter/TransferAccountServiceFee',
  ),
  transfer: changeOrder.postJson<
    { ObjectId: string; Data: FormValue[]; IsWap: false; ReturnUrl: string },
    { KeyValues?: PayParameters } | null
  >('/Api/Order/UserCenter/TransferAccount'),
});
