import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef, useState } from 'react';
import { toastSoon } from '#/core/request/failures';
import { markOwner } from '#/core/session/owner';
import { CommonAlert } from './CommonAlert';

interface RepeatWarningTexts {
  /** Says what may have been done. */
  title: string;
  message: string;
  /** Goes on in spite of it. */
  sure: string;
  /** Looks. */
  cancel?: string;
}

/**
 * No service tells what became of goods, an order or an appeal whose answer was lost, and another press would make them
 * again. So the user, who can look, decides. Whoever leaves without having been asked reads what may have been done.
 */
export function useRepeatWarning(texts: RepeatWarningTexts, look: () => void) {
  const [asked, setAsked] = useState<{ reply(goesOn: boolean): void }>();
  const isUnsure = useRef(false);
  /** Set while the user has yet to learn of it. Tells whether they are still here. */
  const isUntold = useRef<() => boolean>(undefined);
  const navigation = use(NavigationContext);
  const { title } = texts;

  useEffect(
    () => () => {
      if (isUntold.current?.()) toastSoon(title);
    },
    [title],
  );

  function reply(goesOn: boolean) {
    setAsked(undefined);
    asked?.reply(goesOn);
  }

  return {
    noteLostAnswer() {
      isUnsure.current = true;
      if (navigation?.isFocused() === false) toastSoon(title);
      else isUntold.current = markOwner();
    },
    /** Whether to add the goods, which is asked only after a lost answer. */
    async mayAdd() {
      if (!isUnsure.current) return true;
      isUntold.current = undefined;
      const goesOn = await new Promise<boolean>((answer) => setAsked({ reply: answer }));
      isUnsure.current = !goesOn;
      return goesOn;
    },
    dialog: (
      <CommonAlert
        visible={asked !== undefined}
        cancel="查看商品"
        {...texts}
        onBack={() => reply(false)}
        cancelClick={() => {
          reply(false);
          look();
        }}
        sureClick={() => reply(true)}
      />
    ),
  };
}
