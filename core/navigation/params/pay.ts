/** Every page of the payment flow passes these on unchanged. */
export interface CashDeskParams {
  /** The id of the pay order, not of the goods order. */
  orderId: string;
  /** The header title of the page that follows the payment. */
  title?: string;
  isFinish?: boolean;
  isDismiss?: boolean;
}

/** A quick-pay card being bound in the middle of a payment. */
export interface CardBinding extends CashDeskParams {
  velThirdOrderId: string;
  requestNo: string;
}

/** How users prove who they are before they add a withdrawal card. */
export type CardVerifyWay = 'ByPayPwd' | 'ByPhone' | 'ByEmail';

export interface PayParams {
  MyWallet: undefined;
  MyRedPacket: undefined;
  DiamondExchange: undefined;
  DiamondRecord: undefined;
  BalanceRecord: undefined;
  FreezeMoneyList: undefined;
  WinningRecords: undefined;
  IntegralRecord: undefined;
  MyRedeemedGiftsContainer: undefined;
  CashWithdrawal: undefined;
  CashWithdrawalResult: { datas: { name: string; value: string }[] };
  MyRedeemedGiftsDetail: { ID: string };
  BankCardManage: undefined;
  BindCardChooseWay: undefined;
  BindCardIdentityVerify: {
    verifyWay: CardVerifyWay;
    /** Where the code goes, masked; empty for the pay password. */
    content: string;
  };
  AddBankCard: {
    /** Proves that the identity check was passed. */
    token: string;
  };
  ViewReceipts: { drawId: string };
  AddReceipts: {
    drawId: string;
    /** The tab of the prize records to return to. */
    positon: number;
  };
  WinningDetail: { drawId: string };
  GrowthRecord: undefined;
  CashDesk: CashDeskParams & {
    /** A quick-pay card that has just been bound for this payment, and is now the one chosen. */
    newCardId?: string;
  };
  PayResult: CashDeskParams;
  QueryBindBanKResult: CardBinding;
  ShowBindBanKResult: undefined;
  SpeedBindCard: CashDeskParams & {
    velThirdOrderId: string;
    /** Why the payment with the new card failed. */
    msg?: string;
  };
  CdkExchange: undefined;
  CdkExchangeList: undefined;
}
