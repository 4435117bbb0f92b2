/*
 * Adds one page-wide style rule, so it also covers controls that are mounted later.
 */
import { topBarHeight } from '#/core/constants/metrics';
import { space } from '#/core/constants/theme';

const RULES = `:focus { scroll-margin-top: ${topBarHeight + space.md}px; }`;

export function keepFocusBelowHeaders() {
  document.head.append(Object.assign(document.createElement('style'), { textContent: RULES }));
}
