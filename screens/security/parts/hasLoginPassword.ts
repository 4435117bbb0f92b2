import { loginPasswordApi } from '#/core/api/login/loginPassword';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';

/** The service says by a refusal that the password is set. */
export function refusalTellsOfPassword(answer: Outcome<unknown>) {
  if (answer.ok || answer.kind === 'transport') return false;
  const { StatusCode, StatusData } = answer.envelope;
  return Number(StatusCode) === 0 && StatusData.ResultData === true;
}

/** Shows no refusal, since one can mean that the password is set. */
export async function hasLoginPassword(options?: CallOptions): Promise<Outcome<boolean>> {
  const answer = await call(loginPasswordApi.isSet, undefined, { ...options, quiet: true });
  if (answer.ok) return { ok: true, data: answer.data === true };
  return refusalTellsOfPassword(answer) ? { ok: true, data: true } : answer;
}
