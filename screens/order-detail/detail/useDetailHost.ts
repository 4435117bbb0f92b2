import { useState } from 'react';
import type { OrderRecord } from '#/core/api/order/orders';
import { delay } from '#/core/dates/spans';
import { appEvents } from '#/core/events/appEvents';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useSubmitLock, type Work } from '#/core/hooks/useSubmitLock';
import { openRoutes } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import type { ShownOrder } from '#/core/orders/hasLeftState';
import { device } from '#/core/platform/device';
import type { Load, OrderFacts } from './load/facts';

interface Loading {
  generation: number;
  /** The order, if it has just been read. */
  read?: OrderRecord;
  /** What the last load had found. */
  former: OrderFacts;
  facts: OrderFacts;
}

const FIRST_LOAD: Loading = { generation: 0, former: {}, facts: {} };

/** Lets a dialog leave before it ends with its load. */
const leaveMs = () => (device.os === 'android' ? 0 : 1000);

/** The chat returns to the last of an order's details; a payment can leave another under it. */
const isLastDetail = (key: string, orderId?: string) =>
  openRoutes().findLast(
    ({ name, params }) =>
      name === 'BuyerOrderDetial' &&
      (!orderId || (params && 'orderId' in params && params.orderId === orderId)),
  )?.key === key;

/** What outlasts a reload of the detail, and everything that causes one. */
export function useDetailHost({ key, params }: ScreenProps<'BuyerOrderDetial'>['route']) {
  const { orderId } = params;
  const [{ generation, read, former, facts }, setLoad] = useState<Loading>(FIRST_LOAD);
  const [pendingAction, setPendingAction] = useState(params.action);
  const [cancelled, setCancelled] = useState<ShownOrder>();
  const [areReceiptLinesOpen, setReceiptLinesOpen] = useState(false);
  const [wasUnderReview, noteReview] = useState(false);
  const [reviewEndedAt, setReviewEndedAt] = useState(0);
  // One lock for all actions: two pay orders or two deliveries must not come of a second tap.
  const exclusively = useSubmitLock((isStillThere, work: Work) => work(isStillThere));

  /** Shows the order anew, as it has just been `read`, or else as it is found then. */
  const reload = (record?: OrderRecord) =>
    setLoad((last) => ({
      generation: last.generation + 1,
      read: record,
      former: last.facts.isPublished ? last.facts : last.former,
      facts: {},
    }));

  const learn: Load['learn'] = (news) =>
    setLoad((now) => {
      if (now.generation !== generation) return now;
      return { ...now, facts: { ...now.facts, ...(typeof news === 'function' ? news(now.facts) : news) } };
    });

  function changed() {
    appEvents.emit('orderChanged', { orderId });
    reload();
  }

  /** The chat is told even when the user has left the detail by then. */
  async function changedDelayed() {
    await delay(leaveMs());
    changed();
  }

  // It looks again as it comes back, so nothing is loaded for this.
  useAppEvent('ServiceOrderDo', (event) => {
    if (isLastDetail(key, event.orderId)) setPendingAction(event.action);
  });

  return {
    orderId,
    generation,
    read,
    former,
    facts,
    /** The order stays in sight until the load under way has found it. Nothing is done with what is only shown. */
    shown: former.order && !facts.order ? former : facts,
    learn,
    exclusively,
    reload,
    changed,
    changedDelayed,
    pendingAction,
    clearPendingAction: () => setPendingAction(undefined),
    /** The order that the seller is about to cancel, as it was when they asked to. */
    cancelled,
    setCancelled,
    /** The buyer reads and copies what they have paid for, whatever becomes of the order meanwhile. */
    areReceiptLinesOpen,
    setReceiptLinesOpen,
    wasUnderReview,
    noteReview,
    /** When a check last found the review ended. Another service may still show the order as it was. */
    reviewEndedAt,
    noteReviewEnd: () => setReviewEndedAt(Date.now()),
  };
}

export type DetailHost = ReturnType<typeof useDetailHost>;
