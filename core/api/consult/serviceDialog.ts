import { get, postJson, service } from '#/core/api/service';

/** A problem type, for which customer service has people of its own. */
export interface BusinessTypeOption {
  Id: string | number;
  BusinessName: string;
}

export enum Grade {
  Good = 1,
  Fair = 2,
  Poor = 3,
}

interface Transfer {
  userId?: string;
  dialogId?: string;
  /** The `Id` of the chosen problem type. */
  business?: BusinessTypeOption['Id'];
}

interface Appraisal {
  UserId?: string;
  DialogId?: string;
  Type: Grade;
  Memo: string;
  /** Customer service asked for the rating, and closes the dialog with it. */
  CloseDialog: boolean;
}

export const serviceDialogApi = service('consult', {
  businessTypes: get<{ appid: string }, BusinessTypeOption[] | null>(
    '/Api/CustomerBusinessTypeConfig/GetBusinessTypeConfigList',
  ),
  /** Asks for a person. The hub tells of the queue and of whoever takes over. */
  transfer: get<Transfer>('/Api/TransferCustomerService/TransferPeople'),
  endByUser: get<{ userId?: string; dialogId?: string }>('/Api/Appraise/DialogEndByUser'),
  appraise: get<Appraisal>('/Api/Appraise/AppraiseResult'),
  /** Files a dialog under the goods that it is about. */
  relateGoods: postJson<{ DialogId?: string; GoodsNum: string; AppId: string }>(
    '/Api/DialogRelateGoodsNum/Insert',
  ),
});
