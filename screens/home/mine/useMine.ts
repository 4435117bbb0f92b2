import { useEffect, useEffectEvent, useState } from 'react';
import { sellerApi } from '#/core/api/goods/seller';
import { type OrdersSummary, orderSummaryApi } from '#/core/api/order/summary';
import {
  NavigationMenusSelectMineNoti,
  UserInfoChanged,
  UserLoginOutSuccessNoti,
  UserLoginSuccessNoti,
} from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useOnFront } from '#/core/navigation/useOnFront';
import { useOptionalLoads } from '#/core/navigation/useOptionalLoads';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import type { CallOptions } from '#/core/request/FetchManager';
import { hasNoAnswer, type Outcome } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';
import { forgetServiceChats } from '#/core/session/signOut';
import { askForUser } from './askForUser';
import { useCheckIn } from './check-in/useCheckIn';
import { useOnlineState } from './online-state/useOnlineState';
import { checkPhoneBinding } from './PhoneBindingPrompt';
import { useFunds } from './useFunds';
import { useUserRecord } from './useUserRecord';

/** The user's figures, kept current by the tab's focus and the app's events. */
export function useMine() {
  const [isLogin, setLogin] = useState(false);
  const [orderCounts, setOrderCounts] = useState<OrdersSummary | null>(null);
  const [sellerSoldNum, setSellerSoldNum] = useState<number>();
  const user = useUserRecord();
  const funds = useFunds();
  const online = useOnlineState();
  const checkIn = useCheckIn(funds.load);
  const add = useOptionalLoads();
  const isFocused = useScreenFocused();

  /** Runs a load, and again later if it fails. Does nothing for a visitor. */
  const run = (name: string, load: (options?: CallOptions) => Promise<Outcome<unknown>>) =>
    add(async (options) => !(await LoginTool.getRefreshToken()) || load(options), name);

  async function loadGoodsCount(options?: CallOptions) {
    const count = await askForUser(sellerApi.goodsCount, options);
    if (count.ok) setSellerSoldNum(count.data ?? 0);
    return count;
  }

  async function loadOrderCounts(options?: CallOptions) {
    const counts = await askForUser(orderSummaryApi.counts, options);
    if (counts.ok) setOrderCounts(counts.data);
    return counts;
  }

  const loadUser = () => run('user', user.load);

  /** The loads whose results change with every order. */
  const figures = { funds: funds.load, goods: loadGoodsCount, orders: loadOrderCounts };

  function loadTrade() {
    for (const [name, load] of Object.entries(figures)) void run(name, load);
    void run('online', online.load);
  }

  function loadFigures() {
    loadTrade();
    void run('sign', checkIn.loadInfo);
    void run('rewards', checkIn.loadRewards);
    void run('phone', checkPhoneBinding);
  }

  const onMount = useEffectEvent(loadUser);
  useEffect(() => void onMount(), []);

  const onFocus = useEffectEvent(async () => {
    if (!(await LoginTool.getRefreshToken())) return;
    setLogin(true);
    void run('rewards', checkIn.loadRewards);
    void run('sign', checkIn.loadInfo);
    loadTrade();
    void run('phone', checkPhoneBinding);
  });
  useEffect(() => {
    if (isFocused) void onFocus();
  }, [isFocused]);

  useAppEvent(UserLoginSuccessNoti, () => {
    setLogin(true);
    void loadUser();
    loadFigures();
  });

  useAppEvent(UserLoginOutSuccessNoti, () => {
    setLogin(false);
    setOrderCounts(null);
    setSellerSoldNum(undefined);
    checkIn.forget();
    user.forget();
    funds.forget();
    void forgetServiceChats();
  });

  useAppEvent(UserInfoChanged, () => {
    void loadUser();
    void run('phone', checkPhoneBinding);
  });

  async function reloadFigures() {
    const loads = isLogin ? Object.values(figures) : [];
    const answers = await Promise.all(loads.map((load) => load({ isSilent: true })));
    return answers.find(hasNoAnswer);
  }
  useOrderChanges(reloadFigures, { loadsOnReturn: true });

  // The user may return to the app on another day, which has a check-in of its own.
  useOnFront((returned) => returned === 'app' && checkIn.isSigned && run('sign', checkIn.loadInfo));

  useAppEvent('BalanceWithdrawn', () => run('funds', funds.load));

  useAppEvent(NavigationMenusSelectMineNoti, () => isLogin && loadFigures());

  return {
    isLogin,
    user: isLogin ? user.value : undefined,
    funds: funds.value,
    orderCounts,
    sellerSoldNum,
    online,
    checkIn,
  };
}
