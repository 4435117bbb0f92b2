import type { FormValue } from '#/core/api/form/generalForm';
import { get, postJson, service } from '#/core/api/service';

/** What a merchant has filled in for an offer. */
export interface TrusteeshipInfo {
  /** Like `FormValue`, but for the name of the value. */
  FormData?: { FldId?: string; Value?: string }[];
}

/** Lets customer service deliver a merchant's hot-sale mall offers. */
export const trusteeshipApi = service('goods', {
  /** Turns it on or off, whichever it is not: the request cannot say which. */
  toggle: postJson<{ shopNumber: string }>('/Api/MallGoods/UserCenter/UpdateTrusteeshipState'),
  info: get<{ ShopNumber: string }, TrusteeshipInfo | null>('/Api/MallGoods/UserCenter/GetTrusteeshipInfo'),
  save: postJson<{ ShopNumber: string; Data: FormValue[] }>('/Api/MallGoods/UserCenter/EditTrusteeshipInfo'),
});
