/** Cuts the query off every address in a text and blanks bearer tokens: both can hold a secret. */
const scrubText = (text: string) =>
  text.replace(/\?[^\s=?]*=\S*/g, '').replace(/Bearer [^\s"']+/gi, 'Bearer [removed]');

/** A copy that is safe to report, without the error's other properties, such as a request or a cause. */
export function scrubError(thrown: unknown): Error {
  if (!(thrown instanceof Error)) return new Error(scrubText(String(thrown)));
  const error = new Error(scrubText(thrown.message));
  error.name = thrown.name;
  error.stack = thrown.stack && scrubText(thrown.stack);
  return error;
}
