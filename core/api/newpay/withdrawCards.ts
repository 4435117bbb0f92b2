import type { VerifyWay } from '#/core/api/securityverify/configuration';
import { get, service } from '#/core/api/service';

export const ALIPAY_CARD_TYPE = 2;
export const USABLE_CARD_STATE = 101;

/** The `Purpose` of the code that lets a card be added. */
export const ADD_CARD_PURPOSE = '支付_交易平台_全部_银行卡管理';
/** The result code for an add-card token that is no longer valid. */
export const ADD_CARD_TOKEN_EXPIRED = 6005;

/** A bank card or an Alipay account that money can be withdrawn to. */
export interface WithdrawCard {
  Id: string;
  /** `ALIPAY_CARD_TYPE`, or any other value for a bank card. */
  Type: number;
  /** 1 or true for the one default card. */
  IsDefault: number | boolean;
  Img?: string;
  BankName: string;
  /** Masked by the service. */
  CardNumber: string;
  CardState: number;
  /** In minutes. */
  ArriveMinTime?: number;
  ArriveMaxTime?: number;
  Remark?: string;
  /** The fee is the amount times this factor, kept between `MinMoney` and `MaxMoney`. */
  WithdrawRate: number;
  MinMoney: number;
  MaxMoney: number;
}

/** A bank at which a card can be added. Alipay is listed as one. */
export interface WithdrawBankOption {
  Id: string;
  Name?: string;
  /** In minutes. */
  ArriveMinTime?: number;
  ArriveMaxTime?: number;
}

interface NewCard {
  /** From `authenticate`. */
  token: string;
  bankId: string;
  account: string;
}

export const withdrawCardsApi = service('newpay', {
  list: get<undefined, WithdrawCard[]>('/Api/BankInfo/UserCenter/UserCardList'),
  setDefault: get<{ id: string }>('/Api/BankInfo/UserCenter/SetDefault'),
  remove: get<{ id: string }>('/Api/BankInfo/UserCenter/Delete'),
  /** `VerifyCode` is a code or the pay password. A wrong one is no refusal: `VerifyResult` is false. */
  authenticate: get<
    { VerifyCode: string; VerifyWay: VerifyWay },
    { VerifyResult?: boolean; Token?: string } | null
  >('/Api/BankInfo/UserCenter/AddBankCardAuthentication'),
  banks: get<undefined, WithdrawBankOption[] | null>('/Api/BankInfo/UserCenter/BankList'),
  addBank: get<NewCard & { bankPhone: string }>('/Api/BankInfo/UserCenter/AddBank'),
  addAlipay: get<NewCard>('/Api/BankInfo/UserCenter/AddAlipay'),
});
