import { useState } from 'react';

/** State that starts as `given` and may be edited, until a new `given` replaces it. */
export function useDraft<Value extends string | number | boolean | undefined>(given: Value) {
  const [draft, setDraft] = useState(given);
  const [followed, setFollowed] = useState(given);
  if (!Object.is(followed, given)) {
    setFollowed(given);
    setDraft(given);
  }
  return [draft, setDraft] as const;
}
