import { useEffect, useRef } from 'react';
import { repeatTexts, useRepeatWarning } from '#/components/dialogs/useRepeatWarning';
import { type AppEventName, appEvents } from '#/core/events/appEvents';
import { closeScreen } from '#/core/navigation/navigate';
import { mayBeDone, type Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';

const REPEATED = repeatTexts('商品', '商品列表', '添加');

/**
 * Keeps a form from adding its offer twice. `event` reloads the list below, where the merchant can look if no answer
 * came.
 */
export function useOfferAddition(
  key: string,
  event: Extract<AppEventName, 'AddReceiveGoods' | 'AddCouponGoods' | 'MemberShoppingMall'>,
) {
  const close = () => closeScreen(key);
  const { mayAdd, noteLostAnswer } = useRepeatWarning(REPEATED, close);
  const isInDoubt = useRef(false);

  // Reload on closing, too: the service may add the offer long after the form has given up waiting.
  useEffect(
    () => () => {
      if (isInDoubt.current) appEvents.emit(event);
    },
    [event],
  );

  return {
    mayAdd,
    /** Call with the answer to the request that adds the offer. */
    finish(added: Outcome<unknown>) {
      if (mayBeDone(added)) {
        noteLostAnswer();
        isInDoubt.current = true;
      }
      if (added.ok || mayBeDone(added)) appEvents.emit(event);
      if (!added.ok) return;
      ToastUtil.showText('添加成功');
      close();
    },
  };
}
