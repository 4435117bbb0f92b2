import { createContext, type ReactElement, type ReactNode, use, useEffect, useRef, useState } from 'react';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useTimeout } from '#/core/hooks/useTimeout';

type Reply<Answer> = (answer?: Answer) => void;
type Draw<Answer> = (visible: boolean, reply: Reply<Answer>) => ReactElement;
/**
 * Resolves with the user's reply. Resolves with `undefined` if the user backs out, the screen closes, or another dialog
 * of the same `name` replaces this one. So the caller never waits forever.
 */
type Ask = <Answer>(draw: Draw<Answer>, name?: string) => Promise<Answer | undefined>;

interface Shown {
  id: number;
  name?: string;
  dialog: ReactElement;
}

/** After this time an answered dialog has faded out, and is removed. */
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

/** Draws the dialogs that its screen shows through `useAsk`. */
export function DialogHost({ children }: { children: ReactNode }) {
  const [asked, setAsked] = useState<readonly Shown[]>([]);
  const isMounted = useIsMounted();
  /**
   * By dialog name: settles the last dialog's promise. A dialog that is replaced before it is drawn can't settle its
   * own.
   */
  const [endings] = useState(() => new Map<string, () => void>());
  const lastId = useRef(0);
  const ask: Ask = (draw, name) =>
    new Promise((resolve) => {
      if (!isMounted()) return resolve(undefined);
      if (name) {
        endings.get(name)?.();
        endings.set(name, () => resolve(undefined));
      }
      // Always a new key. With the old one, React would reuse the answered dialog, and this one would stay hidden.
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

/** Returns the function that shows a dialog and resolves with its reply. Await it inside the submit lock. */
export const useAsk = () => use(AskContext);
