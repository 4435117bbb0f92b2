import { createContext, type ReactElement, type ReactNode, use, useState } from 'react';

type Reply<Answer> = (answer?: Answer) => void;
type Draw<Answer> = (visible: boolean, reply: Reply<Answer>) => ReactElement;
type Ask = <Answer>(draw: Draw<Answer>) => Promise<Answer | undefined>;

const AskContext = createContext<Ask>(() => {
  throw new Error('Only a screen can show a dialog.');
});

function Asked<Answer>({ draw, onReply }: { draw: Draw<Answer>; onReply: Reply<Answer> }) {
  const [isOpen, setOpen] = useState(true);
  return draw(isOpen, (answer) => {
    setOpen(false);
    onReply(answer);
  });
}

/** Draws what its screen asks or tells in the middle of a deed. */
export function DialogHost({ children }: { children: ReactNode }) {
  const [asked, setAsked] = useState<readonly ReactElement[]>([]);
  const ask: Ask = (draw) =>
    new Promise((resolve) =>
      setAsked((all) => [...all, <Asked key={all.length} draw={draw} onReply={resolve} />]),
    );
  return (
    <AskContext value={ask}>
      {children}
      {asked}
    </AskContext>
  );
}

/** Gives the function that shows a dialog, and resolves with its reply. Await it inside the submit lock. */
export const useAsk = () => use(AskContext);
