interface CashierParams {
  /** The id of the pay order, not of the goods order. */
  orderId: string;
  isFinish?: boolean;
  isDismiss?: boolean;
}

/** A quick-pay card being bound in the middle of a payment. */
export interface CardBinding extends CashierParams {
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
  MyRedeemedGiftsDetail: undefined;
  BankCardManage: undefined;
  BindCardChooseWay: undefined;
  BindCardIdentityVerify: undefined;
  AddBankCard: undefined;
  ViewReceipts: undefined;
  AddReceipts: undefined;
  WinningDetail: undefined;
  GrowthRecord: undefined;
  CashDesk: CashierParams;
  PayResult: undefined;
  QueryBindBanKResult: CardBinding;
  ShowBindBanKResult: undefined;
  SpeedBindCard: CashierParams;
  CdkExchange: undefined;
  CdkExchangeList: undefined;
}
