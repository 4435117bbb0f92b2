const BEIJING_AHEAD_MS = 8 * 60 * 60 * 1000;

/** The year of the newest orders. The service uses Beijing's year, which begins earlier than further west. */
export const newestYear = () => new Date(Date.now() + BEIJING_AHEAD_MS).getUTCFullYear();
