import { useRef } from 'react';
import { createStore, useStore } from '#/core/hooks/createStore';
import { forOwner } from '#/core/session/owner';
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

  function putBack(unsent: string) {
    const now = texts.get().get(chat) ?? '';
    const isStillThere = `${now} `.startsWith(`${returned.current} `);
    const former = isStillThere ? returned.current : '';
    returned.current = joined(former, unsent);
    write(joined(returned.current, now.slice(former.length).trimStart()));
  }

  return {
    text,
    write,
    /**
     * Empties the box of a text that is on its way. Should it not go out, it comes back before what has been written since,
     * and behind others that came back.
     */
    async handOver(sent: string, isSent: boolean | Promise<boolean>) {
      write('');
      if (!(await forOwner(Promise.resolve(isSent)))) putBack(sent);
    },
  };
}
