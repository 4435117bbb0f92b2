/**
 * Keeps the scroll positions in a covered screen. The navigator takes such a screen out of the layout. That empties its
 * boxes, so every list and scroll view would start again at its top. With `content-visibility`, the screen keeps its
 * layout. It is still not drawn, and stays out of the reach of the Tab key, screen readers and searches.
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
