// Importing this file points `fetch` and `WebSocket` at a sandbox in this process. Every test gets a new world. A test
// fails if it makes a call that the sandbox does not serve.
import { RefreshTokenKey, TokenKey } from '#/core/constants/storageKeys';
import { beginSession } from '#/core/session/tokens';
import { startSandboxInProcess } from '#/sandbox/inProcess';
import { callsTo, faultsIn, overrideOf, type Reply, type Target } from '#/testing/steering';

const server = startSandboxInProcess();

/** Answers that wait until a test releases them, by the end of their path. */
const holds = new Map<string, Promise<void>>();

async function fetchUnlessHeld(address: string, init?: RequestInit) {
  const path = new URL(address).pathname.toLowerCase();
  const hold = [...holds].find(([held]) => path.endsWith(held));
  const response = await server.fetch(address, init);
  if (!hold || !holds.has(hold[0]) || (await needsChildToken(response))) return response;
  holds.delete(hold[0]);
  await hold[1];
  return response;
}

const needsChildToken = async (response: Response) =>
  /"ResultCode":4001\b/.test(await response.clone().text());

export const sandbox = {
  /** To read or arrange what the services know. */
  get world() {
    return server.world;
  },

  /** Answers an endpoint otherwise than its handler would. */
  override: <T extends Target>(target: T, reply: Reply<T>) => server.override(overrideOf(target, reply)),

  /** Keeps the next answer of an endpoint from the app until the function it returns is called: for races. */
  hold(target: Target) {
    let release = () => {};
    const path = typeof target === 'string' ? target : target.path;
    holds.set(
      path.toLowerCase(),
      new Promise((resolve) => {
        release = resolve;
      }),
    );
    return release;
  },

  /** What the app has sent so far, oldest first. */
  calls: (target?: Target) => callsTo(server.calls, target),

  /** The other party, customer service or the clock does something. */
  act: server.act,

  /** Stores a session of a demo account, as if it had logged in before the app started. */
  async signIn(account: string) {
    const { users, sessions } = server.world;
    const user = users.named(account);
    const { Token, RefreshToken } = sessions.open(user);
    await beginSession(user.userName, { [TokenKey]: Token, [RefreshTokenKey]: RefreshToken });
  },
};

beforeEach(() => {
  server.reset();
  holds.clear();
  Object.assign(globalThis, { fetch: fetchUnlessHeld, WebSocket: server.WebSocket });
});

afterEach(() => {
  const faults = faultsIn(server.calls);
  if (faults.length > 0) throw new Error([...new Set(faults)].join('\n'));
});
