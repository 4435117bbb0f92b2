import type { AreaScreens } from '#/core/navigation/routes';
import { QueryBindBanKResult } from './bind-result/QueryBindBanKResult';
import { ShowBindBanKResult } from './bind-result/ShowBindBanKResult';
import { CashDesk } from './cash-desk/CashDesk';
import { PayResult } from './pay-result/PayResult';
import { SpeedBindCard } from './speed-bind-card/SpeedBindCard';

export const screens: AreaScreens<'pay'> = {
  CashDesk,
  PayResult,
  QueryBindBanKResult,
  ShowBindBanKResult,
  SpeedBindCard,
};
