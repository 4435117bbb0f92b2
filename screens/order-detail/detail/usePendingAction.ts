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

/** Where there are several, the order's state says which is meant. */
const BUTTONS: Record<OrderChatAction, [BarButton, ...BarButton[]]> = {
  上传截图: ['uploadProof', 'uploadAccountShots', 'viewAccountShots'],
  查看截图: ['viewAccountShots'],
  发货完成: ['reportDelivery'],
  申请客服介入: ['callService'],
  取消购买: ['cancelPurchase'],
  看图确认: ['reviewScreenshots'],
  确认购买: ['confirmPurchase'],
};

/** The chat can be older than the order, and what proves a delivery is wrong unless one is due. */
const ONLY_IF_OFFERED: OrderChatAction[] = ['上传截图', '发货完成'];

function buttonFor(action: OrderChatAction, { buttons }: Bar) {
  const meant = BUTTONS[action];
  const offered = meant.find((button) => buttons.includes(button));
  return ONLY_IF_OFFERED.includes(action) ? offered : (offered ?? meant[0]);
}

/** Presses the button that the order chat has asked for, once the user has had a moment to see the order as it is. */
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
  const isArmed = Boolean(action && facts.isPublished && isReady);

  useDelayedEffect(() => setDue(true), DELAY_MS, isArmed);

  const run = useStableCallback(() => {
    host.clearPendingAction();
    setDue(false);
    const button = action && buttonFor(action, bar);
    // What the user has turned to meanwhile is not interrupted.
    if (button && isFocused) press(button);
  });
  const lacksPictures = action === '看图确认' && facts.serviceScreenshots === 'asked';
  const mayRun = isArmed && isDue && !lacksPictures;

  useEffect(() => {
    if (mayRun) run();
  }, [mayRun, run]);
}
