/*
 * Lists the banks whose cards can be bound for quick pay, each with its logo, the card kinds it
 * takes and its agreements, whose pages are addressed on `BANK_HOST`.
 */
import type { QuickPayAgreement, QuickPayBank } from '#/core/api/newpay/quickPay';
import { addressOf } from '#/sandbox/addresses';
import { pictures } from '#/sandbox/art/pictures';

export const BANK_HOST = 'bank';

/**
 * The name becomes a path segment, so its Chinese characters must be encoded.
 */
const agreement = (Type: QuickPayAgreement['Type'], AgreementName: string): QuickPayAgreement => ({
  Type,
  AgreementName,
  AgreementUrl: addressOf(BANK_HOST, `/agreement/${encodeURIComponent(AgreementName)}`),
});

/**
 * `only` names the single card kind that the bank takes: 'debit' sets `CreditStatus` to 'N'.
 * Without it both are 'Y'. The agreements for both kinds are listed either way.
 */
const bank = (BankCode: string, BankName: string, only?: 'debit' | 'credit'): QuickPayBank => ({
  BankCode,
  BankName,
  BankLogo: pictures.bankLogo(BankName),
  DebitStatus: only === 'credit' ? 'N' : 'Y',
  CreditStatus: only === 'debit' ? 'N' : 'Y',
  AgreementList: [
    agreement('JD', '快捷支付服务协议'),
    agreement('D', `${BankName}储蓄卡快捷支付协议`),
    agreement('C', `${BankName}信用卡快捷支付协议`),
  ],
});

export const QUICK_PAY_BANKS = [
  bank('ICBC', '工商银行'),
  bank('CCB', '建设银行'),
  bank('ABC', '农业银行', 'debit'),
  bank('CMB', '招商银行'),
  bank('BCM', '交通银行'),
  bank('PSBC', '邮储银行', 'debit'),
  bank('GDB', '广发银行', 'credit'),
  bank('SPDB', '浦发银行'),
  bank('PAB', '平安银行'),
  bank('CMBC', '民生银行'),
  bank('CEB', '光大银行'),
  bank('CIB', '兴业银行', 'credit'),
];
