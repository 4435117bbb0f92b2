import dayjs, { type Dayjs, type ManipulateType } from 'dayjs';

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Formats as `YYYY-MM-DD HH:mm:ss`. A new world needs thousands of times, so no format pattern is parsed for each. */
function wireTime(time: Date) {
  const date = [time.getFullYear(), time.getMonth() + 1, time.getDate()].map(twoDigits).join('-');
  return `${date} ${[time.getHours(), time.getMinutes(), time.getSeconds()].map(twoDigits).join(':')}`;
}

/** The real time, plus whatever the desk or a test has let pass. */
export function createClock() {
  let skippedMs = 0;
  const now = () => dayjs(Date.now() + skippedMs);
  const stamp = (time: Dayjs = now()) => wireTime(time.toDate());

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
