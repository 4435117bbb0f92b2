/**
 * The navigator takes a covered screen out of the layout. That empties its boxes, so every list and scroll view
 * in it would start again at its top. Skipped instead, the screen costs no drawing and stays out of the reach of
 * the Tab key, screen readers and searches all the same, but it keeps its layout and with it every offset.
 */
const RULES = `@supports (content-visibility: hidden) {
  [aria-hidden="true"][style*="display: none"] {
    display: flex !important;
    content-visibility: hidden;
  }
}`;

export function keepCoveredScreensLaidOut() {
  document.head.append(Object.assign(document.createElement('style'), { textContent: RULES }));
}
