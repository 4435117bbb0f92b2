/** A multiple choice after a tap on one option. Keeps the order in which the options were chosen. */
export const toggled = <Option>(chosen: readonly Option[], option: Option) =>
  chosen.includes(option) ? chosen.filter((each) => each !== option) : [...chosen, option];
