import { useState } from 'react';
import { MakeSureOrderDialog } from '#/components/order/receipt/MakeSureOrderDialog';
import type { PremiumConfig } from '#/core/api/bx/insurance';
import { CHARGE_DEALS, CurrentRole } from '#/core/api/order/codes';
import { orderActionsApi } from '#/core/api/order/orderActions';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { markFront } from '#/core/navigation/navigate';
import { getAfterOrderInfos } from '#/core/orders/afterSaleChat';
import type { NamedOrder } from '#/core/orders/gameNames';
import {
  openAdditionalInsurance,
  openComment,
  openEditForm,
  openExtractAccount,
  openOrderDetail,
  openRefund,
  openReward,
  openServiceApply,
} from '#/core/orders/orderScreens';
import { payOrders } from '#/core/orders/payOrders';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import type { RowAction } from './bars';
import { insuredGoods } from './insurance';
import type { ActionOptions } from './options';
import { useAccountPurchase } from './useAccountPurchase';

/** A button of the bar, or the row itself. */
export type RowPress = RowAction | 'detail';

/** `isCurrent` holds until the next press, on this row or another, and while the user is still there. */
type Handler = (order: NamedOrder, isCurrent: () => boolean) => unknown;

/** Not `remindDeliver`: lists have their own toasts, and show "too soon" for every refusal. */
async function remindGoods({ Id }: NamedOrder) {
  const answer = await call(orderActionsApi.remind, { OrderId: Id }, { quiet: true });
  if (answer.ok) ToastUtil.showText('发货提醒已发送！');
  else if (answer.kind === 'refusal') ToastUtil.showText('每隔五分钟可再次提醒！');
}

interface Host {
  role: CurrentRole;
  premiums: readonly PremiumConfig[];
  options: ActionOptions;
}

/** What a press on a row does, and the dialogs that the list must draw for it. */
export function useRowActions({ role, premiums, options }: Host) {
  const latest = useLatest();
  const { csScreenImg, viewer } = useAccountPurchase(options);
  const [received, setReceived] = useState<NamedOrder>();
  // Every press would make a pay order of its own, so the lock holds until the cashier has opened.
  const pay = useSubmitLock((isStillThere, { Id: orderId }: NamedOrder) => payOrders(orderId, isStillThere));

  const handlers: Record<RowPress, Handler> = {
    detail: ({ Id, IsNotDistributionKf }) =>
      role === CurrentRole.Seller && IsNotDistributionKf
        ? ToastUtil.showText('该订单正在等待分配客服，为了交易安全暂不支持查看详情')
        : openOrderDetail(Id),
    applyAfterSale: openServiceApply,
    viewAfterSale: (order, isCurrent) => getAfterOrderInfos(order, { isStillThere: isCurrent }),
    editForm: openEditForm,
    pay,
    confirmReceipt: (order) => setReceived(order),
    insure: (order) =>
      openAdditionalInsurance({
        ...insuredGoods(order, premiums, options.insuresBy),
        OrderId: order.Id,
        Price: order.Price,
      }),
    remind: remindGoods,
    viewRefund: ({ Id }) => openRefund(Id),
    extract: ({ Id, Goods: [line] }) =>
      openExtractAccount(Id, !!line && CHARGE_DEALS.includes(line.DealType)),
    screenshots: csScreenImg,
    comment: openComment,
    tip: ({ Id }) => openReward(Id),
  };

  const dialogs = (
    <>
      {viewer}
      {received && (
        <MakeSureOrderDialog
          visible
          orderId={received.Id}
          order={received}
          cancelClick={() => setReceived(undefined)}
          sureClick={() => setReceived(undefined)}
        />
      )}
    </>
  );

  // The same function for every render, so that a new page doesn't redraw the rows above it.
  const press = useStableCallback((what: RowPress, order: NamedOrder) => {
    const isLatest = latest.begin();
    const isStillThere = markFront();
    return handlers[what](order, () => isLatest() && isStillThere());
  });
  return { dialogs, press };
}
