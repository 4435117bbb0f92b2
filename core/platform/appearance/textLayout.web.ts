/**
 * In a row, a browser squeezes every text yet never below its longest word, so one long address pushes its
 * neighbours off the screen. On a phone a text gives way only when its style says so, and then as far as it must.
 * `:where` leaves every style the last word. An input cuts its text short with an ellipsis, too.
 */
const PHONE_RULES = `:where([dir="auto"]:not(input, textarea)) {
  flex-shrink: 0;
  min-width: 0;
  max-width: 100%;
}
input { text-overflow: ellipsis; }`;

export function layTextsOutAsOnPhones() {
  document.head.append(Object.assign(document.createElement('style'), { textContent: PHONE_RULES }));
}
