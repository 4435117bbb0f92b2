import { screenWidth } from '#/core/constants/metrics';

const SHORTEST = screenWidth / 3;
/** What the two avatars and their margins leave of a chat row. */
const LONGEST = screenWidth - 184;

/** The size of a chat picture's bubble: the picture, scaled until its longer side is within bounds. */
export function handleImageSize(width: number, height: number) {
  const longer = Math.max(width, height);
  if (!(width > 0 && height > 0)) return { width: SHORTEST, height: SHORTEST };
  const bounded = longer > LONGEST ? LONGEST : Math.max(longer, SHORTEST);
  return { width: (width * bounded) / longer, height: (height * bounded) / longer };
}
