import type { Page } from '@playwright/test';

/**
 * A finger stays with the control that it has touched. A mouse does not: when an answer moves the control
 * between the button's down and up, the browser sends the click to some ancestor, and the press is lost
 * without a word. This hands it back. Drags are left alone.
 */
export const pressLikeAFinger = (page: Page) =>
  page.addInitScript(() => {
    let press: PointerEvent | undefined;
    const capture = { capture: true };

    addEventListener('pointerdown', (down) => (press = down), capture);
    addEventListener('pointermove', () => (press = undefined), capture);
    addEventListener(
      'click',
      (click) => {
        // Playwright cancels a press that has missed its control, and makes another.
        const touched = press?.defaultPrevented ? undefined : press?.target;
        press = undefined;
        if (!(touched instanceof Node) || !touched.isConnected || touched === click.target) return;
        click.stopImmediatePropagation();
        touched.dispatchEvent(new MouseEvent('click', click));
      },
      capture,
    );
  });
