import dayjs, { type Dayjs, type ManipulateType } from 'dayjs';

const WIRE_FORMAT = 'YYYY-MM-DD HH:mm:ss';

/** The real time, plus whatever the desk or a test has let pass. */
export function createClock() {
  let skippedMs = 0;
  const now = () => dayjs().add(skippedMs, 'millisecond');
  const stamp = (time: Dayjs = now()) => time.format(WIRE_FORMAT);

  return {
    now,
    /** A time as the services write it. */
    stamp,
    ago: (amount: number, unit: ManipulateType) => stamp(now().subtract(amount, unit)),
    ahead: (amount: number, unit: ManipulateType) => stamp(now().add(amount, unit)),
    advance(amount: number, unit: ManipulateType) {
      const from = now();
      skippedMs += from.add(amount, unit).diff(from);
    },
  };
}

export type Clock = ReturnType<typeof createClock>;
