import { useState } from 'react';

/** Rows that are held back until they are asked for, or until a check finds something in them. */
export function useFold(found: object | undefined) {
  const [fold, setFold] = useState({ isUnfolded: false, found });
  if (found && fold.found !== found) setFold({ isUnfolded: true, found });
  return [fold.isUnfolded, (isUnfolded: boolean) => setFold({ isUnfolded, found })] as const;
}
