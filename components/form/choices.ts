/** In the wizard, an option ignores further presses for this long. So does the button that leads to more options. */
export const OPTION_THROTTLE_MS = 1500;

/** Callers pass [-1] for a field without options. */
export type OptionTexts = readonly (string | number)[];

export const textsOf = (options: OptionTexts = []) => options.filter((each) => typeof each === 'string');

/** The chosen indexes, without the -1 or `undefined` that stands for "nothing chosen". */
export const chosenAmong = (indexes: readonly (number | undefined)[] = []) =>
  indexes.filter((index): index is number => index !== undefined && index >= 0);

/** The options that contain the search text, each with its index in the whole list. */
export function searchOptions(options: readonly string[], search: string, amongEqual: 'first' | 'last') {
  if (search === '') return options.map((text, index) => ({ text, index }));
  return options
    .filter((text) => text.toLowerCase().includes(search.toLowerCase()))
    .map((text) => ({
      text,
      index: amongEqual === 'first' ? options.indexOf(text) : options.lastIndexOf(text),
    }));
}
