import type { App } from '#/e2e/support/app';

/** Lets a press throttle or a countdown run out. The page's clock must have been installed. */
export const wait = (app: App, milliseconds: number) => app.page.clock.fastForward(milliseconds);
