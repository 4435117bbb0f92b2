import { Refusal } from '#/sandbox/gateway/refusal';

/** For tests: what an operation gives when it is not refused. */
export function granted<T>(answer: T | Refusal | undefined): T {
  if (answer === undefined || answer instanceof Refusal)
    throw new Error(`Refused: ${JSON.stringify(answer)}`);
  return answer;
}
