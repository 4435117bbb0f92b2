import { useDecision } from '#/components/dialogs/useDecision';
import { GoodsInQuestion } from '#/components/goods/GoodsInQuestion';
import { priceReductionsApi } from '#/core/api/order/priceReductions';
import { delay } from '#/core/dates/spans';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import type { PagedListState } from '#/core/hooks/usePagedList';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { openOrderDetail } from '#/core/orders/orderScreens';
import type { ListedRequest } from '#/core/orders/priceReductions';
import { BIDS_RETURN_URL } from '#/core/orders/returnUrl';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { mayCancel, PROVIDER_WARNING } from '#/core/pay/beforeCancelling';
import { payOnce } from '#/core/pay/payOnce';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import type { RequestAction } from './buttons';

/** Gives the service time to carry out a seller's answer. */
const REFRESH_DELAY_MS = 500;

/** Actions that ask for confirmation. `done` is the toast on success; for the seller's answers there is none. */
const CONFIRMED_ACTIONS = {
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

type ConfirmedAction = keyof typeof CONFIRMED_ACTIONS;

/** A button of a card, or the card itself. */
export type RequestPress = RequestAction | 'detail';

interface Host {
  list: PagedListState<ListedRequest>;
  /** False while another tab's page is in view. */
  isShown: boolean;
  /** Does not open an order that waits for an agent or for review; a toast says why. */
  blocksWaitingOrders: boolean;
}

/** Handles the presses on the list's cards, and reloads the list when a request may have changed. */
export function useRequestActions({ list, isShown, blocksWaitingOrders }: Host) {
  const isMounted = useIsMounted();
  const decide = useDecision();

  const carryOut = useSubmitLock(async (isStillThere, action: ConfirmedAction, request: ListedRequest) => {
    const { Id, OrderId } = request;
    const { title, sure, endpoint, done } = CONFIRMED_ACTIONS[action];
    const ask = (mayBePaid = false) =>
      decide({
        title,
        message: mayBePaid ? `求降价${PROVIDER_WARNING}` : undefined,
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
    if (!(await (action === 'cancel' ? mayCancel([Id, OrderId], isStillThere, ask) : ask()))) return;
    if (!done) ToastUtil.showLoading();
    const answer = await call(endpoint, { Id });
    if (answer.ok && done) ToastUtil.showText(done);
    if (answer.ok && !done) {
      await delay(REFRESH_DELAY_MS);
      ToastUtil.hideAllTips();
    }
    if (!isMounted()) return;
    markReloaded();
    await list.reload();
  });

  // Also reloads on each return to the screen, as the service sends no notice when a bid is refused.
  const markReloaded = useOrderChanges(list.reload, {
    isShown,
    isBusy: carryOut.busy,
    isBeingRead: list.isExtended,
  });

  // The lock holds until the cashier has opened.
  const pay = useSubmitLock((isStillThere, { Id: Ids, OrderId }: ListedRequest) =>
    payOnce([Ids, OrderId], {
      requestBill: () => call(priceReductionsApi.pay, { Ids, ReturnUrl: BIDS_RETURN_URL }),
      isFinish: false,
      isDismiss: true,
      isStillThere,
    }),
  );

  function viewOrder({ OrderId, IsNotDistributionKf, IsWiteRecord }: ListedRequest) {
    if (blocksWaitingOrders && IsNotDistributionKf) {
      ToastUtil.showText('该订单正在等待分配客服，为了交易安全暂不支持查看详情');
    } else if (blocksWaitingOrders && IsWiteRecord) {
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
    cancel: (request) => carryOut('cancel', request),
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

  // The same function for every render, so that loading another page re-renders none of the cards.
  return useStableCallback((what: RequestPress, request: ListedRequest) => handlers[what](request));
}
