import { useEffect, useEffectEvent, useState } from 'react';
import { profileApi } from '#/core/api/newuser/profile';
import { UserInfoChanged, UserLoginSuccessNoti } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLatest } from '#/core/hooks/useLatest';
import { ensureLoginEntry } from '#/core/navigation/loginEntry';
import { useExtras } from '#/core/navigation/useExtras';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';
import { loadAccount } from '#/core/session/loadAccount';
import { markOwner } from '#/core/session/owner';
import { isFilled } from '#/core/validation/emptiness';
import { type Account, askEmail, askLoginPassword, askPayPassword, askPhone, askRealName } from './account';

/** Who is logged in, and how their account is secured. Somebody must log in to see it. */
export function useAccount() {
  const [account, setAccount] = useState<Account>({});
  const latest = useLatest();
  const add = useExtras();

  async function load() {
    const isCurrent = latest.begin();
    const isStillHere = markOwner();
    if (!(await LoginTool.getRefreshToken())) return ensureLoginEntry();

    const learn = (facts: (now: Account) => Account) =>
      isCurrent() && setAccount((now) => ({ ...now, ...facts(now) }));

    /** A question after the sign-out would only bring up the login. */
    const ask = (name: string, question: (options?: CallOptions) => Promise<Outcome<unknown>>) =>
      add(async (options) => !isStillHere() || question(options), name);

    /** A failure leaves what is shown, and so does a later answer that something is missing. */
    const find = <Key extends keyof Account>(
      key: Key,
      question: (options?: CallOptions) => Promise<Outcome<NonNullable<Account[Key]>>>,
    ) =>
      ask(key, async (options) => {
        const answer = await question(options);
        if (answer.ok) learn((now) => ({ [key]: answer.data || (now[key] ?? answer.data) }));
        return answer;
      });

    void ask('realName', async (options) => {
      const state = await askRealName(options);
      if (state.ok) learn(() => ({ realName: state.data }));
      return state;
    });
    await ask('identity', async (options) => {
      const base = await call(profileApi.baseInfo, undefined, options);
      if (!base.ok) return base;
      const { Avatar, Level, Nickname } = base.data ?? {};
      learn(() => ({ avatar: Avatar, level: Level, ...(isFilled(Nickname) && { name: Nickname }) }));
      if (isFilled(Nickname) || !isStillHere()) return base;
      // Stands in for a name that the user has not chosen.
      const named = await loadAccount(options);
      if (named.ok) learn(({ name }) => ({ name: named.data?.UserName || name }));
      return named;
    });
    void find('phone', askPhone);
    void find('hasLoginPassword', askLoginPassword);
    void find('hasPayPassword', askPayPassword);
    void find('hasEmail', askEmail);
  }

  const onMount = useEffectEvent(load);
  useEffect(() => void onMount(), []);
  useAppEvent(UserInfoChanged, load);
  useAppEvent(UserLoginSuccessNoti, load);
  return account;
}
