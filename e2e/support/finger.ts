import type { Page } from '@playwright/test';

/**
 * Sends each click to the control that was touched, as for a finger. With a mouse, an answer can move the control
 * between the button's down and up. The browser then clicks some ancestor, and the press is lost. Drags are left alone.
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
