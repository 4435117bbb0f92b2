import { goToLogin } from '#/core/navigation/loginEntry';
import { markFront, pushScreen } from '#/core/navigation/navigate';
import type { RootStackParams, ScreenName } from '#/core/navigation/routes';
import { LoginTool } from '#/core/session/LoginTool';

/** "consult" is a login and then the child token of customer service, which the order screens talk to. */
type Gate = 'none' | 'login' | 'consult';

type Shortcut = {
  [Route in ScreenName]: { gate: Gate; route: Route; title?: string; params?: RootStackParams[Route] };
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

  boughtUnpaid: { gate: 'consult', route: 'GoodsBuyListController', params: { initialIndex: 1 } },
  boughtPaid: { gate: 'consult', route: 'GoodsBuyListController', params: { initialIndex: 2 } },
  boughtShipped: { gate: 'consult', route: 'GoodsBuyListController', params: { initialIndex: 3 } },
  bought: { gate: 'consult', route: 'GoodsBuyListController', params: { initialIndex: 0 } },

  soldPaid: { gate: 'consult', route: 'GoodsSaleListController', params: { initialIndex: 1 } },
  soldShipped: { gate: 'consult', route: 'GoodsSaleListController', params: { initialIndex: 2 } },
  bids: {
    gate: 'consult',
    route: 'SellerPriceReductionContainer',
    title: '我的商品被求降价',
    params: { defaultSelect: 1 },
  },
  sold: { gate: 'consult', route: 'GoodsSaleListController' },
  published: { gate: 'login', route: 'GoodsPublishListController' },
} satisfies Record<string, Shortcut>;

export type ShortcutName = keyof typeof SHORTCUTS;
export type OpenShortcut = (name: ShortcutName) => void;

/** `isWanted` holds until another shortcut is pressed. */
export async function openShortcut(name: ShortcutName, isLogin: boolean, isWanted: () => boolean) {
  const { gate, route, title = '', params }: Shortcut = SHORTCUTS[name];
  if (gate !== 'none' && !isLogin) return goToLogin();
  const isStillThere = markFront();
  if (gate === 'consult' && !(await LoginTool.asyncGetChildToken('consult'))) return;
  if (!isStillThere() || !isWanted()) return;
  pushScreen<ScreenName>(route, { title, ...params });
}
