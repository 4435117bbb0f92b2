import { useState } from 'react';

/** Whether hidden rows are shown: once they are asked for, or once a check finds something in them. */
export function useFold(found: object | undefined) {
  const [fold, setFold] = useState({ isUnfolded: false, found });
  if (found && fold.found !== found) setFold({ isUnfolded: true, found });
  return [fold.isUnfolded, (isUnfolded: boolean) => setFold({ isUnfolded, found })] as const;
}
