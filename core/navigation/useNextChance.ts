import { useEffect } from 'react';
import { UserLoginSuccessNoti } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { keepTrying } from '#/core/hooks/keepTrying';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useOnFront } from '#/core/navigation/useOnFront';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';

/**
 * Tries again what has failed when it may succeed: after a login, for want of which it may have failed, each time the
 * screen or the app comes to the front, and as the user asks for anything else that has failed there. What got no answer
 * (`isUnheard`) is also asked for every ten seconds while they stay. Nobody has asked for that, so it must be `isSilent`.
 */
export function useNextChance(
  hasFailed: (after: 'login' | 'return') => boolean,
  retry: (isSilent: boolean) => unknown,
  isUnheard = false,
) {
  const isInFront = useScreenFocused();
  const isMounted = useIsMounted();

  async function look(isSilent = false) {
    // What loads anyway, on each return or by the same press, has begun to by then.
    await undefined;
    if (isMounted() && hasFailed('return')) await retry(isSilent);
  }
  useAppEvent(UserLoginSuccessNoti, () => hasFailed('login') && retry(false));
  useAppEvent('RetryPressed', () => isInFront && look());
  useOnFront(() => look());

  const isWaiting = isUnheard && isInFront;
  const tryAgain = useStableCallback(() => look(true));
  useEffect(() => (isWaiting ? keepTrying(tryAgain) : undefined), [isWaiting, tryAgain]);
}
