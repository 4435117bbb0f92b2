import { Refusal } from '#/sandbox/gateway/refusal';

/** For tests: returns the result of an operation, and throws if it was refused. */
export function granted<T>(answer: T | Refusal | undefined): T {
  if (answer === undefined || answer instanceof Refusal)
    throw new Error(`Refused: ${JSON.stringify(answer)}`);
  return answer;
}
