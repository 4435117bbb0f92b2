import type { Act } from '#/sandbox/acts/act';
import { clockActs } from '#/sandbox/acts/clock';
import { connectionActs } from '#/sandbox/acts/connections';
import { sessionActs } from '#/sandbox/acts/sessions';

export const acts: Act[][] = [
  // One line for each file of acts; the desk shows them in this order.
  clockActs,
  sessionActs,
  connectionActs,
];
