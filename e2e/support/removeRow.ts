import type { Locator } from '@playwright/test';
import type { App } from '#/e2e/support/app';

/** Slides a conversation's row aside with the mouse, and presses what that uncovers. */
export async function removeRow({ page }: App, row: Locator) {
  await row.hover();
  const y = ((await row.boundingBox())?.y ?? 0) + 40;
  await page.mouse.down();
  await page.mouse.move(60, y, { steps: 8 });
  await page.mouse.up();
  await row.locator('xpath=../..').getByRole('button', { name: '移除' }).click();
}
