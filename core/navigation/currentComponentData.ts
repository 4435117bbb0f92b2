import { openRoutes } from '#/core/navigation/navigate';

/** The route on top of the stack; empty until the navigator is ready. */
export const currentComponentData = (): { key?: string; name?: string; params?: object } =>
  openRoutes().at(-1) ?? {};
