import { get, service } from '#/core/api/service';

export const ALIPAY_CARD_TYPE = 2;
export const USABLE_CARD_STATE = 101;

/** A bank card or an Alipay account that money can be withdrawn to. */
export interface WithdrawCard {
  Id: string;
  /** `ALIPAY_CARD_TYPE`, or any other value for a bank card. */
  Type: number;
  /** 1 for the one default card. */
  IsDefault: number;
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

export const withdrawCardsApi = service('newpay', {
  list: get<undefined, WithdrawCard[]>('/Api/BankInfo/UserCenter/UserCardList'),
});
