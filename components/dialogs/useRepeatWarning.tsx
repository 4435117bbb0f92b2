import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';
import { toastSoon } from '#/core/request/failures';
import { markOwner } from '#/core/session/owner';
import { useDecision } from './useDecision';

interface RepeatWarningTexts {
  /** Says what has been done, or may have been. */
  title: string;
  message: string;
  /** Looks. It is the button that stands out. */
  instead: string;
  /** Goes on in spite of it. */
  again: string;
}

interface Deed extends RepeatWarningTexts {
  look(): unknown;
}

/** What a press asks when the last one got no answer. `list` shows what has been submitted. */
export const repeatTexts = (what: string, list: string, verb = '提交'): RepeatWarningTexts => ({
  title: `${what}可能已经${verb}`,
  message: `上次${verb}没有收到结果，重新${verb}可能会产生重复的${what}。请先在${list}中确认。`,
  instead: `查看${what}`,
  again: `重新${verb}`,
});

/**
 * A form that stays open could do again what it has done, such as sell the same goods. So it notes the deed, and its next
 * press offers that first. No service tells what became of goods, an order or an appeal whose answer was lost, so there
 * the user, who can look, decides; whoever leaves without having been asked reads what may have been done.
 */
export function useRepeatWarning(texts: RepeatWarningTexts, look: () => unknown) {
  const decide = useDecision();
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

  async function mayRepeat({ title, message, instead: main, again: other, look }: Deed) {
    const decision = await decide({ title, message, main, other });
    if (decision === 'main') await look();
    return decision === 'other';
  }

  return {
    noteLostAnswer() {
      isUnsure.current = true;
      if (navigation?.isFocused() === false) toastSoon(title);
      else isUntold.current = markOwner();
    },
    /** Remembers what the form has made last, and where `look` shows it. */
    noteDone(deed: Deed) {
      done.current = deed;
    },
    /** Whether to do it, which is asked only once it has been done or may have been. Await it inside the submit lock. */
    async mayAdd() {
      if (!isUnsure.current) return !done.current || mayRepeat(done.current);
      isUntold.current = undefined;
      isUnsure.current = !(await mayRepeat({ ...texts, look }));
      return !isUnsure.current;
    },
  };
}
