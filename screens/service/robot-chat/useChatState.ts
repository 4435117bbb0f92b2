import { useRef, useState } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { LocalItem } from '#/screens/service/client/items';
import { type ChatState, initialChat, withItems } from '#/screens/service/client/state';

/** The chat as it is drawn, and as it stands already while several messages arrive between two renders. */
export function useChatState() {
  const newest = useRef(initialChat);
  const [chat, setChat] = useState(initialChat);
  /** Counts the occasions on which the list should scroll to its end. */
  const [endRequests, setEndRequests] = useState(0);

  const change = useStableCallback((update: (state: ChatState) => ChatState) => {
    newest.current = update(newest.current);
    setChat(newest.current);
  });
  const scrollToEnd = useStableCallback(() => setEndRequests((count) => count + 1));
  const append = useStableCallback((item: LocalItem) => {
    change((state) => withItems(state, { after: [item] }));
    scrollToEnd();
  });

  return { chat, endRequests, current: useStableCallback(() => newest.current), change, scrollToEnd, append };
}

export type ChatStore = ReturnType<typeof useChatState>;
