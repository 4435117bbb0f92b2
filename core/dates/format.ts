import dayjs, { type Dayjs } from 'dayjs';
import { isFilled } from '#/core/validation/emptiness';

export const DATE = 'YYYY-MM-DD';
export const DATE_TIME = 'YYYY-MM-DD HH:mm:ss';

/** Texts without a zone, bare dates included, are read as local time. */
export type DateInput = Date | string | number;

const WEEKDAYS = ['周日', '周一', '周二', '周三', '周四', '周五', '周六'];

export const getShowDay = (date: DateInput) => WEEKDAYS[dayjs(date).day()];

/** "HH:mm" for today, "昨天" for yesterday, and nothing for any other day. */
function recentTime(time: Dayjs) {
  if (time.isSame(dayjs(), 'day')) return time.format('HH:mm');
  return time.isSame(dayjs().subtract(1, 'day'), 'day') ? '昨天' : undefined;
}

const timeOrDate = (time: Dayjs) => (time.isValid() ? (recentTime(time) ?? time.format(DATE)) : '');

/** The time column of chat and message lists. */
export function messageDateFormat(text: string | null | undefined) {
  if (!isFilled(text)) return undefined;
  const time = dayjs(text.slice(0, 19).replace('T', ' '));
  if (!time.isValid()) return undefined;
  const thisWeek = time.isAfter(dayjs().startOf('week'));
  return recentTime(time) ?? (thisWeek ? WEEKDAYS[time.day()] : time.format(DATE));
}

/** The time column of the customer-service list, whose times come as "month/day/year HH:mm:ss". */
export const formatDate = (text: string) =>
  timeOrDate(dayjs(text.trim().replace(/^(\d+)\/(\d+)\/(\d+)/, '$3-$1-$2')));

export const checkTime = (ms: number) => timeOrDate(dayjs(ms));

export const formatDateForDMY = (date: DateInput) => dayjs(date).format('MM/DD/YYYY HH:mm:ss');

/** Writes the date by a pattern such as "yyyy-MM-dd HH:mm"; a single letter is not padded. */
export function dateFormat(format: string, date: DateInput) {
  const time = dayjs(date);
  const parts = {
    y: time.year(),
    M: time.month() + 1,
    d: time.date(),
    H: time.hour(),
    m: time.minute(),
    s: time.second(),
  };
  return Object.entries(parts).reduce(
    (text, [letter, value]) =>
      text.replace(new RegExp(`${letter}+`), (run) => String(value).padStart(run.length, '0')),
    format,
  );
}

export function getCurrentTimeForHMS(date: DateInput, format: string) {
  if (![DATE, 'HH:mm:ss', DATE_TIME].includes(format)) throw new Error('Unsupported format type');
  return dayjs(date).format(format);
}

/** A whole hour as a clock shows it: "08:00". */
export const clockText = (hour: number | string) => `${String(hour).padStart(2, '0')}:00`;

/** The hour in such a text: "08" for "08:00". */
export const hourOf = (clock: string) => clock.replace(':00', '');

/** Every day from `start` to `end`, both included. */
export function getAllRangeDate(start: DateInput, end: DateInput) {
  const first = dayjs(start).startOf('day');
  const length = dayjs(end).startOf('day').diff(first, 'day') + 1;
  return Array.from({ length }, (_, index) => first.add(index, 'day').format(DATE));
}

export function createPathName() {
  const now = dayjs();
  return `${now.format('YYYYMMDDHm')}_${now.second() % 43}`;
}
