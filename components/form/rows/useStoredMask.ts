import { useRef, useState } from 'react';

const WHOLE_MASK = /^\*{4,}$/;

/** What is the user's own in a text that began with so many stars of a mask, and how many of those are left. */
function withoutMask(text: string, stars: number) {
  const found = text.split('*').length - 1;
  // A key takes one away at most. With fewer the mask has made way, and they are the user's own.
  const left = found < stars - 1 ? 0 : Math.min(found, stars);
  let dropped = 0;
  return { left, own: text.replace(/\*/g, (star) => (dropped++ < left ? '' : star)) };
}

/**
 * A secret that is stored already comes as "********", which the service takes for the same one again. It makes way while
 * its field has the focus, so that none can go out with a part of it, and returns if nothing has been typed.
 */
export function useStoredMask(isSecret: boolean, text: string) {
  const [typed, setTyped] = useState<string>();
  const [hasFocus, setHasFocus] = useState(false);
  /** How many stars of the mask the last key has left in the field. A slow phone takes several before it makes way. */
  const starsLeft = useRef<number>(undefined);
  const isUntouched = isSecret && text !== typed && text.includes('*');
  return {
    shown: isUntouched && hasFocus ? '' : text,
    /** What the field holds once it has been left. */
    settle: (final: string) => (isUntouched ? text : final),
    setFocus(has: boolean) {
      starsLeft.current = undefined;
      setHasFocus(has);
    },
    /** Takes a changed text, and gives what counts of it. */
    typeOver(next: string) {
      const stars = isUntouched && WHOLE_MASK.test(text) ? text.length : 0;
      const { left, own } = withoutMask(next, starsLeft.current ?? stars);
      starsLeft.current = left;
      setTyped(own);
      return own;
    },
  };
}
