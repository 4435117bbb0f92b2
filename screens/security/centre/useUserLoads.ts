import { useEffect, useEffectEvent } from 'react';
import { UserInfoChanged, UserLoginSuccessNoti } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';

/** Loads on mount and after each change of the user's data. A login may bring another user, so it forgets first. */
export function useUserLoads(load: () => Promise<unknown>, forget: () => void) {
  const onMount = useEffectEvent(load);
  useEffect(() => void onMount(), []);
  useAppEvent(UserInfoChanged, load);
  useAppEvent(UserLoginSuccessNoti, () => {
    forget();
    void load();
  });
}
