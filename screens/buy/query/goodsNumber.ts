/** Whether a list's keyword is a goods number. Blanks may precede the number, and anything may follow it. */
export const isGoodsNumber = (keyword: string | undefined) =>
  /^\s*(JS|DB|ZH|SY)\d{14}-\d{5}/.test(keyword ?? '');

/** The game search takes any two capitals, but nothing after the number. */
export const isWholeGoodsNumber = (text: string) => /^[A-Z]{2}\d{14}-\d{5}$/.test(text);
