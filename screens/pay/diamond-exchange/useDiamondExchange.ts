import { useState } from 'react';
import { useBilling } from '#/components/pay/useBilling';
import { diamondsApi } from '#/core/api/newpay/diamonds';
import { AppScheme } from '#/core/constants/build';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { passRealNameGate } from '#/core/navigation/gates';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { cleanAmount, DIAMONDS, PRESETS } from './amount';

const THROTTLE_MS = 2000;

/** After the payment the wallet opens, and `title` is its header. */
const PURCHASE = { what: DIAMONDS, buys: DIAMONDS, title: '我的钱包', stays: true };

const FIRST_CHOICE = { amount: PRESETS[0], isPreset: true };

export function useDiamondExchange() {
  const [{ amount, isPreset }, setChoice] = useState<{ amount: string; isPreset: boolean }>(FIRST_CHOICE);
  const billing = useBilling(PURCHASE);
  useAppEvent('DiamondExchange', () => setChoice(FIRST_CHOICE));

  async function getOrderId(count: number) {
    const hideSpinner = ToastUtil.showLoading();
    const query = { Number: count, isWap: false, ReturnUrl: `${AppScheme}://MyWallet` };
    const created = await call(diamondsApi.buy, query);
    hideSpinner();
    if (!created.ok) return created;
    if (!created.data) return undefined;
    return { ok: true as const, data: { payOrderId: created.data } };
  }

  // The throttle alone would let a second press through during a slow answer.
  const getAuth = useSubmitLock(async (isStillThere) => {
    dismissKeyboard();
    if (await passRealNameGate({ isStillThere }))
      await billing.submit(isStillThere, () => Number(amount), getOrderId);
  });

  return {
    amount,
    /** `undefined` if the amount was typed, even if it equals a preset. */
    preset: isPreset ? amount : undefined,
    setSelectPosData: (preset: string) => setChoice({ amount: preset, isPreset: true }),
    setTextData: (text: string) => setChoice({ amount: cleanAmount(text), isPreset: false }),
    exchange: useThrottledPress(getAuth, THROTTLE_MS),
  };
}
