import { useRepeatWarning } from '#/components/dialogs/useRepeatWarning';
import { type AppEventName, appEvents } from '#/core/events/appEvents';
import { closeScreen } from '#/core/navigation/navigate';

const REPEATED = {
  title: '商品可能已经添加',
  message: '上次添加没有收到结果，重新添加可能会产生重复的商品。请先在商品列表中确认。',
  sure: '重新添加',
};

/** Keeps an offer from being added twice. `event` reloads the list beneath the form, where the merchant can look. */
export function useRepeatedOffer(
  key: string,
  event: Extract<AppEventName, 'AddReceiveGoods' | 'AddCouponGoods' | 'MemberShoppingMall'>,
) {
  const warning = useRepeatWarning(REPEATED, () => closeScreen(key));
  return {
    ...warning,
    noteLostAnswer() {
      warning.noteLostAnswer();
      appEvents.emit(event);
    },
  };
}
