import { get, service } from '#/core/api/service';

/** The business categories in which a mall merchant may sell. */
export const merchantRangesApi = service('merchant', {
  count: get<undefined, { Count?: number } | null>('/Api/MerchantRange/UserCenter/GetMerchantRangeCount'),
});
