import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';
import { toastSoon } from '#/core/request/failures';
import { markUser } from '#/core/session/owner';
import { useDecision } from './useDecision';

interface RepeatWarningTexts {
  /** Says what has been submitted, or may have been. */
  title: string;
  message: string;
  /** The text of the main button, which shows what was submitted. */
  instead: string;
  /** The text of the button that submits all the same. */
  again: string;
}

interface Submission extends RepeatWarningTexts {
  look(): unknown;
}

/** The question before repeating a submission that got no answer. `list` is where the user can look for it. */
export const repeatTexts = (what: string, list: string, verb = '提交'): RepeatWarningTexts => ({
  title: `${what}可能已经${verb}`,
  message: `上次${verb}没有收到结果，重新${verb}可能会产生重复的${what}。请先在${list}中确认。`,
  instead: `查看${what}`,
  again: `重新${verb}`,
});

/**
 * Keeps a form that stays open from repeating what it has done, such as selling the same goods. The next press asks the
 * user first. If no answer came, no service can tell whether the goods, the order or the appeal exist. So the user
 * looks and decides. A user who leaves before being asked gets a toast that says what may have been done.
 */
export function useRepeatWarning(texts: RepeatWarningTexts, look: () => unknown) {
  const decide = useDecision();
  const isUnsure = useRef(false);
  const done = useRef<Submission>(undefined);
  /** Set after a lost answer, until the user has been told of it. Returns whether that user is still logged in. */
  const isUntold = useRef<() => boolean>(undefined);
  const navigation = use(NavigationContext);
  const { title } = texts;

  useEffect(
    () => () => {
      if (isUntold.current?.()) toastSoon(title);
    },
    [title],
  );

  async function mayRepeat({ title, message, instead: main, again: other, look }: Submission) {
    const decision = await decide({ title, message, main, other });
    if (decision === 'main') await look();
    return decision === 'other';
  }

  return {
    noteLostAnswer() {
      isUnsure.current = true;
      if (navigation?.isFocused() === false) toastSoon(title);
      else isUntold.current = markUser();
    },
    /** Stores what the form submitted last. `look` opens it. */
    noteDone(submission: Submission) {
      done.current = submission;
    },
    /**
     * Whether to submit. Asks the user if something may have been submitted before. Await it inside the submit lock.
     */
    async mayAdd() {
      if (!isUnsure.current) return !done.current || mayRepeat(done.current);
      isUntold.current = undefined;
      isUnsure.current = !(await mayRepeat({ ...texts, look }));
      return !isUnsure.current;
    },
  };
}
