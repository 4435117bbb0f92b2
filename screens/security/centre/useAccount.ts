import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { UserInfoChanged, UserLoginSuccessNoti } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLatest } from '#/core/hooks/useLatest';
import { ensureLoginEntry } from '#/core/navigation/loginEntry';
import { useNextChance } from '#/core/navigation/useNextChance';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';
import { markOwner } from '#/core/session/owner';
import {
  type Account,
  askEmail,
  askIdentity,
  askLoginPassword,
  askPayPassword,
  askPhone,
  askRealName,
  askUserName,
} from './account';

/** Who is logged in, and how their account is secured. Somebody must log in to see it. */
export function useAccount() {
  const [account, setAccount] = useState<Account>({});
  const latest = useLatest();
  /** An answer to the latest load has failed to come. */
  const isOwed = useRef(false);

  async function load(options?: CallOptions) {
    const isCurrent = latest.begin();
    isOwed.current = false;
    // A question after the sign-out would only bring up the login.
    const isStillHere = markOwner();
    const learn = (facts: Account | undefined) => {
      if (!isCurrent()) return;
      if (facts) setAccount((now) => ({ ...now, ...facts }));
      else isOwed.current = true;
    };
    /** A failure leaves what is shown, and so does a later answer that something is missing. */
    async function find<Key extends keyof Account>(
      key: Key,
      ask: (options?: CallOptions) => Promise<Outcome<NonNullable<Account[Key]>>>,
    ) {
      const answer = await ask(options);
      if (!answer.ok) learn(undefined);
      else if (isCurrent())
        setAccount((now) => ({ ...now, [key]: answer.data || (now[key] ?? answer.data) }));
    }

    if (!(await LoginTool.getRefreshToken())) {
      isOwed.current = true;
      return ensureLoginEntry();
    }
    void askRealName(options).then((state) => learn(state.ok ? { realName: state.data } : undefined));
    const identity = await askIdentity(options);
    if (!isStillHere()) return;
    const named = !identity || identity.name ? {} : await askUserName();
    learn(identity && { ...identity, ...named });
    if (!isStillHere()) return;
    void find('phone', askPhone);
    void find('hasLoginPassword', askLoginPassword);
    void find('hasPayPassword', askPayPassword);
    void find('hasEmail', askEmail);
  }

  const onMount = useEffectEvent(() => load());
  useEffect(() => void onMount(), []);
  useAppEvent(UserInfoChanged, () => load());
  useAppEvent(UserLoginSuccessNoti, () => load());
  useNextChance(
    (after) => after === 'return' && isOwed.current,
    async () => (await LoginTool.getRefreshToken()) && load({ quiet: true }),
  );
  return account;
}
