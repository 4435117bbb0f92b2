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
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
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
  const [sellerSoldNum, setSellerSoldNum] = useState(0);
  const user = useUserRecord();
  const funds = useFunds();
  const online = useOnlineState();
  const checkIn = useCheckIn(funds.load);
  const isFocused = useScreenFocused();

  function loadTrade() {
    void online.load();
    void funds.load();
    void askForUser(sellerApi.goodsCount).then((count) => count && setSellerSoldNum(count.data ?? 0));
    void askForUser(orderSummaryApi.counts).then((counts) => counts && setOrderCounts(counts.data));
  }

  function loadFigures() {
    loadTrade();
    void checkIn.loadInfo();
    void checkIn.loadRewards();
    void checkPhoneBinding();
  }

  const onMount = useEffectEvent(user.load);
  useEffect(() => void onMount(), []);

  const onFocus = useEffectEvent(async () => {
    if (!(await LoginTool.getRefreshToken())) return;
    setLogin(true);
    void checkIn.loadRewards();
    void checkIn.loadInfo();
    loadTrade();
    void checkPhoneBinding();
  });
  useEffect(() => {
    if (isFocused) void onFocus();
  }, [isFocused]);

  useAppEvent(UserLoginSuccessNoti, () => {
    setLogin(true);
    void user.load();
    loadFigures();
  });

  useAppEvent(UserLoginOutSuccessNoti, () => {
    setLogin(false);
    setOrderCounts(null);
    checkIn.forget();
    user.forget();
    funds.forget();
    void forgetServiceChats();
  });

  useAppEvent(UserInfoChanged, () => {
    void user.load();
    void checkPhoneBinding();
  });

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
