import type { PayParameters } from '#/core/api/newpay/payOrder';
import { get, postJson, service } from '#/core/api/service';

/** A user's status as one kind of merchant. Without a status, they can apply. */
export enum MerchantCertStatus {
  Waiting = 0,
  Approved = 1,
  Refused = 2,
  DepositPaid = 3,
  ExitApplied = 5,
  Exited = 6,
  ExitRefused = 7,
  // Only the list of kinds tells these apart; elsewhere they count as `DepositPaid`.
  Open = 8,
  Suspended = 9,
  Resting = 10,
}

/** A kind of merchant, in the list of those applied for or of those open to an application. */
export interface MerchantKindRow {
  /** The code of a kind that is open to an application. */
  Id?: number;
  /** The code of a kind that has been applied for. */
  MerchantType?: number;
  Name?: string;
  Icon?: string;
  /** Missing or blank on open kinds. */
  Status?: MerchantCertStatus | '';
}

/** The merchant kind: a string when read from a payment's return URL. */
export interface OfMerchantType {
  MerchantType: string | number;
}

export interface ApplyState {
  Status?: MerchantCertStatus;
  /** Why an application was refused. */
  StatusRemark?: string;
}

/** What an application costs, and the pages to read before it. */
export interface DepositRecord {
  Deposit?: string | number;
  ProtocolUrl?: string;
  DetailUrl?: string;
}

export enum DepositRefusalCode {
  /** Comes with the reasons, as `ErrCode`. */
  NotEligible = 4005,
}

export enum IneligibleReason {
  LowCredit = 1,
  FewSales = 2,
}

export interface CategoryChoice {
  LastId: string;
  GoodsTypeId: string;
}

/** The spelling of the names is the service's. */
export interface MerchantApplication {
  contacts: string;
  phoneNo: string;
  QQ: string;
  deposit?: string | number;
  merchantType: string | number;
  merchantName: string;
  description: string;
  logoImgUrl: string;
  ranges: CategoryChoice[];
  IsWap: boolean;
  ReturnUrl: string;
}

export enum ApplyRefusalCode {
  /** The user has already applied for this kind. */
  AlreadyApplied = 8111,
}

export enum ExitRefusalCode {
  OpenOrders = 6002,
}

export const certificateApi = service('merchant', {
  applied: get<undefined, MerchantKindRow[]>('/Api/Certificate/UserCenter/ListApplied'),
  open: get<undefined, MerchantKindRow[]>('/Api/Certificate/UserCenter/ListCanApply'),
  deposit: get<OfMerchantType, DepositRecord>('/Api/Certificate/UserCenter/GetDepositForApply'),
  state: get<OfMerchantType, ApplyState>('/Api/Certificate/UserCenter/ApplyMerchantInfo'),

  apply: postJson<MerchantApplication, { PayParaInfo?: PayParameters }>('/Api/Certificate/UserCenter/Apply'),
  cancelApply: get<OfMerchantType>('/Api/Certificate/UserCenter/CancelApply'),

  applyToLeave: postJson<OfMerchantType & { Reason: string; Suggest: string }>(
    '/Api/Certificate/UserCenter/ExitApply',
  ),
  cancelLeaving: get<OfMerchantType>('/Api/Certificate/UserCenter/CancelExitApply'),

  /** Call when the user has seen the result of an application, to join or to leave. */
  acknowledge: get<OfMerchantType>('/Api/Certificate/UserCenter/ApplyFailKnow'),
});
