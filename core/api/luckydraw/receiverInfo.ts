import type { FieldType } from '#/core/api/form/codes';
import type { FormValue } from '#/core/api/form/generalForm';
import { get, postJson, service } from '#/core/api/service';

export interface LuckyDrawInfo {
  DrawName?: string;
  /** The object id of the prize's receiving form. */
  FormId?: string;
}

export interface ReceiverInfoItem {
  FldType?: FieldType;
  FldName?: string;
  /** A text, or a picture's address. */
  Value?: string | null;
}

export interface ReceiverInfoRequest {
  Receiving: FormValue[];
  Contact: FormValue[];
  /** The draw record. */
  Id: string;
}

export const receiverInfoApi = service('luckydraw', {
  draw: get<{ id: string }, LuckyDrawInfo | null>('/Api/ReceiverInfo/UserCenter/GetLuckyDrawInfo'),
  given: get<{ id: string }, ReceiverInfoItem[] | null>('/Api/ReceiverInfo/UserCenter/GetDetail'),
  add: postJson<ReceiverInfoRequest>('/Api/ReceiverInfo/UserCenter/Add'),
});
