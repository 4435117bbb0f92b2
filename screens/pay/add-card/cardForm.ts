import type { WithdrawBankOption } from '#/core/api/newpay/withdrawCards';
import { isBankCardNumber, isRightPhone } from '#/core/validation/contact';
import { isFilled } from '#/core/validation/emptiness';
import { hasLength } from '#/core/validation/texts';

export type CardKind = '银行卡' | '支付宝';

export interface CardForm {
  kind: CardKind;
  account: string;
  /** Alipay only: the account, typed once more. */
  confirmation: string;
  /** Bank card only: the phone number that the bank has on record. */
  phone: string;
  agreed: boolean;
}

export const blankForm = (kind: CardKind): CardForm => ({
  kind,
  account: '',
  confirmation: '',
  phone: '',
  agreed: false,
});

const spanText = (minutes: number) => (minutes < 60 ? `${minutes}分钟` : `${Math.ceil(minutes / 60)}小时`);

const toBank = ({ Id, Name, ArriveMinTime, ArriveMaxTime }: WithdrawBankOption) => ({
  Id,
  BankName: Name ?? '',
  minTime: spanText(ArriveMinTime ?? 0),
  maxTime: spanText(ArriveMaxTime ?? 0),
});

export type Bank = ReturnType<typeof toBank>;

export const arrivalText = (bank: Bank | undefined) => (bank ? `${bank.minTime}-${bank.maxTime}到账` : '');

/** The service lists Alipay among the banks. */
export function splitChannels(options: readonly WithdrawBankOption[]) {
  const channels = options.map(toBank);
  const isAlipay = ({ BankName }: Bank) => BankName.includes('支付宝');
  return { alipay: channels.findLast(isAlipay), banks: channels.filter((channel) => !isAlipay(channel)) };
}

export function checkNextBtnEnable({ kind, account, confirmation, phone }: CardForm, bank: Bank | undefined) {
  const needed = kind === '支付宝' ? [account, confirmation] : [bank?.Id, account, phone];
  return needed.every(isFilled);
}

/** The first thing that is wrong with a filled form. */
export function formComplaint({ kind, account, confirmation, phone, agreed }: CardForm) {
  if (kind === '支付宝') {
    if (!hasLength(account, 3, 50)) return '支付宝账号不正确';
    return account === confirmation ? undefined : '两次支付宝账号不一致';
  }
  if (!agreed) return '请阅读并同意用户授权协议';
  if (!isBankCardNumber(account)) return '开户账号格式不正确';
  return isRightPhone(phone) ? undefined : '手机号码格式错误';
}
