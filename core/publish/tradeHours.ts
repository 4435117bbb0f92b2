import { hourOf } from '#/core/dates/format';

/** The hours between which goods are on sale. If the end is not later than the start, it is on the next day. */
export interface TradeHours {
  /** Hours as texts, in the form in which they were chosen or stored. */
  start: string;
  end: string;
  /** The position in `TRADE_HOUR_OPTIONS`. */
  option: number;
}

const PERIODS = [
  { label: '全天', start: '0', end: '24' },
  { label: '08点-24点', start: '08', end: '24' },
  { label: '12点-24点', start: '12', end: '24' },
  { label: '13点-次日8点', start: '13', end: '08' },
];

/** The option for which the seller chooses both hours. */
const CUSTOM_HOURS = PERIODS.length;

export const TRADE_HOUR_OPTIONS = [...PERIODS.map(({ label }) => label), '自定义'];

const isSameHour = (one: string, other: string) => Number(one) === Number(other);

const twoDigits = (hour: number | string | undefined) => String(hour ?? 0).padStart(2, '0');

export const ALL_DAY: TradeHours = { start: '0', end: '24', option: 0 };

/** Hours as they were stored, with the option that names them. */
export function tradeHoursOf(start: string, end: string): TradeHours {
  const option = PERIODS.findIndex(
    (period) => isSameHour(period.start, start) && isSameHour(period.end, end),
  );
  return { start, end, option: option < 0 ? CUSTOM_HOURS : option };
}

/** The default of the publish configuration, which counts in whole hours. */
export const defaultTradeHours = ([start, end]: readonly (number | string)[]) =>
  tradeHoursOf(twoDigits(start), twoDigits(end));

/** The hours after a tap on an option; nothing for the one that asks for both hours first. */
export function hoursOfOption(option: number): TradeHours | undefined {
  const period = PERIODS[option];
  return period && { start: period.start, end: period.end, option };
}

/** The hours once the wheels have been confirmed, which return texts such as "08:00". */
export function turnedTo(hours: TradeHours, startTime: string, endTime: string): TradeHours {
  const start = hourOf(startTime);
  const end = hourOf(endTime);
  if (isSameHour(start, hours.start) && isSameHour(end, hours.end)) return hours;
  return { start, end, option: CUSTOM_HOURS };
}

export function tradeHoursLabel({ start, end, option }: TradeHours) {
  if (isSameHour(start, '0') && isSameHour(end, '24')) return '全天';
  return option === CUSTOM_HOURS ? `${start}点-${end}点` : (TRADE_HOUR_OPTIONS[option] ?? '');
}
