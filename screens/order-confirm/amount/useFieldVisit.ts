import { useRef } from 'react';

/**
 * Tells whether a field's text still has to be applied. On a phone, the press on a button comes before the field's
 * blur. So the press applies the text, and the blur must not undo what was chosen since.
 */
export function useFieldVisit() {
  const state = useRef<'left' | 'entered' | 'typed'>('left');

  function end() {
    const ended = state.current;
    state.current = 'left';
    return ended;
  }

  return {
    enter() {
      if (state.current === 'left') state.current = 'entered';
    },
    type() {
      state.current = 'typed';
    },
    /** Call on a press. Returns whether typed text must be applied first. */
    settle: () => end() === 'typed',
    /** Call on blur. Returns false if a press has already ended the input. */
    leave: () => end() !== 'left',
  };
}

export type FieldVisit = ReturnType<typeof useFieldVisit>;
