/** Returns `undefined` if the text is no JSON. */
export function parseJson(text: string | null | undefined): unknown {
  try {
    return JSON.parse(text ?? '');
  } catch {
    return undefined;
  }
}

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The fields of a JSON text from a peer. Any field may be missing. Returns `undefined` if the text holds no object. */
export function readRecord<Fields>(text: string | null | undefined): Partial<Fields> | undefined {
  const parsed = parseJson(text);
  return isRecord(parsed) ? (parsed as Partial<Fields>) : undefined;
}

/** A field as a text: a peer may have put anything there. */
export const textOf = (field: unknown) => (['string', 'number'].includes(typeof field) ? String(field) : '');
