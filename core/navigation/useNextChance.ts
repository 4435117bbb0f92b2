import { useEffect } from 'react';
import { UserLoginSuccessNoti } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { keepTrying } from '#/core/hooks/keepTrying';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useOnFront } from '#/core/navigation/useOnFront';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import type { CallOptions } from '#/core/request/FetchManager';

/**
 * Tries again what has failed when it may succeed: after a login, for want of which it may have failed, each time the
 * screen or the app comes to the front, and as the user asks for anything else that has failed there. What got no answer
 * (`isUnheard`) is also asked for every ten seconds while they stay: `retry` is handed the options for that.
 */
export function useNextChance(
  hasFailed: (after: 'login' | 'return') => boolean,
  retry: (options?: CallOptions) => unknown,
  isUnheard = false,
) {
  const isInFront = useScreenFocused();
  const isMounted = useIsMounted();

  async function look(after: 'login' | 'return', options?: CallOptions) {
    // What loads anyway, on each login or return or by the same press, has begun to by then.
    await undefined;
    if (isMounted() && hasFailed(after)) await retry(options);
  }
  useAppEvent(UserLoginSuccessNoti, () => look('login'));
  useAppEvent('RetryPressed', () => isInFront && look('return'));
  useOnFront(() => look('return'));

  const isWaiting = isUnheard && isInFront;
  const tryAgain = useStableCallback(() => look('return', { isSilent: true }));
  useEffect(() => (isWaiting ? keepTrying(tryAgain) : undefined), [isWaiting, tryAgain]);
}
