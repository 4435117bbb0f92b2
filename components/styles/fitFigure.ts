/** The width of a digit in the price font, as a share of its height. */
const DIGIT_WIDTH = 0.58;

/**
 * Shrinks a long sum instead of cutting it off. The font size follows from the text's length, since a browser can't fit
 * a text to its box.
 */
export const fitFigure = (text: string, room: number, largest: number) => ({
  fontSize: Math.min(largest, Math.floor(room / (text.length * DIGIT_WIDTH))),
});
