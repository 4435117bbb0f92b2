/** The space at both sides of a card. */
export const SIDE = 13;

export const HEADING_HEIGHT = 48;

/** Between two photos side by side. */
export const PHOTO_GAP = 12;
