import { type MerchantCertStatus, MerchantCertStatus as Status } from '#/core/api/merchant/certificate';
import { OpenStatus } from '#/core/api/merchant/merchantInfo';
import { RangeStatus } from '#/core/api/merchant/ranges';
import type { MerchantKind } from '#/sandbox/world/merchants/kinds';

/** A business category that a mall merchant may sell in. */
export interface MerchantCategory {
  id: string;
  lastId: string;
  goodsTypeId: string;
  /** In yuan. Paid back only if the application is refused or withdrawn. */
  serviceFee: number;
}

/** A category that has been applied for, until the merchant has seen how that ended. */
export interface RequestedCategory extends MerchantCategory {
  status: RangeStatus;
}

/** One user as one kind of merchant, from the application on. */
export interface Merchant {
  userId: string;
  kind: MerchantKind;
  /** Never `Open`, `Resting` or `Suspended`, which only the list of kinds shows. */
  status: MerchantCertStatus;
  /** Why the last application, to join or to leave, was refused. */
  remark: string;
  openStatus: OpenStatus;
  /** Why the platform has suspended the merchant. */
  suspension: string;
  shopName: string;
  logo: string;
  deposit: number;
  greeting: string;
  warnings: number;
  expiresOn: string;
  categories: MerchantCategory[];
  requested: RequestedCategory[];
  /** Which decisions the merchant has not seen yet. */
  news: { leaving: boolean; categories: boolean };
}

/** Whether the user may act as this merchant, also while they are about to leave. */
export const isHeld = ({ status }: Merchant) =>
  [Status.DepositPaid, Status.ExitApplied, Status.ExitRefused].includes(status);

export const awaitsCategories = ({ requested }: Merchant) =>
  requested.some(({ status }) => status === RangeStatus.Waiting);

const SHOWN = {
  [OpenStatus.Open]: Status.Open,
  [OpenStatus.Resting]: Status.Resting,
  [OpenStatus.Suspended]: Status.Suspended,
};

/** The status in the list of kinds, which also tells whether an active merchant is open. */
export const listedStatus = ({ status, openStatus }: Merchant) =>
  status === Status.DepositPaid ? SHOWN[openStatus] : status;
