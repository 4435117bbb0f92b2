import { loginPasswordApi } from '#/core/api/login/loginPassword';
import { payInfoApi } from '#/core/api/newpay/payInfo';
import { RealNameState } from '#/core/api/newuser/codes';
import { profileApi } from '#/core/api/newuser/profile';
import { realNameApi } from '#/core/api/newuser/realName';
import { BindingWay, bindingsApi } from '#/core/api/thirdbind/bindings';
import { REAL_NAME_STATES } from '#/core/queries/gates';
import { call } from '#/core/request/call';
import { dataOrNull, type Outcome } from '#/core/request/outcome';
import { loadAccount } from '#/core/session/loadAccount';
import { isFilled } from '#/core/validation/emptiness';
import { listBindings } from '#/screens/security/bindings/listBindings';
import { refusalTellsOfPassword } from '#/screens/security/parts/hasLoginPassword';

export interface Account {
  avatar?: string;
  level?: number;
  name: string;
  /** Masked. Empty while none is bound. */
  phone: string;
  hasLoginPassword: boolean;
  hasPayPassword: boolean;
  hasEmail: boolean;
  realName: RealNameState;
}

export const UNKNOWN: Account = {
  name: '',
  phone: '',
  hasLoginPassword: false,
  hasPayPassword: false,
  hasEmail: false,
  realName: RealNameState.None,
};

/** What an answer adds to the account. A failed one adds nothing, so that a row keeps what it shows. */
type Query = () => Promise<Partial<Account>>;

export async function askRealName(): Promise<Outcome<RealNameState>> {
  const answer = await call(realNameApi.certificateStatus);
  if (!answer.ok) return answer;
  const { IsCertificate, State = '' } = answer.data ?? {};
  const state = IsCertificate === 1 ? REAL_NAME_STATES.get(State) : undefined;
  return { ok: true, data: state ?? RealNameState.None };
}

/** Nothing at all when the service fails. */
export async function askIdentity(): Promise<Partial<Account> | undefined> {
  const base = await call(profileApi.baseInfo);
  return base.ok
    ? { avatar: base.data?.Avatar, level: base.data?.Level, name: base.data?.Nickname }
    : undefined;
}

export const askUserName: Query = async () => {
  const account = dataOrNull(await loadAccount());
  return isFilled(account?.UserName) ? { name: account.UserName } : {};
};

/** Masked. Empty for an account without one. */
export async function askPhone(): Promise<Outcome<string>> {
  const answer = await call(bindingsApi.isBound, { Way: BindingWay.Phone });
  return answer.ok ? { ...answer, data: (answer.data?.IsBinding && answer.data.BindingID) || '' } : answer;
}

export const STATE_QUERIES: Query[] = [
  async () => {
    const phone = dataOrNull(await askPhone());
    return phone ? { phone } : {};
  },
  async () => {
    const answer = await call(loginPasswordApi.isSet, undefined, { quiet: true });
    return refusalTellsOfPassword(answer) ? { hasLoginPassword: true } : {};
  },
  async () => (dataOrNull(await call(payInfoApi.hasPayPassword))?.IsSet ? { hasPayPassword: true } : {}),
  async () => {
    const emails = dataOrNull(await listBindings(BindingWay.Email));
    return emails?.length ? { hasEmail: true } : {};
  },
];
