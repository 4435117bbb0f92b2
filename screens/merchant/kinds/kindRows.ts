import {
  IneligibleReason,
  type MerchantKindRow,
  MerchantCertStatus as Status,
} from '#/core/api/merchant/certificate';
import { CommonUtils } from '#/core/validation/emptiness';

const WORDS: Partial<Record<Status, string>> = {
  [Status.Waiting]: '等待审核',
  [Status.Approved]: '审核成功',
  [Status.Refused]: '审核失败',
  [Status.DepositPaid]: '已付押金',
  [Status.ExitApplied]: '申请撤销',
  [Status.Exited]: '撤销成功',
  [Status.ExitRefused]: '撤销失败',
  [Status.Open]: '正在营业',
  [Status.Suspended]: '暂停营业',
  [Status.Resting]: '商家休息',
};

/** The screen that opens when the user presses a kind of merchant. */
export enum Destination {
  Application,
  Exit,
  Centre,
}

const DESTINATIONS: Partial<Record<Status, Destination>> = {
  [Status.Waiting]: Destination.Application,
  [Status.Approved]: Destination.Application,
  [Status.Refused]: Destination.Application,
  [Status.Exited]: Destination.Exit,
};

/** What a row tells, and where it leads. Only a kind that has been applied for has a status. */
export function readKind({ Id, MerchantType, Status: status }: MerchantKindRow) {
  if (status === undefined || status === '' || CommonUtils.isEmpty(status)) {
    return { kind: Id, word: '立即申请', isOpen: true, leadsTo: Destination.Application };
  }
  return {
    kind: MerchantType,
    word: WORDS[status] ?? '',
    isOpen: false,
    leadsTo: DESTINATIONS[status] ?? Destination.Centre,
  };
}

const REASONS: [IneligibleReason, string][] = [
  [IneligibleReason.LowCredit, '您的卖家信用暂不符合入驻条件'],
  [IneligibleReason.FewSales, '您的卖家成交率过低'],
];

/** Why a user may not apply. Several reasons are numbered. */
export function refusalReason(codes: unknown) {
  const given = Array.isArray(codes) ? codes.map(Number) : [];
  const reasons = REASONS.filter(([code]) => given.includes(code));
  const numbered = reasons.length > 1;
  return reasons.map(([, text], index) => (numbered ? `${index + 1}. ${text}` : text)).join('\n');
}
