import type { PaymentState } from '#/core/pay/paymentState';
import { LONG_TIMEOUT_MS } from '#/screens/pay/flow/payFlow';

/** `showResult` opens the result page. `openNext` opens what follows the payment, such as the order's chat. */
export type Step = 'showResult' | 'openNext' | 'askProviders' | 'checkOrder' | 'askUser';

/** When the cashier checks its pay order, and the step for each state. Without a step, the user can go on paying. */
export const NEXT = {
  /** While a payment is under way. */
  poll: { paid: 'showResult' },
  /** The service has refused a payment. */
  refusal: { paid: 'showResult', closed: 'checkOrder', unpaid: 'checkOrder' },
  /** The user is back from a provider's own app. */
  return: { paid: 'openNext', closed: 'askProviders', unpaid: 'askProviders' },
  /**
   * Follows `return` if the service knows of no payment. Also asks the providers, since the user is often back before
   * the provider has told the service.
   */
  unpaidReturn: {
    paid: 'openNext',
    deciding: 'showResult',
    unknown: 'checkOrder',
    closed: 'checkOrder',
    unpaid: 'checkOrder',
  },
  /** The user says that they have paid. */
  claim: {
    paid: 'openNext',
    deciding: 'showResult',
    unknown: 'askUser',
    closed: 'checkOrder',
    unpaid: 'checkOrder',
  },
  /** Before each press that can move money. Also after "我已支付" for a QR code, since no provider sends the user back. */
  press: { paid: 'showResult', deciding: 'showResult', unknown: 'askUser' },
} satisfies Record<string, Partial<Record<PaymentState, Step>>>;

export type Occasion = keyof typeof NEXT;

/** How long to wait for each provider. Without a time, only the service is asked. */
export const TIMEOUT_MS: Partial<Record<Occasion, number>> = {
  unpaidReturn: 5000,
  claim: LONG_TIMEOUT_MS,
  press: LONG_TIMEOUT_MS,
};
