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
 * Repeats a failed load when it may succeed: after a login, each time the screen or the app comes to the front, and
 * when the user retries anything else on the screen. A load that got no answer (`hasNoAnswer`) is also repeated while
 * the user stays (`keepTrying`). `retry` then gets the options for a silent load.
 */
export function useAutoRetry(
  hasFailed: (after: 'login' | 'return') => boolean,
  retry: (options?: CallOptions) => unknown,
  hasNoAnswer = false,
) {
  const isInFront = useScreenFocused();
  const isMounted = useIsMounted();

  async function look(after: 'login' | 'return', options?: CallOptions) {
    // By then, whatever loads anyway on this login, return or press has begun, and needs no retry.
    await undefined;
    if (isMounted() && hasFailed(after)) await retry(options);
  }
  useAppEvent(UserLoginSuccessNoti, () => look('login'));
  useAppEvent('RetryPressed', () => isInFront && look('return'));
  useOnFront(() => look('return'));

  const isWaiting = hasNoAnswer && isInFront;
  const tryAgain = useStableCallback(() => look('return', { isSilent: true }));
  useEffect(() => (isWaiting ? keepTrying(tryAgain) : undefined), [isWaiting, tryAgain]);
}
