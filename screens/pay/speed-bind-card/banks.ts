import { CardKind, type QuickPayBank } from '#/core/api/newpay/quickPay';

export const statusOf = (bank: QuickPayBank, kind: CardKind) =>
  kind === CardKind.Debit ? bank.DebitStatus : bank.CreditStatus;

export const binds = (bank: QuickPayBank, kind: CardKind) => statusOf(bank, kind) === 'Y';

export const firstKindOf = (bank: QuickPayBank) =>
  binds(bank, CardKind.Debit) ? CardKind.Debit : CardKind.Credit;

/** The hint beside a bank that binds only debit cards or only credit cards. */
export function getItemBankCardType(bank: QuickPayBank) {
  if (binds(bank, CardKind.Debit) === binds(bank, CardKind.Credit)) return '';
  return binds(bank, CardKind.Debit) ? '（仅支持储蓄卡）' : '（仅支持信用卡）';
}

/** A bank's agreements, without those for the other card type. */
export function getDataSource({ AgreementList }: QuickPayBank, kind: CardKind) {
  const selectBankType = kind === CardKind.Debit ? 'C' : 'D';
  return (AgreementList ?? []).filter(({ Type }) => Type !== selectBankType);
}
