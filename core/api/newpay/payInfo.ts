/*
 * Tells whether a pay password is set; the answer can be null.
 */
import { get, service } from '#/core/api/service';

export const payInfoApi = service('newpay', {
  hasPayPassword: get<undefined, { IsSet?: boolean } | null>('/Api/PayInfo/UserCenter/IsSetPayPassword'),
});
