import { expect } from '@playwright/test';
import type { App } from '#/e2e/support/app';

/** Scrolls a chat to its top and drags it down. */
export async function pull({ page, text, settle }: App) {
  await expect(async () => {
    await page.mouse.move(380, 400);
    await page.mouse.wheel(0, -20_000);
    // Rows are measured as they come into sight, which moves the top.
    await settle();
    await expect(text('下拉查看更早的消息')).toBeInViewport({ ratio: 1, timeout: 500 });
  }).toPass();
  await page.mouse.down();
  await page.mouse.move(380, 600, { steps: 6 });
  await page.mouse.up();
}

/** Opens an order's chat from its detail. The button moves aside as the order's own buttons arrive. */
export async function openOrderChat(app: App) {
  await expect(app.button('联系客服')).toBeVisible();
  await app.settle();
  await app.button('联系客服').click();
}

export async function say(app: App, text: string) {
  await app.field('消息').fill(text);
  await app.field('消息').press('Enter');
}
