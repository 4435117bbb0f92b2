import { get, service } from '#/core/api/service';

/** A first-charge goods item that delivered an account with the name asked about. */
export interface FirstChargeMatch {
  /** The goods number. */
  Id: string;
  LastId: string;
  GoodsTypeId: string;
}

export const firstChargeApi = service('order', {
  check: get<{ account: string }, { Success?: boolean; Data?: FirstChargeMatch[] }>(
    '/Api/CreateOrder/CheckedFirstCharge',
  ),
});
