import { createContext, type ReactElement, type ReactNode, use, useEffect, useRef, useState } from 'react';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useTimeout } from '#/core/hooks/useTimeout';

type Reply<Answer> = (answer?: Answer) => void;
type Draw<Answer> = (visible: boolean, reply: Reply<Answer>) => ReactElement;
/**
 * Gives nothing when the user backs out, when the screen has gone, and when another dialog of the same `name` has taken its
 * place: whoever waits for the answer never waits for good.
 */
type Ask = <Answer>(draw: Draw<Answer>, name?: string) => Promise<Answer | undefined>;

interface Shown {
  id: number;
  name?: string;
  dialog: ReactElement;
}

/** By then an answered dialog has faded away. */
const GONE_MS = 1000;

const AskContext = createContext<Ask>(() => {
  throw new Error('Only a screen can show a dialog.');
});

interface AskedProps<Answer> {
  draw: Draw<Answer>;
  onReply: Reply<Answer>;
  onGone: () => void;
}

function Asked<Answer>({ draw, onReply, onGone }: AskedProps<Answer>) {
  const [isOpen, setOpen] = useState(true);
  const leaving = useTimeout();
  useEffect(() => () => onReply(), [onReply]);
  return draw(isOpen, (answer) => {
    setOpen(false);
    onReply(answer);
    leaving.start(onGone, GONE_MS);
  });
}

/** Draws what its screen asks or tells in the middle of a deed. */
export function DialogHost({ children }: { children: ReactNode }) {
  const [asked, setAsked] = useState<readonly Shown[]>([]);
  const isMounted = useIsMounted();
  /** By name: ends the wait for the last dialog. One that is replaced before it has been drawn could not do so itself. */
  const [endings] = useState(() => new Map<string, () => void>());
  const lastId = useRef(0);
  const ask: Ask = (draw, name) =>
    new Promise((resolve) => {
      if (!isMounted()) return resolve(undefined);
      if (name) {
        endings.get(name)?.();
        endings.set(name, () => resolve(undefined));
      }
      // Never that of a dialog which is just being cleared away, and is hidden.
      const id = ++lastId.current;
      setAsked((all) => {
        const forget = () => setAsked((now) => now.filter((each) => each.id !== id));
        const others = all.filter((each) => !name || each.name !== name);
        const dialog = <Asked key={id} draw={draw} onReply={resolve} onGone={forget} />;
        return [...others, { id, name, dialog }];
      });
    });
  return (
    <AskContext value={ask}>
      {children}
      {asked.map(({ dialog }) => dialog)}
    </AskContext>
  );
}

/** Gives the function that shows a dialog, and resolves with its reply. Await it inside the submit lock. */
export const useAsk = () => use(AskContext);
