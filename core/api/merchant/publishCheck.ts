import { get, service } from '#/core/api/service';

/** Why goods of a type may not be published. */
export enum PublishRefusalCode {
  NotCertified = 6001,
  DepositTooLow = 6002,
}

/** The kind of merchant that may publish them: its name and its code. */
export interface RequiredMerchant {
  MerchantType?: string;
  MerchantTypeVal?: number;
}

export const publishCheckApi = service('merchant', {
  /** A refusal carries a `RequiredMerchant`. */
  mayPublish: get<{ GoodsType: string }>('/Api/Certificate/UserCenter/CheckPublishGoodsMerchant'),
});
