import { get, service } from '#/core/api/service';

/** Merchant kinds with offers of their own. Others exist, but only as numbers. */
export enum MerchantType {
  Mall = 6,
  Receiving = 8,
  CouponMall = 11,
}

export enum OpenStatus {
  /** The platform has suspended the merchant. Also returned for a kind that the user does not hold. */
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
  /** The application to leave has a result that the user has not seen. */
  IsNewExitStatus?: boolean;
  /** The application for further categories has a result that the user has not seen. */
  IsNewAppendBusinessCategoryStatus?: boolean;
}

export const merchantInfoApi = service('merchant', {
  get: get<{ MerchantType: MerchantType }, MerchantInfo | null>('/Api/Certificate/UserCenter/MerchantInfo'),
});
