const isBlankText = (text: string) => text === 'undefined' || text.trim() === '';

/** Whether the value counts as false or reads as nothing: blanks, "undefined", an empty list. */
function holdsNothing(value: unknown) {
  if (!value) return true;
  if (typeof value === 'string') return isBlankText(value);
  return Array.isArray(value) && String(value).trim() === '';
}

/** For amounts and texts: the number 0 is an unset amount, so it is empty. */
export const Helper = { isEmpty: holdsNothing };

/** For codes and counts: the number 0 is a value. */
export const CommonUtils = { isEmpty: (value: unknown) => value !== 0 && holdsNothing(value) };

/** Judges containers by their entries; no number or boolean is empty. */
export function isEmptyPlus(value: unknown) {
  if (value === undefined || value === null) return true;
  if (typeof value === 'string') return isBlankText(value);
  if (Array.isArray(value)) return value.length === 0;
  if (value instanceof Map || value instanceof Set) return value.size === 0;
  return typeof value === 'object' && Object.keys(value).length === 0;
}

/** The opposite of `Helper.isEmpty`, for callers that go on to use the value. */
export const isFilled = <Value>(value: Value): value is NonNullable<Value> => !holdsNothing(value);
