import { useRef, useState } from 'react';

const WHOLE_MASK = /^\*{4,}$/;

/** Separates what the user typed from the rest of a mask, which had `stars` stars. */
function withoutMask(text: string, stars: number) {
  const found = text.split('*').length - 1;
  // One key removes at most one star. If more stars are gone, the mask has been hidden, and the user has typed the
  // remaining ones.
  const left = found < stars - 1 ? 0 : Math.min(found, stars);
  let dropped = 0;
  return { left, own: text.replace(/\*/g, (star) => (dropped++ < left ? '' : star)) };
}

/**
 * A stored secret arrives as "********". Sending that back keeps the secret. The mask hides while the field has the
 * focus, so that it can't be sent half-edited. It returns if nothing was typed.
 */
export function useStoredMask(isSecret: boolean, text: string) {
  const [typed, setTyped] = useState<string>();
  const [hasFocus, setHasFocus] = useState(false);
  /** Mask stars left after the last key. A slow phone takes several keys before the mask hides. */
  const starsLeft = useRef<number>(undefined);
  const isUntouched = isSecret && text !== typed && text.includes('*');
  return {
    shown: isUntouched && hasFocus ? '' : text,
    /** Returns the field's text at the end of editing: the mask again if nothing was typed. */
    settle: (final: string) => (isUntouched ? text : final),
    setFocus(has: boolean) {
      starsLeft.current = undefined;
      setHasFocus(has);
    },
    /** Returns the changed text without the mask's stars. */
    typeOver(next: string) {
      const stars = isUntouched && WHOLE_MASK.test(text) ? text.length : 0;
      const { left, own } = withoutMask(next, starsLeft.current ?? stars);
      starsLeft.current = left;
      setTyped(own);
      return own;
    },
  };
}
