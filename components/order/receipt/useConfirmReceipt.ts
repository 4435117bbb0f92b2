import { useEffect, useState } from 'react';
import { useOwnVisibility } from '#/components/dialogs/useOwnVisibility';
import { orderActionsApi } from '#/core/api/order/orderActions';
import type { OrderRecord } from '#/core/api/order/orders';
import { VerifyWay, verifyConfigurationApi } from '#/core/api/securityverify/configuration';
import { useLatest } from '#/core/hooks/useLatest';
import { useSafeRequest } from '#/core/hooks/useSafeRequest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useTimeout } from '#/core/hooks/useTimeout';
import { findInOrder } from '#/core/orders/findInOrder';
import { FINISHED } from '#/core/orders/stages';
import { device } from '#/core/platform/device';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

const LINGER_MS = 3000;

export interface MakeSureOrderDialogProps {
  /** The dialog also hides itself. Set this back to false in both callbacks, or it can't open again. */
  visible: boolean;
  orderId?: string;
  /** Shown below the heading. */
  order?: Pick<OrderRecord, 'Goods' | 'Price'>;
  cancelClick?: () => void;
  /** The service has accepted the confirmation. Called once, as the dialog closes. */
  sureClick?: () => void;
}

export function useConfirmReceipt({
  visible,
  orderId = '',
  cancelClick,
  sureClick,
}: MakeSureOrderDialogProps) {
  const { shown, opening, hide } = useOwnVisibility(visible);
  const [way, setWay] = useState(VerifyWay.None);
  const [acceptedIn, setAcceptedIn] = useState<number>();
  const isAccepted = acceptedIn === opening;
  const latest = useLatest();
  const linger = useTimeout();

  const loadWay = useStableCallback(async (_opening: number) => {
    const isCurrent = latest.begin();
    const answer = await call(verifyConfigurationApi.getDefault);
    if (!answer.ok) return undefined;
    const found = answer.data?.DefaultWay ?? VerifyWay.None;
    if (isCurrent()) setWay(found);
    return found;
  });
  useEffect(() => void loadWay(opening), [loadWay, opening]);

  const finish = useStableCallback(() => {
    linger.cancel();
    hide();
    sureClick?.();
  });

  /**
   * Returns how the user must verify, such as by pay password. Loads this again if a press comes before it is known, or
   * after loading has failed.
   */
  const findWay = async () => way || loadWay(opening);

  async function findCodeWay() {
    const found = await findWay();
    return found === VerifyWay.PayPassword ? undefined : found;
  }

  const payOut = useSafeRequest(
    (OrderId: string, VerifyCode: string, VerifyType: VerifyWay) =>
      call(orderActionsApi.confirmReceipt, { OrderIds: [OrderId], VerifyCode, VerifyType }),
    async (OrderId, sent) =>
      OrderId === sent ? findInOrder(OrderId, ({ Status }) => FINISHED.includes(Status)) : undefined,
  );

  const confirm = useSubmitLock(async (_, VerifyCode: string) => {
    if (isAccepted) return;
    const found = await findWay();
    if (found === undefined) return;
    const answer = await payOut(orderId, VerifyCode, found);
    if (!answer.ok) return;
    setAcceptedIn(opening);
    ToastUtil.showText('确认收货成功！');
    linger.start(finish, device.os === 'android' ? 0 : LINGER_MS);
  });

  function close() {
    if (confirm.busy) return;
    if (isAccepted) return finish();
    hide();
    cancelClick?.();
  }

  return { shown, opening, way, findCodeWay, isAccepted, confirm, close };
}
