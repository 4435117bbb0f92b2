import { closeScreen, openRoutes } from '#/core/navigation/navigate';
import type { ScreenName } from '#/core/navigation/routes';

const EARLIER: readonly string[] = [
  'PublishAccountEquipmentFirstPage',
  'PublishAccountSecondPage',
] satisfies ScreenName[];

/** Takes the steps below the last one out of the stack. */
export function closeEarlierSteps() {
  for (const { key, name } of openRoutes()) if (EARLIER.includes(name)) closeScreen(key);
}
