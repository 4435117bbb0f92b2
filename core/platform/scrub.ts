/** Fields that can hold a token, a password or a code: bodies, headers, queries and route parameters. */
const SECRET_FIELD =
  /^(authorization|cookies?|(request_?)?body|params|(http\.)?(query(_string)?|fragment))$/i;
const MAX_DEPTH = 8;

/** Cuts the query off every address in a text, and blanks bearer tokens. */
export function scrubText(text: string): string {
  return text.replace(/\?[^\s=?]*=\S*/g, '').replace(/Bearer [^\s"']+/gi, 'Bearer [removed]');
}

/** A copy of a report, a breadcrumb or a trace that is safe to send. */
export function scrub(value: unknown, depth = 0): unknown {
  if (typeof value === 'string') return scrubText(value);
  if (typeof value !== 'object' || value === null) return value;
  if (depth === MAX_DEPTH) return undefined;
  if (value instanceof Error) return scrubError(value);
  if (Array.isArray(value)) return value.map((item) => scrub(item, depth + 1));
  // The `data` of a request is its body.
  const isRequest = 'url' in value && 'headers' in value;
  return Object.fromEntries(
    Object.entries(value)
      .filter(([name]) => !SECRET_FIELD.test(name) && !(isRequest && name === 'data'))
      .map(([name, field]) => [name, scrub(field, depth + 1)]),
  );
}

export function scrubError(thrown: unknown): Error {
  if (!(thrown instanceof Error)) return new Error(scrubText(String(thrown)));
  const error = new Error(scrubText(thrown.message));
  error.name = thrown.name;
  error.stack = thrown.stack && scrubText(thrown.stack);
  return error;
}
