import { useEffect, useState } from 'react';
import { useDelayedEffect } from '#/core/hooks/useDelayedEffect';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import type { OrderChatAction } from '#/core/orders/orderChatAction';
import type { BarButton } from './bar/buttons';
import type { OrderFacts } from './load/facts';
import type { DetailHost } from './useDetailHost';

const DELAY_MS = 2000;

const BUTTONS: Record<OrderChatAction, BarButton> = {
  上传截图: 'uploadProof',
  查看截图: 'viewAccountShots',
  发货完成: 'reportDelivery',
  申请客服介入: 'callService',
  取消购买: 'cancelPurchase',
  看图确认: 'reviewScreenshots',
  确认购买: 'confirmPurchase',
};

/** Presses the button that the order chat has asked for, once the user has had a moment to see the order. */
export function usePendingAction(host: DetailHost, facts: OrderFacts, press: (button: BarButton) => void) {
  const isFocused = useScreenFocused();
  const [isDue, setDue] = useState(false);
  const button = host.pendingAction && BUTTONS[host.pendingAction];
  const isArmed = Boolean(button && facts.isPublished);

  useDelayedEffect(() => setDue(true), DELAY_MS, isArmed);

  const run = useStableCallback(() => {
    host.clearPendingAction();
    // What the user has turned to meanwhile is not interrupted.
    if (button && isFocused) press(button);
  });
  const lacksPictures = button === 'reviewScreenshots' && facts.serviceScreenshots === 'asked';
  const mayRun = isArmed && isDue && !lacksPictures;

  useEffect(() => {
    if (mayRun) run();
  }, [mayRun, run]);
}
