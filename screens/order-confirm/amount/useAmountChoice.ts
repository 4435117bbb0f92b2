import { useEffect, useState } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { ToastUtil } from '#/core/toast/ToastUtil';

/**
 * A choice that the buyer makes about one amount. It goes when the amount changes, or when it is no longer offered, and
 * `lossOf` is toasted then, since the next press orders without it.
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
