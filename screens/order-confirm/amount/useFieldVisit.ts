import { useRef } from 'react';

/**
 * Whether the end of a field's input is still to come. On a phone a press comes before the field is left: it settles
 * what has been typed, and the leaving that follows must not undo what was chosen since.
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
    /** For a press: whether something has been typed that it has to settle first. */
    settle: () => end() === 'typed',
    /** Whether no press has ended the input before. */
    leave: () => end() !== 'left',
  };
}

export type FieldVisit = ReturnType<typeof useFieldVisit>;
