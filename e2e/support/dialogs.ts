import type { App } from '#/e2e/support/app';

/** A button of the dialog in front. */
export const inDialog = (app: App, name: string) =>
  app.role('dialog').getByRole('button', { name, exact: true });
