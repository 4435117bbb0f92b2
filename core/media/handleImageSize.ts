/** The width of the two avatars of a chat row with their margins. */
const AVATARS = 184;

/** The size of a chat picture's bubble: the picture, scaled until its longer side is within bounds. */
export function handleImageSize(width: number, height: number, screenWidth: number) {
  const [shortest, longest] = [screenWidth / 3, screenWidth - AVATARS];
  const longer = Math.max(width, height);
  if (!(width > 0 && height > 0)) return { width: shortest, height: shortest };
  const bounded = longer > longest ? longest : Math.max(longer, shortest);
  return { width: (width * bounded) / longer, height: (height * bounded) / longer };
}
