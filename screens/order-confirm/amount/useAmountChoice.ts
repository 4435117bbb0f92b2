import { useEffect, useState } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { ToastUtil } from '#/core/toast/ToastUtil';

/**
 * Keeps a choice that is valid for one order amount only, such as insurance. Drops the choice if the amount changes, or
 * if it is no longer offered. `lossOf` returns a toast that warns the buyer: the next press orders without the choice.
 */
export function useAmountChoice<Choice>(
  amount: number,
  isOffered: boolean,
  lossOf: (choice: Choice) => string | null | undefined,
) {
  const [made, setMade] = useState<{ choice: Choice; amount: number }>();
  const holds = made?.amount === amount && isOffered;

  const drop = useStableCallback(() => {
    if (!made) return;
    ToastUtil.showText(lossOf(made.choice));
    setMade(undefined);
  });
  const isLost = made !== undefined && !holds;
  useEffect(() => {
    if (isLost) drop();
  }, [isLost, drop]);

  return {
    choice: holds ? made.choice : undefined,
    make: (choice: Choice, about: number) => setMade({ choice, amount: about }),
    drop,
  };
}
