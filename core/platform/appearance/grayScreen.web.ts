/*
 * Tells the SDK, then grays the whole page through its root element.
 */
import { sdk } from '#/core/platform/sdk/sdk';

export function setGrayScreen(isGray: boolean) {
  sdk.grayScreen.setEnabled(isGray);
  document.documentElement.style.filter = isGray ? 'grayscale(1)' : '';
}
