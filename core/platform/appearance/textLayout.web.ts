/**
 * Shrinks texts in a row as a phone does: only if the text's style says so, and then as far as needed. A browser
 * shrinks every text, but never below its longest word. So one long address would push its neighbours off the screen.
 * `:where` lets every style override these rules. Inputs also get an ellipsis.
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
