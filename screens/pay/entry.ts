import type { AreaScreens } from '#/core/navigation/routes';
import { AddBankCard } from './add-card/AddBankCard';
import { QueryBindBanKResult } from './bind-result/QueryBindBanKResult';
import { ShowBindBanKResult } from './bind-result/ShowBindBanKResult';
import { CashDesk } from './cash-desk/CashDesk';
import { DiamondExchange } from './diamond-exchange/DiamondExchange';
import { CdkExchange } from './gift-codes/CdkExchange';
import { CdkExchangeList } from './gift-codes/CdkExchangeList';
import { BindCardChooseWay } from './identity-check/BindCardChooseWay';
import { BindCardIdentityVerify } from './identity-check/BindCardIdentityVerify';
import { BalanceRecord } from './ledger/BalanceRecord';
import { DiamondRecord } from './ledger/DiamondRecord';
import { FreezeMoneyList } from './ledger/FreezeMoneyList';
import { GrowthRecord } from './ledger/GrowthRecord';
import { IntegralRecord } from './ledger/IntegralRecord';
import { PayResult } from './pay-result/PayResult';
import { AddReceipts } from './prize-receiver/AddReceipts';
import { ViewReceipts } from './prize-receiver/ViewReceipts';
import { WinningDetail } from './prizes/WinningDetail';
import { WinningRecords } from './prizes/WinningRecords';
import { MyRedPacket } from './red-packets/MyRedPacket';
import { MyRedeemedGiftsContainer } from './redeemed-gifts/MyRedeemedGiftsContainer';
import { MyRedeemedGiftsDetail } from './redeemed-gifts/MyRedeemedGiftsDetail';
import { SpeedBindCard } from './speed-bind-card/SpeedBindCard';
import { MyWallet } from './wallet/MyWallet';
import { BankCardManage } from './withdraw-cards/BankCardManage';
import { CashWithdrawal } from './withdrawal/CashWithdrawal';
import { CashWithdrawalResult } from './withdrawal/CashWithdrawalResult';

export const screens: AreaScreens<'pay'> = {
  CashDesk,
  PayResult,
  QueryBindBanKResult,
  ShowBindBanKResult,
  SpeedBindCard,
  DiamondExchange,
  MyRedPacket,
  CdkExchange,
  CdkExchangeList,
  WinningRecords,
  WinningDetail,
  AddReceipts,
  ViewReceipts,
  MyRedeemedGiftsContainer,
  MyRedeemedGiftsDetail,
  BankCardManage,
  BindCardChooseWay,
  BindCardIdentityVerify,
  AddBankCard,
  MyWallet,
  CashWithdrawal,
  CashWithdrawalResult,
  BalanceRecord,
  DiamondRecord,
  FreezeMoneyList,
  IntegralRecord,
  GrowthRecord,
};
