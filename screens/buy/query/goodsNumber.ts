/** Whether a list's keyword is a goods number. Blanks may precede the number, and anything may follow it. */
export const isGoodsNumber = (keyword: string | undefined) =>
  /^\s*(JS|DB|ZH|SY)\d{14}-\d{5}/.test(keyword ?? '');

/** For the game search: the number may start with any two capitals, but nothing may follow it. */
export const isWholeGoodsNumber = (text: string) => /^[A-Z]{2}\d{14}-\d{5}$/.test(text);
