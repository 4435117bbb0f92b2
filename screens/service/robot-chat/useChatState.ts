import { useState } from 'react';
import { useCurrentState } from '#/core/hooks/useCurrentState';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { LocalItem } from '#/screens/service/client/items';
import { initialChat, withItems } from '#/screens/service/client/state';

export function useChatState() {
  const { shown: chat, current, change } = useCurrentState(initialChat);
  /** Rises each time the list should scroll to its end. */
  const [endRequests, setEndRequests] = useState(0);

  const scrollToEnd = useStableCallback(() => setEndRequests((count) => count + 1));
  const append = useStableCallback((item: LocalItem) => {
    change((state) => withItems(state, { after: [item] }));
    scrollToEnd();
  });

  return { chat, endRequests, current, change, scrollToEnd, append };
}

export type ChatStore = ReturnType<typeof useChatState>;
