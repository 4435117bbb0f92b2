/**
 * In a row, a browser squeezes every text yet never below its longest word, so one long address pushes its
 * neighbours off the screen. On a phone a text gives way only when its style says so, and then as far as it must.
 * `:where` leaves every style the last word.
 */
const PHONE_RULES = `:where([dir="auto"]:not(input, textarea)) {
  flex-shrink: 0;
  min-width: 0;
  max-width: 100%;
}`;

export function layTextsOutAsOnPhones() {
  document.head.append(Object.assign(document.createElement('style'), { textContent: PHONE_RULES }));
}
