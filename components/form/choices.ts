/** In the wizard each option, and the button that leads to more of them, takes one press in this time. */
export const OPTION_THROTTLE_MS = 1500;

/** Callers mark a field without options by the list [-1]. */
export type OptionTexts = readonly (string | number)[];

export const textsOf = (options: OptionTexts = []) => options.filter((each) => typeof each === 'string');

/** Without the -1 or the gap that stands for "nothing chosen". */
export const chosenAmong = (indexes: readonly (number | undefined)[] = []) =>
  indexes.filter((index): index is number => index !== undefined && index >= 0);

/** The options that hold the search text, each with its place in the whole list. */
export function searchOptions(options: readonly string[], search: string, amongEqual: 'first' | 'last') {
  if (search === '') return options.map((text, index) => ({ text, index }));
  return options
    .filter((text) => text.toLowerCase().includes(search.toLowerCase()))
    .map((text) => ({
      text,
      index: amongEqual === 'first' ? options.indexOf(text) : options.lastIndexOf(text),
    }));
}
