import type { FormValue } from '#/core/api/form/generalForm';
import { get, postJson, service } from '#/core/api/service';

/** What a merchant has filled in for an offer. */
export interface TrusteeshipInfo {
  /** Like `FormValue`, except that the value is called `Value`. */
  FormData?: { FldId?: string; Value?: string }[];
}

/** Lets customer service deliver a merchant's hot-sale mall offers. */
export const trusteeshipApi = service('goods', {
  /** Switches to the other state, on or off: the request cannot name one. */
  toggle: postJson<{ shopNumber: string }>('/Api/MallGoods/UserCenter/UpdateTrusteeshipState'),
  info: get<{ ShopNumber: string }, TrusteeshipInfo | null>('/Api/MallGoods/UserCenter/GetTrusteeshipInfo'),
  save: postJson<{ ShopNumber: string; Data: FormValue[] }>('/Api/MallGoods/UserCenter/EditTrusteeshipInfo'),
});
