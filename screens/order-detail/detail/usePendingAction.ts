import { useEffect, useState } from 'react';
import { useDelayedEffect } from '#/core/hooks/useDelayedEffect';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import type { OrderChatAction } from '#/core/orders/orderChatAction';
import type { Bar } from './bar/actionMenue';
import type { BarButton } from './bar/buttons';
import type { OrderFacts } from './load/facts';
import type { DetailHost } from './useDetailHost';

const DELAY_MS = 2000;

/** The buttons for each action that the chat can ask for. Of several, the first one that the bar offers is pressed. */
const BUTTONS: Record<OrderChatAction, [BarButton, ...BarButton[]]> = {
  上传截图: ['uploadProof', 'uploadAccountShots', 'viewAccountShots'],
  查看截图: ['viewAccountShots'],
  发货完成: ['reportDelivery'],
  申请客服介入: ['callService'],
  取消购买: ['cancelPurchase'],
  看图确认: ['reviewScreenshots'],
  确认购买: ['confirmPurchase'],
};

/** An old chat message can ask for these actions after the delivery. So they run only if the bar has their button. */
const ONLY_IF_OFFERED: OrderChatAction[] = ['上传截图', '发货完成'];

function buttonFor(action: OrderChatAction, { buttons }: Bar) {
  const meant = BUTTONS[action];
  const offered = meant.find((button) => buttons.includes(button));
  return ONLY_IF_OFFERED.includes(action) ? offered : (offered ?? meant[0]);
}

/**
 * Presses the button that the order chat has asked for. Waits a moment first, so that the user sees the order as it is.
 */
export function usePendingAction(
  host: DetailHost,
  isReady: boolean,
  facts: OrderFacts,
  bar: Bar,
  press: (button: BarButton) => void,
) {
  const isFocused = useScreenFocused();
  const [isDue, setDue] = useState(false);
  const action = host.pendingAction;
  const isArmed = Boolean(action && facts.isReadyToShow && isReady);

  useDelayedEffect(() => setDue(true), DELAY_MS, isArmed);

  const run = useStableCallback(() => {
    host.clearPendingAction();
    setDue(false);
    const button = action && buttonFor(action, bar);
    // If the user has opened another screen meanwhile, don't interrupt them.
    if (button && isFocused) press(button);
  });
  const lacksPictures = action === '看图确认' && facts.serviceScreenshots === 'asked';
  const mayRun = isArmed && isDue && !lacksPictures;

  useEffect(() => {
    if (mayRun) run();
  }, [mayRun, run]);
}
