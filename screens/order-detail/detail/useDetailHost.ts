import { useState } from 'react';
import type { OrderRecord } from '#/core/api/order/orders';
import { appEvents } from '#/core/events/appEvents';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useSubmitLock, type Work } from '#/core/hooks/useSubmitLock';
import { openRoutes } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import type { ShownOrder } from '#/core/orders/hasStateChanged';
import type { Load, OrderFacts } from './load/facts';

interface Loading {
  generation: number;
  /** The order, if it has just been read. */
  read?: OrderRecord;
  shown: OrderFacts;
}

const FIRST_LOAD: Loading = { generation: 0, shown: { status: 'loading' } };

/** Whether this is the top order detail, where the chat returns. A payment can leave another one of the order below. */
const isLastDetail = (key: string, orderId?: string) =>
  openRoutes().findLast(
    ({ name, params }) =>
      name === 'BuyerOrderDetial' &&
      (!orderId || (params && 'orderId' in params && params.orderId === orderId)),
  )?.key === key;

/** The state that survives a reload of the detail, and the functions that start one. */
export function useDetailHost({ key, params }: ScreenProps<'BuyerOrderDetial'>['route']) {
  const { orderId } = params;
  const [{ generation, read, shown }, setLoad] = useState<Loading>(FIRST_LOAD);
  const [pendingAction, setPendingAction] = useState(params.action);
  const [orderToCancel, setOrderToCancel] = useState<ShownOrder>();
  const [areReceiptLinesOpen, setReceiptLinesOpen] = useState(false);
  const [wasUnderReview, setWasUnderReview] = useState(false);
  const [reviewEndedAt, setReviewEndedAt] = useState(0);
  // One lock for all actions, so that a second tap can't make a second pay order or delivery.
  const exclusively = useSubmitLock((isStillThere, work: Work) => work(isStillThere));

  /** Loads everything again. Pass the `record` if the order itself has just been read: it isn't requested then. */
  const reload = (record?: OrderRecord) =>
    setLoad((last) => ({
      generation: last.generation + 1,
      read: record,
      shown: { ...last.shown, status: 'loading', lacksFormValues: undefined },
    }));

  /** Call for a change that this app did not make. Also tells the order's chat, which may be in front. */
  function changed() {
    appEvents.emit('orderChanged', { orderId });
    reload();
  }

  const updateFacts: Load['updateFacts'] = (news) =>
    setLoad((now) => {
      if (now.generation !== generation) return now;
      return { ...now, shown: { ...now.shown, ...(typeof news === 'function' ? news(now.shown) : news) } };
    });

  // No reload here: the detail checks its order anyway when it comes back to the front.
  useAppEvent('ServiceOrderDo', (event) => {
    if (isLastDetail(key, event.orderId)) setPendingAction(event.action);
  });

  return {
    orderId,
    generation,
    read,
    /** What the page draws. The order stays in sight while it is loaded again. */
    shown,
    /** What the actions may use: nothing but the status until the current load has read the order. */
    facts: shown.status === 'ready' ? shown : { status: shown.status },
    updateFacts,
    exclusively,
    reload,
    changed,
    pendingAction,
    clearPendingAction: () => setPendingAction(undefined),
    /** The order that the seller is about to cancel, as it was when they asked to. */
    orderToCancel,
    setOrderToCancel,
    /** Kept here, so that no reload closes the dialog while the buyer copies what they have paid for. */
    areReceiptLinesOpen,
    setReceiptLinesOpen,
    wasUnderReview,
    setWasUnderReview,
    /** When a check last found the review ended. If the order still shows as under review, the next check waits. */
    reviewEndedAt,
    recordReviewEnd: () => setReviewEndedAt(Date.now()),
  };
}

export type DetailHost = ReturnType<typeof useDetailHost>;
