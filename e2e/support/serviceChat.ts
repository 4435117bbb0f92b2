import { expect } from '@playwright/test';
import type { App } from '#/e2e/support/app';

/** Waits until customer service has answered in its general chat. */
export async function expectServiceChat(app: App) {
  await app.expectRoute('RobotChat');
  await expect(app.text('您好，需要您选择问题类型哦~')).toBeInViewport();
}
