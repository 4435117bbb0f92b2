import { Dimensions, type ScaledSize } from 'react-native';
import { CommonPlateGrayColor, CommonWhite } from '#/core/constants/colors';
import { shadow } from '#/core/constants/theme';

/** As wide as the app gets: no phone held upright is wider. */
const MAX_WIDTH = 480;

/**
 * In a wider window, the app is in the middle. `contain` makes the body the frame of whatever is fixed to the window,
 * such as a dialog. It also cuts off what slides past the sides.
 */
const RULES = `@media (min-width: ${MAX_WIDTH}px) {
  html { background: ${CommonPlateGrayColor}; }
  body {
    width: ${MAX_WIDTH}px;
    margin: 0 auto;
    contain: content;
    background: ${CommonWhite};
    box-shadow: ${shadow.floating};
  }
  /* A bar would take a part of the width that sizes are reckoned from. */
  * { scrollbar-width: none; }
}`;

/** Corrects the width for all listeners: it runs first, and they all get the same object. */
function correct({ window }: { window: ScaledSize }) {
  window.width = Math.min(window.width, MAX_WIDTH);
}

document.head.append(Object.assign(document.createElement('style'), { textContent: RULES }));
correct({ window: Dimensions.get('window') });
Dimensions.addEventListener('change', correct);
