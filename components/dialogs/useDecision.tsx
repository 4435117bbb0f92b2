import { useState } from 'react';
import { CommonAlert } from './CommonAlert';

interface Alternatives {
  title: string;
  message: string;
  /** The button that stands out, and the one that Enter presses. */
  main: string;
  other: string;
}

type Decision = 'main' | 'other' | undefined;

/**
 * Lets the user decide in the middle of a deed. `decide` gives nothing for the back key; await it inside the submit lock.
 * The screen draws `dialog` once.
 */
export function useDecision() {
  const [asked, setAsked] = useState<Alternatives & { reply(decision?: Decision): void }>();

  return {
    async decide(alternatives: Alternatives) {
      const decision = await new Promise<Decision>((reply) => setAsked({ ...alternatives, reply }));
      setAsked(undefined);
      return decision;
    },
    dialog: (
      <CommonAlert
        visible={asked !== undefined}
        title={asked?.title}
        message={asked?.message}
        cancel={asked?.other}
        sure={asked?.main}
        onBack={() => asked?.reply()}
        cancelClick={() => asked?.reply('other')}
        sureClick={() => asked?.reply('main')}
      />
    ),
  };
}
