import { useRef } from 'react';
import { useRepeatWarning } from '#/components/dialogs/useRepeatWarning';
import type { PayParameters } from '#/core/api/newpay/payOrder';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { createPayOrder } from '#/core/pay/createPayOrder';
import type { OwnPayOrders } from '#/core/pay/useOwnPayOrders';
import { repeatTexts, unpaidTexts } from './repeatTexts';

interface BillingSetup {
  /** What a submission makes, as the user calls it. */
  what: string;
  /** The header title of the page that follows the payment. */
  title?: string;
  /** Where a submission shows before it is paid, if anywhere: the name of that list, and the way there. */
  list?: string;
  look?: () => unknown;
}

/**
 * For a screen whose every submission is something more to pay for. One that has been left unpaid may yet be paid, by a
 * payer who is still at work, and may hold stock: so the next press offers to pay that first. `payOrders` says what the
 * screen does once one is paid: it comes from `useLeaveOncePaid` or `useReloadOncePaid`. Await all of this inside the
 * screen's `useSubmitLock`.
 */
export function useBilling({ what, title = '', list = '', look }: BillingSetup, payOrders: OwnPayOrders) {
  const { mayAdd, noteLostAnswer, noteDone, dialog } = useRepeatWarning(repeatTexts(what, list), () =>
    look?.(),
  );
  const { notePayOrder, isKnownUnpaid, lastUnpaid } = payOrders;
  /** Of a submission for which no pay order could be made. */
  const unbilled = useRef<PayParameters>(undefined);

  function noteBilled(payOrderId: string) {
    unbilled.current = undefined;
    notePayOrder(payOrderId);
  }

  /** Makes up for a pay order that failed, without opening its cashier: only it tells what has become of the rest. */
  async function makeUpBill() {
    if (!unbilled.current) return true;
    await createPayOrder(unbilled.current, { beforeOpen: noteBilled, isStillThere: () => false });
    return !unbilled.current;
  }

  /** What has been submitted here can have been paid or cancelled from its list while the question stood. */
  async function payLast(isStillThere: IsStillThere) {
    const isBilled = await makeUpBill();
    if (!(await isKnownUnpaid()) || !isStillThere()) return;
    // What no pay order can be made for is paid from its list, if it still can be.
    if (!isBilled) return look?.();
    const payOrderId = lastUnpaid();
    if (payOrderId) NavigationHelper.goModalCashDesk(true, payOrderId, title);
  }

  return {
    /** Whether to submit. */
    async maySubmit(isStillThere: IsStillThere) {
      const isBilled = await makeUpBill();
      if (!(await isKnownUnpaid())) return false;
      const isWaiting = !isBilled || lastUnpaid() !== undefined;
      noteDone(isWaiting ? { ...unpaidTexts(what), look: () => payLast(isStillThere) } : undefined);
      return mayAdd();
    },

    /** Call it when a submission got no answer, unless nothing has been made before it is paid. */
    noteLostAnswer,

    /** Opens the cashier for what a submission has made. */
    bill(
      parameters: PayParameters | null | undefined,
      isStillThere: IsStillThere,
      beforeOpen?: () => unknown,
    ) {
      unbilled.current = parameters ?? {};
      return createPayOrder(parameters, {
        title,
        beforeOpen(payOrderId) {
          noteBilled(payOrderId);
          return beforeOpen?.();
        },
        isStillThere,
      });
    },

    /** What a press may ask. Draw it once. */
    dialog,
  };
}
