import { useState } from 'react';
import type { FieldCheckResult } from '#/core/forms/values';

/** Returns the check's finding that a row shows, and a function that hides it until the next check. */
export function useFinding(checkResult: FieldCheckResult | undefined) {
  const [shown, setShown] = useState({ checkResult, isDropped: false });
  if (shown.checkResult !== checkResult) setShown({ checkResult, isDropped: false });
  const drop = () =>
    setShown((now) => (now.checkResult && !now.isDropped ? { ...now, isDropped: true } : now));
  return [shown.isDropped ? undefined : checkResult, drop] as const;
}
