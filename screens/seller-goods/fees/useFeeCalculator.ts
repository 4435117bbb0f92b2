import { useState } from 'react';
import { feesApi } from '#/core/api/order/fees';
import { FeeCalulationClearAllGameNoti } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { saveNumber } from '#/core/money/format';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { deleteLast, NO_AMOUNT, typeDigit, typePoint } from './amount';
import { type FeeCondition, feeQuery, NO_CONDITION, withChoice } from './condition';
import type { FeeOption } from './picker/levels';

interface Calculation {
  amount: string;
  condition: FeeCondition;
  /** The calculated fee. Cleared by a reset, or if the condition changes in a sheet that was still open. */
  fee?: string;
}

const NEW_CALCULATION: Calculation = { amount: NO_AMOUNT, condition: NO_CONDITION };

export function useFeeCalculator() {
  const [calculation, setCalculation] = useState(NEW_CALCULATION);
  const [isSheetShown, setSheetShown] = useState(false);
  const [asked, setAsked] = useState<Calculation>();
  const { amount, condition, fee } = calculation;

  /** Also drops the fee, which may have arrived while the sheet was open. */
  const setCondition = (change: (condition: FeeCondition) => FeeCondition) =>
    setCalculation((now) => {
      const changed = change(now.condition);
      return changed === now.condition ? now : { amount: now.amount, condition: changed };
    });

  const enter = (change: (amount: string) => string) =>
    setCalculation((now) => {
      const changed = change(now.amount);
      return changed === now.amount ? now : { ...now, amount: changed };
    });

  async function calculate() {
    if (fee !== undefined) return ToastUtil.showText('请复位后再查询！');
    if (Number(amount) === 0) return ToastUtil.showText('订单金额必须大于 0 ！');
    const query = feeQuery(amount, condition);
    if (!query) return ToastUtil.showText('请选择完整查询条件！');

    setAsked(calculation);
    const answer = await call(feesApi.fee, query);
    setAsked((now) => (now === calculation ? undefined : now));
    if (!answer.ok) return;
    // Ignore the fee if the amount or the condition has changed since the request.
    setCalculation((now) =>
      now === calculation ? { ...now, fee: saveNumber(answer.data?.Fee ?? 0, 2) } : now,
    );
  }

  return {
    amount,
    condition,
    fee,
    isAsking: asked === calculation,
    calculate,
    typeDigit: (digit: string) => enter((now) => typeDigit(now, digit)),
    typePoint: () => enter(typePoint),
    deleteLast: () => enter(deleteLast),
    clearAmount: () => enter(() => NO_AMOUNT),

    reset() {
      appEvents.emit(FeeCalulationClearAllGameNoti);
      setCalculation(NEW_CALCULATION);
    },

    openSheet: () => setSheetShown(true),
    sheet: {
      visible: isSheetShown,
      selectClick(option: FeeOption, endsRoute: boolean, isDone: boolean) {
        setCondition((now) => withChoice(now, option, endsRoute));
        if (isDone) setSheetShown(false);
      },
      sureClick: () => setSheetShown(false),
      closeClick() {
        setCondition(() => NO_CONDITION);
        setSheetShown(false);
      },
    },
  };
}

export type FeeCalculator = ReturnType<typeof useFeeCalculator>;
