/*
 * Moves the sandbox clock forward by some minutes and reports the new time, refusing zero and
 * negative amounts before the clock is touched.
 */
import { act } from '#/sandbox/acts/act';
import { toNumber } from '#/sandbox/gateway/params';
import { refuse } from '#/sandbox/gateway/refusal';

export const clockActs = [
  act({
    name: 'advance-clock',
    group: 'Clock',
    label: 'Let time pass',
    fields: { minutes: { label: 'Minutes', initial: '30' } },
    run({ minutes }, { clock }) {
      if (toNumber(minutes) <= 0) return refuse('Time only moves forward.');
      clock.advance(toNumber(minutes), 'minute');
      return `It is now ${clock.stamp()}.`;
    },
  }),
];
