import { useRef, useSyncExternalStore } from 'react';
import { UserLoginOutSuccessNoti, UserLoginSuccessNoti } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { createStore } from '#/core/hooks/createStore';
import { forCurrentUser, markUser } from '#/core/session/owner';
import { isFilled } from '#/core/validation/emptiness';

interface Written {
  text: string;
  /** False while the writer is logged out: nobody else may see the text. */
  isWriterHere: () => boolean;
}

/** By chat: the text in its input box, kept when the user leaves the chat. */
const texts = createStore<ReadonlyMap<string, Written>>(new Map());
// Makes each box check again whether its writer is logged in.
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
  /** The texts that failed to send and were put back since the box was last emptied. */
  const returned = useRef('');
  const write = (next: string, isWriterHere = markUser()) =>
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
     * Empties the box while its text is being sent. If sending fails, puts the text back: after other returned texts,
     * and before anything typed since.
     */
    async handOver(sent: string, isSent: boolean | Promise<boolean>) {
      const isWriterHere = markUser();
      write('');
      if (!(await forCurrentUser(Promise.resolve(isSent)))) putBack(sent, isWriterHere);
    },
  };
}
