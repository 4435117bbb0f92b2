import { useState } from 'react';

/** State that may be edited, and returns to `given` whenever the parent renders the component again. */
export function useUntilRedraw<Value>(props: object, given: Value) {
  const [edit, setEdit] = useState<{ props: object; value: Value }>();
  return [edit?.props === props ? edit.value : given, (value: Value) => setEdit({ props, value })] as const;
}
