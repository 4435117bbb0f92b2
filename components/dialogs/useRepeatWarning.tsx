import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef, useState } from 'react';
import { toastSoon } from '#/core/request/failures';
import { markOwner } from '#/core/session/owner';
import { CommonAlert } from './CommonAlert';

interface RepeatWarningTexts {
  /** Says what has been done, or may have been. */
  title: string;
  message: string;
  /** Goes on in spite of it. */
  again: string;
  /** Looks. It is the button that stands out, and the one that Enter presses. */
  instead?: string;
}

interface Deed extends RepeatWarningTexts {
  look(): unknown;
}

type Reply = 'stay' | 'look' | 'goOn';

/**
 * A form that stays open could do again what it has done: sell the same goods, or order them. So it notes each deed,
 * and its next press offers that first. No service tells what became of goods, an order or an appeal whose answer was
 * lost, so there the user, who can look, decides; whoever leaves without having been asked reads what may have been
 * done.
 */
export function useRepeatWarning(texts: RepeatWarningTexts, look: () => unknown) {
  const [asked, setAsked] = useState<Deed & { reply(choice: Reply): void }>();
  const isUnsure = useRef(false);
  const done = useRef<Deed>(undefined);
  /** Set while the user has yet to learn of a lost answer. Tells whether they are still here. */
  const isUntold = useRef<() => boolean>(undefined);
  const navigation = use(NavigationContext);
  const { title } = texts;

  useEffect(
    () => () => {
      if (isUntold.current?.()) toastSoon(title);
    },
    [title],
  );

  async function ask(deed: Deed) {
    const choice = await new Promise<Reply>((reply) => setAsked({ ...deed, reply }));
    setAsked(undefined);
    if (choice === 'look') await deed.look();
    return choice === 'goOn';
  }

  const shown = asked ?? texts;
  return {
    noteLostAnswer() {
      isUnsure.current = true;
      if (navigation?.isFocused() === false) toastSoon(title);
      else isUntold.current = markOwner();
    },
    /** Remembers what the form has made last, and where `look` shows it, until told otherwise. */
    noteDone(deed: Deed | undefined) {
      done.current = deed;
    },
    /** Whether to do it, which is asked only once it has been done or may have been. Await it inside the submit lock. */
    async mayAdd() {
      if (!isUnsure.current) return !done.current || ask(done.current);
      isUntold.current = undefined;
      isUnsure.current = !(await ask({ ...texts, look }));
      return !isUnsure.current;
    },
    dialog: (
      <CommonAlert
        visible={asked !== undefined}
        title={shown.title}
        message={shown.message}
        cancel={shown.again}
        sure={shown.instead ?? '查看商品'}
        onBack={() => asked?.reply('stay')}
        cancelClick={() => asked?.reply('goOn')}
        sureClick={() => asked?.reply('look')}
      />
    ),
  };
}
