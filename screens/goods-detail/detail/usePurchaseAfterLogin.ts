import { useRef, useState } from 'react';
import { UserCancelLoginNoti, UserLoginSuccessNoti } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useOnFront } from '#/core/navigation/useOnFront';
import type { GoodsTip } from './tips';
import type { BuyRoad } from './useBuyRoad';

/** Carries on, once, with a purchase that had to wait for a login. What stops it comes back as `tip`. */
export function usePurchaseAfterLogin({ buy, travel }: BuyRoad) {
  const isWaiting = useRef(false);
  const [tip, setTip] = useState<GoodsTip>();
  // It may hold no more by then. The page looks at the goods again, and the next press at the rest.
  useOnFront(() => setTip(undefined));

  useAppEvent(UserLoginSuccessNoti, () => {
    if (!isWaiting.current) return;
    isWaiting.current = false;
    void travel((isStillThere) => buy(isStillThere, setTip));
  });
  useAppEvent(UserCancelLoginNoti, () => {
    isWaiting.current = false;
  });

  const buyAfterLogin = () => {
    isWaiting.current = true;
  };

  return { buyAfterLogin, tip };
}
