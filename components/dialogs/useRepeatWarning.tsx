import { useRef, useState } from 'react';
import { CommonAlert } from './CommonAlert';

interface RepeatWarningTexts {
  title: string;
  message: string;
  /** Goes on in spite of it. */
  sure: string;
  /** Looks. */
  cancel?: string;
}

/**
 * No service tells what became of goods or of a sale whose answer was lost, and another press would add them again. So
 * the seller, who can look, decides.
 */
export function useRepeatWarning(texts: RepeatWarningTexts, look: () => void) {
  const [asked, setAsked] = useState<{ reply(goesOn: boolean): void }>();
  const isUnsure = useRef(false);

  function reply(goesOn: boolean) {
    setAsked(undefined);
    asked?.reply(goesOn);
  }

  return {
    noteLostAnswer() {
      isUnsure.current = true;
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
