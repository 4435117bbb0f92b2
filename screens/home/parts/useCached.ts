import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { storage } from '#/core/platform/storage';
import { isRecord, parseJson } from '#/core/text/json';

/** How a value is stored as text. `read` returns `undefined` if the text holds no such value. */
interface Format<Value> {
  read(text: string): Value | undefined;
  write(value: Value): string;
}

export const asText: Format<string> = { read: (text) => text, write: (text) => text };

/** The records in a list, without any other entries. `undefined` if it is no list. */
export const rowsOf = <Row>(list: unknown) =>
  Array.isArray(list) ? (list.filter(isRecord) as Row[]) : undefined;

export const asList = <Row>(): Format<Row[]> => ({
  read: (text) => rowsOf<Row>(parseJson(text)),
  write: (rows) => JSON.stringify(rows),
});

export const asRecord = <Value>(): Format<Value> => ({
  read(text) {
    const value = parseJson(text);
    return isRecord(value) ? (value as Value) : undefined;
  },
  write: (value) => JSON.stringify(value),
});

/** State that starts with the value stored under `key`. The stored value never replaces a newer one. */
export function useCached<Value>(key: string, format: Format<Value>, mayRead?: () => Promise<unknown>) {
  const [value, setValue] = useState<Value>();
  const isFresh = useRef(false);

  const restore = useEffectEvent(async () => {
    if (mayRead && !(await mayRead())) return;
    const text = await storage.get(key);
    if (text && !isFresh.current) setValue(format.read(text));
  });
  useEffect(() => void restore(), []);

  function show(fresh: Value | undefined) {
    isFresh.current = true;
    setValue(fresh);
  }

  return {
    value,
    /** Shows a value without storing it. */
    show,
    keep(fresh: Value) {
      show(fresh);
      void storage.set(key, format.write(fresh));
    },
    forget() {
      show(undefined);
      void storage.remove(key);
    },
  };
}
