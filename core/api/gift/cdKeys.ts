import type { Page, PageQuery } from '#/core/api/paging';
import { get, service } from '#/core/api/service';

export interface RedeemedCdkRow {
  CDKeyName?: string;
  CDKeyCode?: string;
  GetDate?: string;
}

interface RedeemedQuery extends PageQuery {
  State: number;
  StartDate: string;
  EndDate: string;
  Keyword: string;
}

export const cdKeysApi = service('gift', {
  /** Returns true when the code has been redeemed. */
  redeem: get<{ cdkey: string }, boolean | null>('/Api/CDKeyReceiverInfo/UserCenter/ExchangeCDKey'),
  redeemed: get<RedeemedQuery, Page<RedeemedCdkRow> | null>('/Api/CDKeyReceiverInfo/UserCenter/List'),
});
