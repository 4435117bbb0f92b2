import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { OrderNews } from '#/core/events/appEvents';
import { useAppEvent } from '#/core/events/useAppEvent';
import { keepTrying } from '#/core/hooks/keepTrying';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useTimeout } from '#/core/hooks/useTimeout';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { isUnheard, type Outcome } from '#/core/request/outcome';

/** One deed is told of by its screen, by the payment and by the hub, one soon after the other. */
const TOGETHER_MS = 100;

interface Options {
  /** The one order that the screen shows. Left out, every order counts. */
  orderId?: string;
  /** False for a page that lies beside the one in view. */
  isShown?: boolean;
  /** A deed or a dialog is open: the news waits for its end. */
  isBusy?: boolean;
  /** Notices wait for the next return. For a list that is read past its first page. */
  isBeingRead?: boolean;
  /** The screen loads as it comes back, whatever it has heard. */
  loadsOnReturn?: boolean;
}

/**
 * Looks again once an order that the screen shows has, or may have, changed: at once, or when it is next in front. It does
 * so on every return, since not everything is told. `isNotice` when nobody here is known to have changed it. A look gives
 * what it was answered: without an answer the news stays owed, and is soon looked after again. Gives the function that says
 * that the screen has just looked.
 */
export function useOrderChanges(
  look: (isNotice: boolean) => Promise<Outcome<unknown> | undefined> | false,
  { orderId, isShown = true, isBusy = false, isBeingRead = false, loadsOnReturn = false }: Options = {},
) {
  const isInFront = useScreenFocused() && isShown;
  const wasAway = useRef(false);
  const owed = useRef<{ isNotice: boolean; mayWait: boolean }>(undefined);
  const soon = useTimeout();
  const looks = useRef(0);
  const [isOwed, setOwed] = useState(false);

  function note(isNotice: boolean, mayWait: boolean) {
    const last = owed.current ?? { isNotice: true, mayWait: true };
    owed.current = { isNotice: isNotice && last.isNotice, mayWait: mayWait && last.mayWait };
  }

  const settle = useStableCallback(async () => {
    if (!isInFront || isBusy || !owed.current || owed.current.mayWait) return;
    const { isNotice } = owed.current;
    // Notices come faster than answers, and what always began anew would never arrive. A deed must not wait for an older look.
    if (isNotice && looks.current > 0) return;
    owed.current = undefined;
    looks.current++;
    const answer = await look(isNotice);
    looks.current--;
    if (answer && isUnheard(answer)) note(isNotice, false);
    else void settle();
    setOwed(owed.current !== undefined);
  });
  const isWaiting = isOwed && isInFront;
  useEffect(() => (isWaiting ? keepTrying(settle) : undefined), [isWaiting, settle]);

  function hear({ orderId: changed, isNotice = false }: OrderNews) {
    if (orderId && changed && changed !== orderId) return;
    const mayBeAnother = orderId !== undefined && !changed;
    note(isNotice || mayBeAnother, isNotice && isBeingRead);
    soon.start(settle, TOGETHER_MS);
  }
  useAppEvent('orderChanged', hear);
  useAppEvent('PayOrderCharged', () => hear({}));
  useAppEvent('OrderPaySuccess', () => hear({}));

  const comeBack = useStableCallback(() => {
    if (loadsOnReturn) owed.current = undefined;
    else note(true, false);
  });

  // Before painting: once a deed has ended, its button must not be seen to be free under an order that has moved on.
  useLayoutEffect(() => {
    if (isInFront && wasAway.current) comeBack();
    wasAway.current = !isInFront;
    if (!isBusy) settle();
  }, [isInFront, isBusy, comeBack, settle]);

  return useStableCallback(() => {
    owed.current = undefined;
  });
}
