import { useState } from 'react';
import type { FieldCheckResult } from '#/core/forms/values';

/** The finding that a row shows: each new `checkResult`, until the row drops it. */
export function useFinding(checkResult: FieldCheckResult | undefined) {
  const [shown, setShown] = useState({ checkResult, isDropped: false });
  if (shown.checkResult !== checkResult) setShown({ checkResult, isDropped: false });
  const drop = () =>
    setShown((now) => (now.checkResult && !now.isDropped ? { ...now, isDropped: true } : now));
  return [shown.isDropped ? undefined : checkResult, drop] as const;
}
