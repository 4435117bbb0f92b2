import { UserLoginSuccessNoti } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useOnFront } from '#/core/navigation/useOnFront';

/**
 * Tries again what has failed when it may succeed: after a login, for want of which it may have failed, and each time the
 * screen or the app comes to the front.
 */
export function useNextChance(hasFailed: (after: 'login' | 'return') => boolean, retry: () => unknown) {
  useAppEvent(UserLoginSuccessNoti, () => hasFailed('login') && retry());
  useOnFront(async () => {
    // A screen that loads whenever it comes back has begun to by then.
    await undefined;
    if (hasFailed('return')) await retry();
  });
}
