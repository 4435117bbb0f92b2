import { loginPasswordApi } from '#/core/api/login/loginPassword';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';

/** Shows no refusal: the service also uses one to say that the password is set. */
export async function hasLoginPassword(): Promise<Outcome<boolean>> {
  const answer = await call(loginPasswordApi.isSet, undefined, { quiet: true });
  if (answer.ok) return { ok: true, data: answer.data === true };
  if (answer.kind === 'transport') return answer;
  const { StatusCode, StatusData } = answer.envelope;
  return Number(StatusCode) === 0 && StatusData.ResultData === true ? { ok: true, data: true } : answer;
}
