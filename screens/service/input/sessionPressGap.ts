/** A press that acts on the conversation drops further ones for this long. */
export const SESSION_PRESS_GAP_MS = 2000;
