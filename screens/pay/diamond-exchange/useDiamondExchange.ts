import { useState } from 'react';
import { diamondsApi } from '#/core/api/newpay/diamonds';
import { AppScheme } from '#/core/constants/build';
import { useAppEvent } from '#/core/events/useAppEvent';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { passRealNameGate } from '#/core/navigation/gates';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { cleanAmount, PRESETS } from './amount';

const THROTTLE_MS = 2000;

const FIRST_CHOICE = { amount: PRESETS[0], isPreset: true };

export function useDiamondExchange() {
  const [{ amount, isPreset }, setChoice] = useState<{ amount: string; isPreset: boolean }>(FIRST_CHOICE);
  useAppEvent('DiamondExchange', () => setChoice(FIRST_CHOICE));

  async function getOrderId(isStillThere: IsStillThere) {
    ToastUtil.showLoading();
    const query = { Number: Number(amount), isWap: false, ReturnUrl: `${AppScheme}://MyWallet` };
    const created = await call(diamondsApi.buy, query, { quiet: true });
    if (!created.ok) return ToastUtil.hideLoading();
    ToastUtil.hideAllTips();
    if (created.data && isStillThere()) NavigationHelper.goModalCashDesk(true, created.data, '我的钱包');
  }

  // Each call makes a pay order, and a slow answer outlasts the throttle.
  const getAuth = useSubmitLock(async (isStillThere) => {
    dismissKeyboard();
    if (await passRealNameGate({ quiet: true, isStillThere })) await getOrderId(isStillThere);
  });

  return {
    amount,
    /** None when the amount was typed, even if it equals one. */
    preset: isPreset ? amount : undefined,
    setSelectPosData: (preset: string) => setChoice({ amount: preset, isPreset: true }),
    setTextData: (text: string) => setChoice({ amount: cleanAmount(text), isPreset: false }),
    exchange: useThrottledPress(getAuth, THROTTLE_MS),
  };
}
