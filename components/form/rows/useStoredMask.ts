import { useState } from 'react';

/**
 * A secret that is stored already comes as "********", which the service takes for the same one again. It makes way while
 * its field has the focus, so that none can go out with a part of it, and returns if nothing has been typed.
 */
export function useStoredMask(isSecret: boolean, text: string) {
  const [typed, setTyped] = useState<string>();
  const [hasFocus, setFocus] = useState(false);
  const isUntouched = isSecret && text !== typed && text.includes('*');
  return {
    shown: isUntouched && hasFocus ? '' : text,
    /** What the field holds once it has been left. */
    settle: (final: string) => (isUntouched ? text : final),
    setFocus,
    noteTyped: setTyped,
  };
}
