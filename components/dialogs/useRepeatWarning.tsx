import { NavigationContext } from '@react-navigation/native';
import { use, useRef, useState } from 'react';
import { toastSoon } from '#/core/request/failures';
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
 * No service tells what became of goods or of a sale whose answer was lost, and another press would add them again. So
 * the seller, who can look, decides. Whoever has left by then reads at once what may have been done.
 */
export function useRepeatWarning(texts: RepeatWarningTexts, look: () => void) {
  const [asked, setAsked] = useState<{ reply(goesOn: boolean): void }>();
  const isUnsure = useRef(false);
  const navigation = use(NavigationContext);

  function reply(goesOn: boolean) {
    setAsked(undefined);
    asked?.reply(goesOn);
  }

  return {
    noteLostAnswer() {
      isUnsure.current = true;
      if (navigation?.isFocused() === false) toastSoon(texts.title);
    },
    /** Whether to add the goods, which is asked only after a lost answer. */
    async mayAdd() {
      if (!isUnsure.current) return true;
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
