import { toastStore } from '#/core/toast/toastStore';
import { passTime } from '#/testing/time';

/** The texts of the toasts that show, for a test that draws nothing. */
export const shownToasts = () => toastStore.getSnapshot().map(({ content }) => content);

/** The same under a fake clock, once the toasts that are shown with a delay have come. */
export async function awaitedToasts() {
  await passTime(100);
  return shownToasts();
}
