import { get, service } from '#/core/api/service';

/** The kinds of merchant that have offers of their own. The service knows more, by their numbers alone. */
export enum MerchantType {
  Mall = 6,
  Receiving = 8,
  CouponMall = 11,
}

export enum OpenStatus {
  /** By the platform. It is also the answer about a kind that the user does not hold. */
  Suspended = 0,
  Open = 1,
  Resting = 2,
}

/** One kind of merchant, as the user who holds it sees it. */
export interface MerchantInfo {
  Name?: string;
  /** An address that may lack its scheme. */
  Logo?: string;
  /** The kind in words. */
  MerchantType?: string;
  OpenStatus?: OpenStatus;
  /** In yuan. */
  Deposit?: number;
  WarnCount?: number;
  ExpireDate?: string;
  /** What the merchant's chats begin with. */
  Greetings?: string;
  /** Why the platform has suspended the merchant. */
  AuditInfo?: string;
  IsRecycleMerchant?: boolean;
  /** There is news of the application to leave. */
  IsNewExitStatus?: boolean;
  /** There is news of the application for further categories. */
  IsNewAppendBusinessCategoryStatus?: boolean;
}

export const merchantInfoApi = service('merchant', {
  get: get<{ MerchantType: MerchantType }, MerchantInfo | null>('/Api/Certificate/UserCenter/MerchantInfo'),
});
