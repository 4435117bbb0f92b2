/** A digit of the price face is about this many times as wide as it is high. */
const DIGIT_WIDTH = 0.58;

/**
 * A sum is never cut short: a long one gets smaller. Its length tells how much, because a browser
 * cannot fit a text to its box.
 */
export const fitFigure = (text: string, room: number, largest: number) => ({
  fontSize: Math.min(largest, Math.floor(room / (text.length * DIGIT_WIDTH))),
});
