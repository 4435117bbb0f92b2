import { useState } from 'react';

const WHOLE_MASK = /^\*{4,}$/;

/** What keys have added to the mask, from which a backspace may have taken a star. */
const addedTo = (mask: string, next: string) => next.replace(mask, '').replace(mask.slice(1), '');

/**
 * A secret that is stored already comes as "********", which the service takes for the same one again. It makes way while
 * its field has the focus, so that none can go out with a part of it, and returns if nothing has been typed.
 */
export function useStoredMask(isSecret: boolean, text: string) {
  const [typed, setTyped] = useState<string>();
  const [hasFocus, setFocus] = useState(false);
  /** The mask that the typing began on. Several keys can be struck before it has made way. */
  const [typedOver, setTypedOver] = useState('');
  const isUntouched = isSecret && text !== typed && text.includes('*');
  return {
    shown: isUntouched && hasFocus ? '' : text,
    /** What the field holds once it has been left. */
    settle: (final: string) => (isUntouched ? text : final),
    setFocus,
    /** Takes a changed text, and gives what counts of it: a slow phone takes the first keys before the mask has made way. */
    typeOver(next: string) {
      const mask = isUntouched && WHOLE_MASK.test(text) ? text : typedOver;
      const own = addedTo(mask, next);
      setTypedOver(mask);
      setTyped(own);
      return own;
    },
  };
}
