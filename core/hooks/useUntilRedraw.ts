import { useState } from 'react';

/** State that may be edited, and falls back to `given` whenever the owner draws the component anew. */
export function useUntilRedraw<Value>(props: object, given: Value) {
  const [edit, setEdit] = useState<{ props: object; value: Value }>();
  return [edit?.props === props ? edit.value : given, (value: Value) => setEdit({ props, value })] as const;
}
