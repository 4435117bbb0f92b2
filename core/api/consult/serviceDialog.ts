import { get, postJson, service } from '#/core/api/service';

/** A problem type, for which customer service has its own agents. */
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
  /** Customer service has asked for the rating. Sending it closes the dialog. */
  CloseDialog: boolean;
}

export const serviceDialogApi = service('consult', {
  businessTypes: get<{ appid: string }, BusinessTypeOption[] | null>(
    '/Api/CustomerBusinessTypeConfig/GetBusinessTypeConfigList',
  ),
  /** Asks for an agent. The hub then reports the queue, and the agent who takes over. */
  transfer: get<Transfer>('/Api/TransferCustomerService/TransferPeople'),
  endByUser: get<{ userId?: string; dialogId?: string }>('/Api/Appraise/DialogEndByUser'),
  appraise: get<Appraisal>('/Api/Appraise/AppraiseResult'),
  /** Files a dialog under the goods that it is about. */
  relateGoods: postJson<{ DialogId?: string; GoodsNum: string; AppId: string }>(
    '/Api/DialogRelateGoodsNum/Insert',
  ),
});
