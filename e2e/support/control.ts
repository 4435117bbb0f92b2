/*
 * Sends requests to the sandbox's `_control` paths from the test's own process, not from the page,
 * and returns the parsed answers. Each method goes through `ask`, which turns a refusal into an
 * exception. Nothing is cached between calls.
 */
import type { Call } from '#/sandbox/state';
import type { CodeMessage } from '#/sandbox/world/inbox';
import type { User } from '#/sandbox/world/users';
import { callsTo, overrideOf, type Reply, type Target } from '#/testing/steering';

/** The sandbox's control surface, as docs/sandbox.md describes it. */
export function controlOf(origin: string) {
  async function ask<Answer>(path: string, body?: object): Promise<Answer> {
    // Without a body, `fetch` falls back to GET. An empty object is truthy, so `reset` still sends
    // a POST, with "{}".
    const init = body && { method: 'POST', body: JSON.stringify(body) };
    const response = await fetch(`${origin}/_control/${path}`, init);
    // Parsed before the status is checked, because a refusal carries its reason in the JSON as
    // `error`.
    const answer = await response.json();
    if (!response.ok) throw new Error(`${path}: ${answer.error}`);
    return answer;
  }

  return {
    reset: () => ask('reset', {}),
    override: <T extends Target>(target: T, reply: Reply<T>) => ask('override', overrideOf(target, reply)),
    calls: async (target?: Target) => callsTo(await ask<Call[]>('calls'), target),
    inbox: () => ask<CodeMessage[]>('inbox'),
    session: (account: string) => ask<{ Token: string; RefreshToken: string }>('session', { account }),

    async act<Result = unknown>(name: string, input: object = {}) {
      // Actions answer with an envelope, of which callers get only `result`.
      return (await ask<{ result: Result }>(`act/${name}`, input)).result;
    },

    /** A demo account, with its phone number and passwords. */
    async account(handle: string) {
      const account = (await ask<User[]>('accounts')).find((each) => each.handle === handle);
      if (!account) throw new Error(`There is no demo account "${handle}".`);
      return account;
    },
  };
}
