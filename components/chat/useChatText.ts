import { useRef, useSyncExternalStore } from 'react';
import { UserLoginOutSuccessNoti, UserLoginSuccessNoti } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { createStore } from '#/core/hooks/createStore';
import { forOwner, markOwner } from '#/core/session/owner';
import { isFilled } from '#/core/validation/emptiness';

interface Written {
  text: string;
  /** Nobody else reads it, such as a visitor after the sign-out. */
  isWriterHere: () => boolean;
}

/** By chat: what stands in its box, also while the user is elsewhere. */
const texts = createStore<ReadonlyMap<string, Written>>(new Map());
// Their writer has gone, or may be back.
for (const event of [UserLoginOutSuccessNoti, UserLoginSuccessNoti] as const)
  appEvents.on(event, () => texts.set(new Map(texts.get())));

function textIn(chat: string) {
  const written = texts.get().get(chat);
  return written?.isWriterHere() ? written.text : '';
}

const joined = (...parts: string[]) => parts.filter(isFilled).join(' ');

/** The text in a chat's box. */
export function useChatText(chat: string) {
  const text = useSyncExternalStore(texts.subscribe, () => textIn(chat));
  /** What has come back since the box was last emptied. */
  const returned = useRef('');
  const write = (next: string, isWriterHere = markOwner()) =>
    texts.set(new Map(texts.get()).set(chat, { text: next, isWriterHere }));

  function putBack(unsent: string, isWriterHere: () => boolean) {
    const now = textIn(chat);
    const isStillThere = `${now} `.startsWith(`${returned.current} `);
    const former = isStillThere ? returned.current : '';
    returned.current = joined(former, unsent);
    write(joined(returned.current, now.slice(former.length).trimStart()), isWriterHere);
  }

  return {
    text,
    write: (next: string) => write(next),
    /**
     * Empties the box of a text that is on its way. Should it not go out, it comes back before what has been written since,
     * and behind others that came back.
     */
    async handOver(sent: string, isSent: boolean | Promise<boolean>) {
      const isWriterHere = markOwner();
      write('');
      if (!(await forOwner(Promise.resolve(isSent)))) putBack(sent, isWriterHere);
    },
  };
}
