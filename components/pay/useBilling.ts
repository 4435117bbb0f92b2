import { useRef } from 'react';
import { useRepeatWarning } from '#/components/dialogs/useRepeatWarning';
import type { PayParameters } from '#/core/api/newpay/payOrder';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { createPayOrder } from '#/core/pay/createPayOrder';
import { useLeaveOncePaid } from '#/core/pay/useLeaveOncePaid';
import type { FateLookup } from '#/core/pay/useOwnPayOrders';
import { repeatTexts, unpaidTexts } from './repeatTexts';

interface BillingSetup {
  /** What a submission makes, as the user calls it. */
  what: string;
  /** The name of the list in which that shows, and the way there. */
  list: string;
  look: () => unknown;
  lookUpFate?: FateLookup;
}

/**
 * For a form whose every submission is something more to pay for. One that has been left unpaid may yet be paid, by a
 * payer who is still at work, and may hold stock: so the next press offers to pay that first. Await all of this inside
 * the screen's `useSubmitLock`.
 */
export function useBilling({ what, list, look, lookUpFate }: BillingSetup) {
  const { mayAdd, noteLostAnswer, noteDone, dialog } = useRepeatWarning(repeatTexts(what, list), look);
  const { notePayOrder, isKnownUnpaid, lastUnpaid } = useLeaveOncePaid({ lookUpFate });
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
    if (!(await makeUpBill()) || !(await isKnownUnpaid()) || !isStillThere()) return;
    const payOrderId = lastUnpaid();
    if (payOrderId) NavigationHelper.goModalCashDesk(true, payOrderId, '');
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

    /** Call it when a submission got no answer. */
    noteLostAnswer,

    /** Opens the cashier for what a submission has made. */
    bill(parameters: PayParameters | undefined, isStillThere: IsStillThere, beforeOpen?: () => void) {
      unbilled.current = parameters;
      return createPayOrder(parameters, {
        beforeOpen(payOrderId) {
          noteBilled(payOrderId);
          beforeOpen?.();
        },
        isStillThere,
      });
    },

    /** What a press may ask. Draw it once. */
    dialog,
  };
}
