import { useDecision } from '#/components/dialogs/useDecision';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { showResult } from '#/core/pay/payOnce';
import { hasResult, isBusinessWithPayer, traceBusiness } from '#/core/pay/tracePayment';
import { ToastUtil } from '#/core/toast/ToastUtil';

async function findPayment(businessIds: readonly string[]) {
  const trace = await traceBusiness(businessIds);
  return { paid: trace && hasResult(trace) ? trace.payOrderId : undefined, isOpen: trace !== undefined };
}

/**
 * For every button that cancels something unpaid, which `what` names: a payer can have the money before the platform hears
 * of it.
 */
export function useCancelCheck(what: string) {
  const { decide, dialog } = useDecision();

  return {
    /**
     * Leads to the result of what has been paid, and lets the user decide where a payer may be at work. Await it inside the
     * submit lock, before anything is cancelled.
     */
    async mayCancel(businessIds: readonly string[], isStillThere: IsStillThere) {
      let { paid, isOpen } = await findPayment(businessIds);
      if (!isOpen && !isBusinessWithPayer(businessIds)) return true;
      if (!isStillThere()) {
        ToastUtil.showText(`${what}可能正在支付，未取消`);
        return false;
      }
      if (!paid) {
        const decision = await decide({
          title: `${what}可能正在支付`,
          message: `${what}已打开付款页面。如果您已经付款，请不要取消。`,
          main: '暂不取消',
          other: '仍要取消',
        });
        if (decision !== 'other') return false;
        // The payment can have come through while the question stood.
        ({ paid } = await findPayment(businessIds));
      }
      if (paid) showResult(paid);
      return !paid;
    },

    /** What a press may ask. Draw it once. */
    dialog,
  };
}
