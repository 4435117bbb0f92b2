import { useState } from 'react';
import { OrderDealType } from '#/core/api/order/codes';
import { deliveryApi } from '#/core/api/order/delivery';
import type { FirstChargeAccount } from '#/core/api/order/gameAccount';
import { appEvents } from '#/core/events/appEvents';
import { toggled } from '#/core/forms/toggled';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { closeScreen, type ScreenHandle } from '#/core/navigation/navigate';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';
import { FIRST_CHARGE_FIELDS } from '#/screens/order-detail/parts/firstChargeFields';

export function useShipment({ Id, Goods }: CompletedOrder, screen: ScreenHandle) {
  const [ticked, setTicked] = useState<number[]>([]);
  const [account, setAccount] = useState({ GameAccount: '', PassWord: '', RoleName: '' });
  const isFirstCharge = Goods[0]?.DealType === OrderDealType.FirstCharge;

  const commit = useSubmitLock(async () => {
    // A delivery cannot be taken back, and the buyer could not log in without these.
    const missing = FIRST_CHARGE_FIELDS.find(({ key, isOptional }) => !isOptional && !isFilled(account[key]));
    if (isFirstCharge && missing) return ToastUtil.showText(`请输入${missing.title}`);

    const answer = await call(deliveryApi.merchantDeliver, { OrderId: Id, ...(isFirstCharge && account) });
    if (!answer.ok) return appEvents.emit('orderChanged', { orderId: Id });
    appEvents.emit('OrderDetails', '');
    closeScreen(screen);
  });

  return {
    isFirstCharge,
    account,
    enter: (key: keyof FirstChargeAccount, text: string) => setAccount((now) => ({ ...now, [key]: text })),
    ticked,
    toggle: (position: number) => setTicked((now) => toggled(now, position)),
    isCanClick: ticked.length > 0 && ticked.length === Goods.length,
    commit,
  };
}
