import { useState } from 'react';

const WHOLE_MASK = /^\*{4,}$/;

/** What a key has added to the mask. A backspace leaves nothing of it. */
const addedTo = (mask: string, next: string) => (next === mask.slice(1) ? '' : next.replace(mask, ''));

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
    /** Takes a changed text, and gives what counts of it: a slow phone takes the first keys before the mask has made way. */
    typeOver(next: string) {
      const own = isUntouched && WHOLE_MASK.test(text) ? addedTo(text, next) : next;
      setTyped(own);
      return own;
    },
  };
}
