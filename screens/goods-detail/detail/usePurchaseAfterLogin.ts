import { useRef, useState } from 'react';
import { UserCancelLoginNoti, UserLoginSuccessNoti } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useOnFront } from '#/core/navigation/useOnFront';
import type { GoodsTip } from './tips';
import type { BuyFlow } from './useBuyFlow';

/** Continues a purchase, once, after the login that it needed. If something stops it, `tip` says what. */
export function usePurchaseAfterLogin({ buy, exclusively }: BuyFlow) {
  const isWaiting = useRef(false);
  const [tip, setTip] = useState<GoodsTip>();
  // When the user returns, the tip may be outdated. The page checks the goods again, and the next press checks the
  // rest.
  useOnFront(() => setTip(undefined));

  useAppEvent(UserLoginSuccessNoti, () => {
    if (!isWaiting.current) return;
    isWaiting.current = false;
    void exclusively((isStillThere) => buy(isStillThere, setTip));
  });
  useAppEvent(UserCancelLoginNoti, () => {
    isWaiting.current = false;
  });

  const buyAfterLogin = () => {
    isWaiting.current = true;
  };

  return { buyAfterLogin, tip };
}
