/** After a press that starts or ends a dialog, further presses are ignored for this long. */
export const SESSION_PRESS_GAP_MS = 2000;
