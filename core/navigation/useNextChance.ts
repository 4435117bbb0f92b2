import { UserLoginSuccessNoti } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useOnFront } from '#/core/navigation/useOnFront';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';

/**
 * Tries again what has failed when it may succeed: after a login, for want of which it may have failed, each time the
 * screen or the app comes to the front, and as the user asks for anything else that has failed there.
 */
export function useNextChance(hasFailed: (after: 'login' | 'return') => boolean, retry: () => unknown) {
  const isInFront = useScreenFocused();
  const isMounted = useIsMounted();

  async function look() {
    // What loads anyway, on each return or by the same press, has begun to by then.
    await undefined;
    if (isMounted() && hasFailed('return')) await retry();
  }
  useAppEvent(UserLoginSuccessNoti, () => hasFailed('login') && retry());
  useAppEvent('RetryPressed', () => isInFront && look());
  useOnFront(look);
}
