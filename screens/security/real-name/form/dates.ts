export interface DateParts {
  year: number;
  /** From 1 to 12. */
  month: number;
  day: number;
}

const FIRST_YEAR = 1900;

export const partsOf = (date: Date): DateParts => ({
  year: date.getFullYear(),
  month: date.getMonth() + 1,
  day: date.getDate(),
});

/** Reads "2008-2-9", padded or not. */
export function readDate(text: string): DateParts {
  const [year = FIRST_YEAR, month = 1, day = 1] = text.split('-').map(Number);
  return { year, month, day };
}

/** Without leading zeros. */
export const writeDate = ({ year, month, day }: DateParts) => `${year}-${month}-${day}`;

const daysIn = (year: number, month: number) => new Date(year, month, 0).getDate();

/** This date `years` earlier, or 28 February if there is no 29th. */
export function yearsBefore(years: number, { year, month, day }: DateParts): DateParts {
  const then = year - years;
  return { year: then, month, day: Math.min(day, daysIn(then, month)) };
}

/** The last month and the last day that the wheels offer at `date`. No date lies after `last`. */
function wheelEnds({ year, month }: DateParts, last: DateParts) {
  const lastMonth = year === last.year ? last.month : 12;
  const isLastMonth = year === last.year && month >= last.month;
  return { month: lastMonth, day: isLastMonth ? last.day : daysIn(year, Math.min(month, lastMonth)) };
}

/** The nearest date that the wheels can show. */
export function withinWheels(date: DateParts, last: DateParts): DateParts {
  const ends = wheelEnds(date, last);
  return { year: date.year, month: Math.min(date.month, ends.month), day: Math.min(date.day, ends.day) };
}

const upTo = (end: number, unit: string, start = 1) =>
  Array.from({ length: end - start + 1 }, (_, index) => `${start + index}${unit}`);

/** What the three wheels offer, and where each stands. */
export function wheelsAt(date: DateParts, last: DateParts) {
  const ends = wheelEnds(date, last);
  return [
    { part: 'year', label: '年', first: FIRST_YEAR, entries: upTo(last.year, '年', FIRST_YEAR) },
    { part: 'month', label: '月', first: 1, entries: upTo(ends.month, '月') },
    { part: 'day', label: '日', first: 1, entries: upTo(ends.day, '日') },
  ] as const;
}
