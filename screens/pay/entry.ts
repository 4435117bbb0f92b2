import type { AreaScreens } from '#/core/navigation/routes';
import { QueryBindBanKResult } from './bind-result/QueryBindBanKResult';
import { ShowBindBanKResult } from './bind-result/ShowBindBanKResult';
import { CashDesk } from './cash-desk/CashDesk';
import { DiamondExchange } from './diamond-exchange/DiamondExchange';
import { CdkExchange } from './gift-codes/CdkExchange';
import { CdkExchangeList } from './gift-codes/CdkExchangeList';
import { PayResult } from './pay-result/PayResult';
import { AddReceipts } from './prize-receiver/AddReceipts';
import { ViewReceipts } from './prize-receiver/ViewReceipts';
import { WinningDetail } from './prizes/WinningDetail';
import { WinningRecords } from './prizes/WinningRecords';
import { MyRedPacket } from './red-packets/MyRedPacket';
import { MyRedeemedGiftsContainer } from './redeemed-gifts/MyRedeemedGiftsContainer';
import { MyRedeemedGiftsDetail } from './redeemed-gifts/MyRedeemedGiftsDetail';
import { SpeedBindCard } from './speed-bind-card/SpeedBindCard';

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
};
