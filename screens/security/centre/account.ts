import { loginPasswordApi } from '#/core/api/login/loginPassword';
import { payInfoApi } from '#/core/api/newpay/payInfo';
import type { RealNameState } from '#/core/api/newuser/codes';
import { realNameApi } from '#/core/api/newuser/realName';
import { BindingWay, bindingsApi } from '#/core/api/thirdbind/bindings';
import { realNameStateOrNone } from '#/core/queries/gates';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import { listBindings } from '#/screens/security/bindings/listBindings';
import { refusalTellsOfPassword } from '#/screens/security/parts/hasLoginPassword';

/** Missing members have not been loaded yet. */
export interface Account {
  avatar?: string;
  level?: number;
  name?: string;
  /** Masked. Empty while none is bound. */
  phone?: string;
  hasLoginPassword?: boolean;
  hasPayPassword?: boolean;
  hasEmail?: boolean;
  realName?: RealNameState;
}

export async function askRealName(options?: CallOptions): Promise<Outcome<RealNameState>> {
  const answer = await call(realNameApi.certificateStatus, undefined, options);
  if (!answer.ok) return answer;
  return { ok: true, data: realNameStateOrNone(answer.data) };
}

/** Masked. Empty for an account without one. */
export async function askPhone(options?: CallOptions): Promise<Outcome<string>> {
  const answer = await call(bindingsApi.isBound, { Way: BindingWay.Phone }, options);
  return answer.ok ? { ...answer, data: (answer.data?.IsBinding && answer.data.BindingID) || '' } : answer;
}

/**
 * Whether a login password is set. A success means that there is none, whatever its data says. A refusal can mean that
 * there is one, so refusals are not shown.
 */
export async function askLoginPassword(options?: CallOptions): Promise<Outcome<boolean>> {
  const answer = await call(loginPasswordApi.isSet, undefined, { ...options, quiet: true });
  return answer.ok || refusalTellsOfPassword(answer) ? { ok: true, data: !answer.ok } : answer;
}

export async function askPayPassword(options?: CallOptions): Promise<Outcome<boolean>> {
  const answer = await call(payInfoApi.hasPayPassword, undefined, options);
  return answer.ok ? { ...answer, data: Boolean(answer.data?.IsSet) } : answer;
}

export async function askEmail(options?: CallOptions): Promise<Outcome<boolean>> {
  const emails = await listBindings([BindingWay.Email], options);
  return emails.ok ? { ...emails, data: Boolean(emails.data?.length) } : emails;
}
