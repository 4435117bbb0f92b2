import { useState } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { ensureLoginEntry } from '#/core/navigation/loginEntry';
import { LoginTool } from '#/core/session/LoginTool';
import { markOwner } from '#/core/session/owner';
import { isFilled } from '#/core/validation/emptiness';
import { type Account, askIdentity, askRealName, askUserName, STATE_QUERIES, UNKNOWN } from './account';
import { useUserLoads } from './useUserLoads';

/** Who is logged in, and how their account is secured. Somebody must log in to see it. */
export function useAccount() {
  const [account, setAccount] = useState(UNKNOWN);
  const latest = useLatest();

  async function load() {
    const isCurrent = latest.begin();
    // A question after the sign-out would only bring up the login.
    const isStillHere = markOwner();
    async function learn(asked: Promise<Partial<Account>> | Partial<Account>) {
      const facts = await asked;
      if (isCurrent()) setAccount((now) => ({ ...now, ...facts }));
    }

    if (!(await LoginTool.getRefreshToken())) return ensureLoginEntry();
    void askRealName().then((state) => learn(state.ok ? { realName: state.data } : {}));
    const identity = await askIdentity();
    if (!identity || !isStillHere()) return;
    await learn(isFilled(identity.name) ? identity : { ...identity, ...(await askUserName()) });
    if (!isStillHere()) return;
    for (const ask of STATE_QUERIES) void learn(ask());
  }

  useUserLoads(load, () => setAccount(UNKNOWN));
  return account;
}
