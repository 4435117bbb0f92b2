import type { Standing } from '#/core/pay/standing';
import { LONG_PATIENCE_MS } from '#/screens/pay/road/payRoad';

export type Step = 'showResult' | 'leadOn' | 'askPayers' | 'lookAtOrder' | 'askUser';

/** When the cashier asks what has become of its pay order, and what follows. Where nothing does, it goes on. */
export const NEXT = {
  /** While a payer is at work. */
  poll: { paid: 'showResult' },
  /** The service has refused a payment. */
  refusal: { paid: 'showResult', closed: 'lookAtOrder', unpaid: 'lookAtOrder' },
  /** The user is back from a payer's own app. */
  return: { paid: 'leadOn', closed: 'askPayers', unpaid: 'askPayers' },
  /** The service has not heard of their payment, but whoever has just paid is often back before the payer's notice. */
  unpaidReturn: {
    paid: 'leadOn',
    deciding: 'showResult',
    silent: 'lookAtOrder',
    closed: 'lookAtOrder',
    unpaid: 'lookAtOrder',
  },
  /** The user says that they have paid. */
  claim: {
    paid: 'leadOn',
    deciding: 'showResult',
    silent: 'askUser',
    closed: 'lookAtOrder',
    unpaid: 'lookAtOrder',
  },
  /** Before each press that can move money, and whenever a QR code is said to be paid: it sends nobody back. */
  press: { paid: 'showResult', deciding: 'showResult', silent: 'askUser' },
} satisfies Record<string, Partial<Record<Standing, Step>>>;

export type Occasion = keyof typeof NEXT;

/** How long each payer is waited for as well. Without a time only the service is asked. */
export const PATIENCE_MS: Partial<Record<Occasion, number>> = {
  unpaidReturn: 5000,
  claim: LONG_PATIENCE_MS,
  press: LONG_PATIENCE_MS,
};
