import { expect } from '@playwright/test';
import type { App } from '#/e2e/support/app';

async function scrollBy(app: App, distance: number) {
  await app.page.mouse.move(150, 500);
  await app.page.mouse.wheel(0, distance);
}

/**
 * Keeps scrolling down until the check holds. If a page is to fail, let the check wait for the effect: more scrolling
 * would request that page again.
 */
export const scrollUntil = (app: App, check: () => Promise<unknown>) =>
  expect(async () => {
    await scrollBy(app, 3000);
    await check();
  }).toPass({ intervals: [50], timeout: 15_000 });

/** A list says one or the other at its end. */
const END = /没有更多了|已经到底了呢/;

export const scrollToEnd = (app: App) =>
  scrollUntil(app, () => expect(app.text(END)).toBeInViewport({ timeout: 100 }));
