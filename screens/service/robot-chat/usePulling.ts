import { useState } from 'react';
import { useTimeout } from '#/core/hooks/useTimeout';
import type { ChatItem } from '#/screens/service/client/items';
import type { RobotChatEngine } from './useRobotChat';

const INDICATOR_MS = 500;

const numberOf = (item: ChatItem | undefined) => (item && !item.type && item.SerialNumber) || '';

/** Loads older messages when the user pulls the list down. They arrive through the hub. */
export function usePulling({ chat, tell }: RobotChatEngine) {
  const [isLoadingOlder, setLoading] = useState(false);
  const indicator = useTimeout();

  function refreshData() {
    const [first, second] = chat.items;
    if (!first) return;
    setLoading(true);
    indicator.start(() => setLoading(false), INDICATOR_MS);
    const cursor = numberOf(first) || numberOf(second);
    const dialogId = first.type ? '' : first.DialogId;
    if (cursor) tell((hub) => hub.getMoreHistoryMessages(dialogId, cursor));
  }

  return { hasOlder: chat.canPull && !chat.isComplete && chat.items.length > 0, isLoadingOlder, refreshData };
}
