import { useEffect, useEffectEvent, useState } from 'react';
import { profileApi } from '#/core/api/newuser/profile';
import { UserInfoChanged, UserLoginSuccessNoti } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLatest } from '#/core/hooks/useLatest';
import { ensureLoginEntry } from '#/core/navigation/loginEntry';
import { useOptionalLoads } from '#/core/navigation/useOptionalLoads';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';
import { loadAccount } from '#/core/session/loadAccount';
import { markUser } from '#/core/session/owner';
import { isFilled } from '#/core/validation/emptiness';
import { type Account, askEmail, askLoginPassword, askPayPassword, askPhone, askRealName } from './account';

/** Who is logged in, and how their account is secured. Opens the login for a visitor. */
export function useAccount() {
  const [account, setAccount] = useState<Account>({});
  const latest = useLatest();
  const add = useOptionalLoads();

  async function load() {
    const isCurrent = latest.begin();
    const isStillHere = markUser();
    if (!(await LoginTool.getRefreshToken())) return ensureLoginEntry();

    const update = (facts: (now: Account) => Account) =>
      isCurrent() && setAccount((now) => ({ ...now, ...facts(now) }));

    /** Runs a request, and again later if it fails. Not after a sign-out, when it would open the login. */
    const ask = (name: string, question: (options?: CallOptions) => Promise<Outcome<unknown>>) =>
      add(async (options) => !isStillHere() || question(options), name);

    /** Loads one member of the account. The shown value stays if the request fails or returns no value. */
    const loadMember = <Key extends keyof Account>(
      key: Key,
      question: (options?: CallOptions) => Promise<Outcome<NonNullable<Account[Key]>>>,
    ) =>
      ask(key, async (options) => {
        const answer = await question(options);
        if (answer.ok) update((now) => ({ [key]: answer.data || (now[key] ?? answer.data) }));
        return answer;
      });

    void ask('realName', async (options) => {
      const state = await askRealName(options);
      if (state.ok) update(() => ({ realName: state.data }));
      return state;
    });
    await ask('identity', async (options) => {
      const base = await call(profileApi.baseInfo, undefined, options);
      if (!base.ok) return base;
      const { Avatar, Level, Nickname } = base.data ?? {};
      update(() => ({ avatar: Avatar, level: Level, ...(isFilled(Nickname) && { name: Nickname }) }));
      if (isFilled(Nickname) || !isStillHere()) return base;
      // The user name shows in place of a nickname that was never chosen.
      const named = await loadAccount(options);
      if (named.ok) update(({ name }) => ({ name: named.data?.UserName || name }));
      return named;
    });
    void loadMember('phone', askPhone);
    void loadMember('hasLoginPassword', askLoginPassword);
    void loadMember('hasPayPassword', askPayPassword);
    void loadMember('hasEmail', askEmail);
  }

  const onMount = useEffectEvent(load);
  useEffect(() => void onMount(), []);
  useAppEvent(UserInfoChanged, load);
  useAppEvent(UserLoginSuccessNoti, load);
  return account;
}
