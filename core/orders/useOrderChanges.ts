import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { OrderChange } from '#/core/events/appEvents';
import { useAppEvent } from '#/core/events/useAppEvent';
import { keepTrying } from '#/core/hooks/keepTrying';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useTimeout } from '#/core/hooks/useTimeout';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { hasNoAnswer, type Outcome } from '#/core/request/outcome';

/**
 * One change is announced by its request, by the payment and by the hub, shortly after each other. Announcements within
 * this time cause one reload.
 */
const TOGETHER_MS = 100;

interface Options {
  /** The one order that the screen shows. Left out, every order counts. */
  orderId?: string;
  /** False for a page that lies beside the one in view. */
  isShown?: boolean;
  /** An action is running or a dialog is open: changes wait for its end. */
  isBusy?: boolean;
  /**
   * For a list that the user reads past its first page. Changes that no action in this app has caused wait until the
   * user next comes back to the screen.
   */
  isBeingRead?: boolean;
  /** The screen reloads on each return by itself. */
  loadsOnReturn?: boolean;
}

/**
 * Calls `look`, to load again, when an order that the screen shows has changed, or may have. Calls it at once, or when
 * the screen is next in front. Also calls it on every return, since not every change is announced.
 *
 * `isNotice` is true if no action in this app is known to have caused the change. Let `look` return its answer: if it
 * got none, it is soon called again. Returns a function to call when the screen has just loaded by itself.
 */
export function useOrderChanges(
  look: (isNotice: boolean) => Promise<Outcome<unknown> | undefined> | false,
  { orderId, isShown = true, isBusy = false, isBeingRead = false, loadsOnReturn = false }: Options = {},
) {
  const isInFront = useScreenFocused() && isShown;
  const wasAway = useRef(false);
  const pending = useRef<{ isNotice: boolean; mayWait: boolean }>(undefined);
  const soon = useTimeout();
  const looks = useRef(0);
  const [isPending, setPending] = useState(false);

  function record(isNotice: boolean, mayWait: boolean) {
    const last = pending.current ?? { isNotice: true, mayWait: true };
    pending.current = { isNotice: isNotice && last.isNotice, mayWait: mayWait && last.mayWait };
  }

  const lookIfPending = useStableCallback(async () => {
    if (!isInFront || isBusy || !pending.current || pending.current.mayWait) return;
    const { isNotice } = pending.current;
    // A notice waits for the current load. Notices can come faster than answers, so restarting at each would never end.
    // After an action, don't wait for an older load.
    if (isNotice && looks.current > 0) return;
    pending.current = undefined;
    looks.current++;
    const answer = await look(isNotice);
    looks.current--;
    if (answer && hasNoAnswer(answer)) record(isNotice, false);
    else void lookIfPending();
    setPending(pending.current !== undefined);
  });
  const isWaiting = isPending && isInFront;
  useEffect(() => (isWaiting ? keepTrying(lookIfPending) : undefined), [isWaiting, lookIfPending]);

  function receive({ orderId: changed, isNotice = false }: OrderChange) {
    if (orderId && changed && changed !== orderId) return;
    const mayBeAnother = orderId !== undefined && !changed;
    record(isNotice || mayBeAnother, isNotice && isBeingRead);
    soon.start(lookIfPending, TOGETHER_MS);
  }
  useAppEvent('orderChanged', receive);
  useAppEvent('PayOrderCharged', () => receive({}));
  useAppEvent('OrderPaySuccess', () => receive({}));

  const comeBack = useStableCallback(() => {
    if (loadsOnReturn) pending.current = undefined;
    else record(true, false);
  });

  // Runs before painting. Otherwise, after an action, its button would look enabled on an order that has already
  // changed.
  useLayoutEffect(() => {
    if (isInFront && wasAway.current) comeBack();
    wasAway.current = !isInFront;
    if (!isBusy) lookIfPending();
  }, [isInFront, isBusy, comeBack, lookIfPending]);

  return useStableCallback(() => {
    pending.current = undefined;
  });
}
