import { goToLogin } from '#/core/navigation/loginEntry';
import { pushScreen } from '#/core/navigation/navigate';
import type { RootStackParams, ScreenName } from '#/core/navigation/routes';

type Shortcut = {
  [Route in ScreenName]: {
    gate: 'none' | 'login';
    route: Route;
    title?: string;
    params?: RootStackParams[Route];
  };
}[ScreenName];

const SHORTCUTS = {
  profile: { gate: 'login', route: 'UserInfoSetting' },
  level: { gate: 'none', route: 'GrowthRecord', title: '成长值记录' },
  settings: { gate: 'none', route: 'UserBaseInfo' },

  diamonds: { gate: 'login', route: 'DiamondRecord' },
  balance: { gate: 'login', route: 'BalanceRecord' },
  frozenMoney: { gate: 'login', route: 'FreezeMoneyList' },
  points: { gate: 'login', route: 'IntegralRecord' },
  exchange: { gate: 'login', route: 'DiamondExchange' },
  withdraw: { gate: 'login', route: 'CashWithdrawal' },
  wallet: { gate: 'login', route: 'MyWallet' },

  boughtUnpaid: { gate: 'login', route: 'GoodsBuyListController', params: { initialIndex: 1 } },
  boughtPaid: { gate: 'login', route: 'GoodsBuyListController', params: { initialIndex: 2 } },
  boughtShipped: { gate: 'login', route: 'GoodsBuyListController', params: { initialIndex: 3 } },
  bought: { gate: 'login', route: 'GoodsBuyListController', params: { initialIndex: 0 } },

  soldPaid: { gate: 'login', route: 'GoodsSaleListController', params: { initialIndex: 1 } },
  soldShipped: { gate: 'login', route: 'GoodsSaleListController', params: { initialIndex: 2 } },
  bids: {
    gate: 'login',
    route: 'SellerPriceReductionContainer',
    title: '我的商品被求降价',
    params: { defaultSelect: 1 },
  },
  sold: { gate: 'login', route: 'GoodsSaleListController' },
  published: { gate: 'login', route: 'GoodsPublishListController' },
} satisfies Record<string, Shortcut>;

export type ShortcutName = keyof typeof SHORTCUTS;
export type OpenShortcut = (name: ShortcutName) => void;

export function openShortcut(name: ShortcutName, isLogin: boolean) {
  const { gate, route, title = '', params }: Shortcut = SHORTCUTS[name];
  if (gate === 'login' && !isLogin) goToLogin();
  else pushScreen<ScreenName>(route, { title, ...params });
}
