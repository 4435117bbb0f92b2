import dayjs from 'dayjs';
import type { DateInput } from '#/core/dates/format';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const msUntil = (date: DateInput) => dayjs(date).valueOf() - Date.now();

/** `month` and `days` each measure the whole span; the smaller parts are remainders. */
export function caluateTimeDifference(ms: number) {
  const towardsZero = (part: number) => (part < 0 ? part + 1 : part);
  return {
    month: towardsZero(Math.floor(ms / (30 * DAY))),
    days: towardsZero(Math.floor(ms / DAY)),
    hours: towardsZero(Math.floor((ms % DAY) / HOUR)),
    minutes: towardsZero(Math.floor((ms % HOUR) / MINUTE)),
    seconds: towardsZero(Math.round((ms % MINUTE) / SECOND)),
    Milliseconds: ms,
  };
}

export const timeDifference = (from: DateInput, to: DateInput) => caluateTimeDifference(dayjs(to).diff(from));

/** Whole days from now until the date, rounded up. */
export const getTimeDifference = (date: DateInput) => Math.ceil(msUntil(date) / DAY) || 0;

/** "1时2分" from an hour on, "1分2秒" below. */
export function timRemain(ms: number) {
  const hours = Math.floor(ms / HOUR);
  const minutes = Math.floor((ms % HOUR) / MINUTE);
  const seconds = Math.floor((ms % MINUTE) / SECOND);
  const minutesText = minutes === 0 ? '' : `${minutes}分`;
  return { dateString: hours === 0 ? `${minutesText}${seconds}秒` : `${hours}时${minutesText}` };
}

/** Seconds from now until the date, never below 0. */
export const getDiffTime = (date: DateInput) => Math.max(0, Math.round(msUntil(date) / SECOND));

export const getTargetTime = (seconds: number) => new Date(Date.now() + seconds * SECOND);

/** Less than seven days before or after now. */
export const SameWeek = (date: DateInput) => Math.abs(msUntil(date)) < 7 * DAY;

/** "mm:ss" within the hour. */
export const formatSeconds = (seconds: number) =>
  [(seconds % 3600) / 60, seconds % 60].map((part) => String(Math.floor(part)).padStart(2, '0')).join(':');

/** Whether `ms` have passed. Also true if the clock was set back, so that nothing waits too long. */
export function hasPassed(ms: number, since: number) {
  const elapsed = Date.now() - since;
  return elapsed >= ms || elapsed < 0;
}

export const delay = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

/**
 * Resolves with `otherwise` after the time limit. For calls that may never answer, such as those to a vendor's module.
 */
export function withTimeLimit<Answer>(answer: Promise<Answer>, limitMs: number, otherwise: Answer) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<Answer>((resolve) => {
    timer = setTimeout(resolve, limitMs, otherwise);
  });
  return Promise.race([answer, tooLate]).finally(() => clearTimeout(timer));
}
