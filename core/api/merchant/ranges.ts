import type { CategoryChoice, OfMerchantType } from '#/core/api/merchant/certificate';
import type { PayParameters } from '#/core/api/newpay/payOrder';
import type { Page, PageQuery } from '#/core/api/paging';
import { get, postJson, service } from '#/core/api/service';

export enum RangeStatus {
  Waiting = 1,
  Approved = 2,
  Refused = 3,
  Unpaid = 4,
}

/** A business category: a game's deepest server node and a goods type. */
export interface MerchantRange {
  Id: string;
  LastId: string;
  GoodsType?: string;
  /** In yuan. Empty or 0 when none was taken. */
  ServiceCharge?: number;
  /** Only set for a category that has been applied for. */
  Status?: RangeStatus;
}

interface RangesApplication extends OfMerchantType {
  IsWap: false;
  Ranges: CategoryChoice[];
  ReturnUrl: string;
}

/** The business categories in which a mall merchant may sell. */
export const merchantRangesApi = service('merchant', {
  count: get<undefined, { Count?: number } | null>('/Api/MerchantRange/UserCenter/GetMerchantRangeCount'),
  list: get<PageQuery & OfMerchantType, Page<MerchantRange> | null>('/Api/MerchantRange/UserCenter/List'),
  remove: get<{ ListId: string } & OfMerchantType>('/Api/MerchantRange/UserCenter/Delete'),

  /** The categories of the last application, until its result has been acknowledged. */
  audit: get<OfMerchantType, MerchantRange[] | null>('/Api/MerchantRange/UserCenter/AuditInfo'),
  apply: postJson<RangesApplication, { PayParaInfo?: PayParameters } | null>(
    '/Api/MerchantRange/UserCenter/AddApply',
  ),
  cancelApply: get<{ merchantType: string | number }>('/Api/MerchantRange/UserCenter/CancelApply'),
  acknowledge: get<OfMerchantType>('/Api/Certificate/UserCenter/AddRangeFailKnow'),
});
