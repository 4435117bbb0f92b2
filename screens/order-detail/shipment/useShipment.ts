import { useState } from 'react';
import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { deliveryApi } from '#/core/api/order/delivery';
import type { FirstChargeAccount } from '#/core/api/order/gameAccount';
import type { OrderRecord } from '#/core/api/order/orders';
import { toggled } from '#/core/forms/toggled';
import { useSafeRequest } from '#/core/hooks/useSafeRequest';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useHoldsDraft } from '#/core/navigation/drafts';
import { closeScreen, type ScreenHandle } from '#/core/navigation/navigate';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { findInOrder } from '#/core/orders/findInOrder';
import { FINISHED } from '#/core/orders/stages';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';
import { FIRST_CHARGE_FIELDS } from '#/screens/order-detail/parts/firstChargeFields';

const hasShipped = ({ Status }: OrderRecord) => [OrderStatus.Shipped, ...FINISHED].includes(Status);

export function useShipment({ Id, Goods }: CompletedOrder, screen: ScreenHandle) {
  const [ticked, setTicked] = useState<number[]>([]);
  const [account, setAccount] = useState({ GameAccount: '', PassWord: '', RoleName: '' });
  useHoldsDraft(() => ticked.length > 0 || Object.values(account).some(isFilled));
  const isFirstCharge = Goods[0]?.DealType === OrderDealType.FirstCharge;

  const deliver = useSafeRequest(
    (handedOver?: FirstChargeAccount) => call(deliveryApi.merchantDeliver, { OrderId: Id, ...handedOver }),
    () => findInOrder(Id, hasShipped),
  );

  const commit = useSubmitLock(async () => {
    // A delivery can't be undone, and the buyer can't log in without these.
    const missing = FIRST_CHARGE_FIELDS.find(({ key, isOptional }) => !isOptional && !isFilled(account[key]));
    if (isFirstCharge && missing) return ToastUtil.showText(`请输入${missing.title}`);

    const answer = await deliver(isFirstCharge ? account : undefined);
    if (answer.ok) closeScreen(screen);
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
