import { useRef } from 'react';
import { createStore, useStore } from '#/core/hooks/createStore';
import { isFilled } from '#/core/validation/emptiness';

/** By chat: what stands in its box, also while the user is elsewhere. */
const texts = createStore<ReadonlyMap<string, string>>(new Map());

const joined = (...parts: string[]) => parts.filter(isFilled).join(' ');

/** The text in a chat's box. */
export function useChatText(chat: string) {
  const text = useStore(texts).get(chat) ?? '';
  /** What has come back since the box was last emptied. */
  const returned = useRef('');
  const write = (next: string) => texts.set(new Map(texts.get()).set(chat, next));
  return {
    text,
    write,
    /** For a text that did not go out: it comes before what has been written since, and behind others that came back. */
    putBack(unsent: string) {
      const now = texts.get().get(chat) ?? '';
      const isStillThere = `${now} `.startsWith(`${returned.current} `);
      const former = isStillThere ? returned.current : '';
      returned.current = joined(former, unsent);
      write(joined(returned.current, now.slice(former.length).trimStart()));
    },
  };
}
