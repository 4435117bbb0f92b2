import { useDecision } from '#/components/dialogs/useDecision';
import { GoodsInQuestion } from '#/components/goods/GoodsInQuestion';
import { priceReductionsApi } from '#/core/api/order/priceReductions';
import { delay } from '#/core/dates/spans';
import { appEvents } from '#/core/events/appEvents';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import type { PagedListState } from '#/core/hooks/usePagedList';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { openOrderDetail } from '#/core/orders/orderScreens';
import type { ListedRequest } from '#/core/orders/priceReductions';
import { BIDS_RETURN_URL } from '#/core/orders/returnUrl';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { askPayers, mayStillCancel, PAYER_WARNING } from '#/core/pay/beforeCancelling';
import { payOnce } from '#/core/pay/payOnce';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import type { RequestAction } from './buttons';

/** Gives the service time to carry out a seller's answer. */
const REFRESH_DELAY_MS = 500;

/** What is done only once it has been confirmed. The seller's answers have no words for having succeeded. */
const DEEDS = {
  agree: { title: '您确定同意求降价吗？', sure: '同意', endpoint: priceReductionsApi.accept, done: '' },
  reject: { title: '您确定拒绝求降价吗？', sure: '拒绝', endpoint: priceReductionsApi.reject, done: '' },
  revoke: {
    title: '您确定要撤销求降价吗？',
    sure: '确定',
    endpoint: priceReductionsApi.recall,
    done: '求降价已撤销！',
  },
  cancel: {
    title: '您确定要取消求降价吗？',
    sure: '确定',
    endpoint: priceReductionsApi.cancel,
    done: '求降价已取消！',
  },
};

type Deed = keyof typeof DEEDS;

/** A button of a card, or the card itself. */
export type RequestPress = RequestAction | 'detail';

interface Host {
  list: PagedListState<ListedRequest>;
  /** False for a page that lies beside the one in view. */
  isShown: boolean;
  /** An order that waits for an agent or for review is not opened, and a toast says why. */
  keepsOrdersShut: boolean;
}

/** What a press on a card does, and what makes the list look again. */
export function useRequestActions({ list, isShown, keepsOrdersShut }: Host) {
  const isMounted = useIsMounted();
  const decide = useDecision();

  const carryOut = useSubmitLock(
    async (isStillThere, deed: Deed, request: ListedRequest, isWarned?: boolean) => {
      const { Id, OrderId } = request;
      const { title, sure, endpoint, done } = DEEDS[deed];
      const isSure = await decide({
        title,
        message: isWarned ? `求降价${PAYER_WARNING}` : undefined,
        about: (
          <GoodsInQuestion
            title={request.Title}
            formerPrice={request.OriginalPrice}
            label="出价："
            price={request.DealPrice}
          />
        ),
        main: sure,
      });
      if (!isSure) return;
      if (deed === 'cancel' && !(await mayStillCancel([Id, OrderId], isStillThere, isWarned))) return;
      if (!done) ToastUtil.showLoading();
      const answer = await call(endpoint, { Id });
      if (answer.ok && done) ToastUtil.showText(done);
      if (answer.ok && !done) {
        await delay(REFRESH_DELAY_MS);
        ToastUtil.hideAllTips();
      }
      // The other party may have been quicker, and an answer that was lost may have been a yes.
      appEvents.emit('orderChanged', { orderId: OrderId });
      if (!isMounted()) return;
      hasLooked();
      await list.reload();
    },
  );

  // Whatever else is pressed while payers are asked goes first.
  const cancel = useSubmitLock(async (isStillThere, request: ListedRequest) => {
    const standing = await askPayers([request.Id, request.OrderId], isStillThere);
    if (standing !== 'paid' && isStillThere()) await carryOut('cancel', request, standing === 'mayBePaid');
  });

  // No notice comes of a bid that is refused.
  const hasLooked = useOrderChanges(list.reload, {
    isShown,
    isBusy: carryOut.busy,
    isBeingRead: list.isExtended,
  });

  // The lock holds until the cashier has opened.
  const pay = useSubmitLock((isStillThere, { Id: Ids, OrderId }: ListedRequest) =>
    payOnce([Ids, OrderId], {
      async requestBill() {
        const bill = await call(priceReductionsApi.pay, { Ids, ReturnUrl: BIDS_RETURN_URL });
        if (bill.ok) return bill.data ?? {};
        appEvents.emit('orderChanged', { orderId: OrderId });
        return undefined;
      },
      isFinish: false,
      isDismiss: true,
      isStillThere,
    }),
  );

  function viewOrder({ OrderId, IsNotDistributionKf, IsWiteRecord }: ListedRequest) {
    if (keepsOrdersShut && IsNotDistributionKf) {
      ToastUtil.showText('该订单正在等待分配客服，为了交易安全暂不支持查看详情');
    } else if (keepsOrdersShut && IsWiteRecord) {
      ToastUtil.showText('订单等待审核，暂时无法查看');
    } else {
      openOrderDetail(OrderId);
    }
  }

  const handlers: Record<RequestPress, (request: ListedRequest) => unknown> = {
    detail: (request) =>
      NavigationHelper.pushNextComponent('PriceReductionDetail', '求降价详情', {
        detail: request,
        id: request.Id,
      }),
    agree: (request) => carryOut('agree', request),
    reject: (request) => carryOut('reject', request),
    revoke: (request) => carryOut('revoke', request),
    cancel: (request) => !carryOut.busy && cancel(request),
    pay,
    viewOrder,
    viewRefund: ({ Id, OrderId, Status }) =>
      NavigationHelper.pushNextComponent('ReducePriceRefund', '', {
        orderID: OrderId,
        isPriceReduction: true,
        ID: Id,
        Status: Number(Status),
      }),
  };

  // The same function for every render, so that a page that arrives redraws none of the cards there.
  return useStableCallback((what: RequestPress, request: ListedRequest) => handlers[what](request));
}
