import type { Act } from '#/sandbox/acts/act';
import { clockActs } from '#/sandbox/acts/clock';
import { connectionActs } from '#/sandbox/acts/connections';
import { sessionActs } from '#/sandbox/acts/sessions';

/**
 * Every file of acts, in the order in which the desk shows them.
 * Each has one import above and one line below.
 */
export const acts: Act[][] = [
  // What moves a trade goes above the clock.
  clockActs,
  sessionActs,
  connectionActs,
];
