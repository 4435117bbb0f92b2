/** Every page of the payment road hands these on unchanged. */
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
  CashWithdrawalResult: undefined;
  MyRedeemedGiftsDetail: { ID: string };
  BankCardManage: undefined;
  BindCardChooseWay: undefined;
  BindCardIdentityVerify: undefined;
  AddBankCard: undefined;
  ViewReceipts: { drawId: string };
  AddReceipts: {
    drawId: string;
    /** The tab of the prize records to return to. */
    positon: number;
  };
  WinningDetail: { drawId: string };
  GrowthRecord: undefined;
  CashDesk: CashDeskParams;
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
