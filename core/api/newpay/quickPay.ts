import { get, service } from '#/core/api/service';

/** The `CardType` of a debit card. Any other is a credit card. */
export const DEBIT_CARD = 1;

export interface QuickPayCard {
  /** The bind id. */
  Id: string;
  BankName?: string;
  BankLogo?: string;
  CardType?: number;
  /** The masked number. */
  BankCard?: string;
  IsDefault?: boolean;
}

export interface QuickPayAgreement {
  AgreementName: string;
  AgreementUrl: string;
  /** 'JD' is the provider's own agreement, 'D' the one for debit cards and 'C' the one for credit cards. */
  Type: 'JD' | 'D' | 'C';
}

export interface QuickPayBank {
  BankCode: string;
  BankName: string;
  BankLogo?: string;
  DebitStatus?: 'Y' | 'N';
  CreditStatus?: 'Y' | 'N';
  AgreementList?: QuickPayAgreement[];
}

export enum CardKind {
  Debit = 'DE',
  Credit = 'CR',
}

interface BindCardApplication {
  velThirdOrderId: string;
  bankCode: string;
  cardType: CardKind;
  bankName: string;
  bankLogo?: string;
  ClientType: string;
}

/** Any code but the first two is a failure. */
export enum BindStatus {
  InProgress = 1,
  Bound = 4,
  Failed = 2,
}

export enum CardPayStatus {
  Paid = '成功',
  Failed = '失败',
  InProgress = '处理中',
}

export interface CardPaymentState {
  /** A `CardPayStatus`, as a rule. */
  PayStatus?: string;
}

export const quickPayApi = service('newpay', {
  cards: get<undefined, QuickPayCard[]>('/Api/BankInfo/UserCenter/GetUserCardJDPay'),
  setDefault: get<{ bindId: string }>('/Api/BankInfo/UserCenter/SetDefaultCardJD'),
  remove: get<{ bindId: string }>('/Api/BankInfo/UserCenter/DeleteCardJd'),
  banks: get<undefined, { BankList?: QuickPayBank[] }>('/Api/BankInfo/UserCenter/GetJDPayBanks'),
  /** `formData` is the bank's form, as HTML. */
  applyToBind: get<BindCardApplication, { formData: string; requestNo: string }>(
    '/Api/BankInfo/UserCenter/JDBindCardApply',
  ),
  bindResult: get<{ ReqNo: string; VelThirdOrderId: string }, { JDBindCardStatus?: number; BindId?: string }>(
    '/Api/BankInfo/UserCenter/JDBindResult',
  ),
  payResult: get<{ VelThirdOrderId: string }, CardPaymentState>('/Api/BankInfo/UserCenter/JDPayResult'),
});
