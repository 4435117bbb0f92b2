import type { Override } from '#/sandbox/control/overrides';
import { DROPPED } from '#/sandbox/gateway/gateway';
import { socketClassOf } from '#/sandbox/hubs/inProcessSocket';
import { createSandbox } from '#/sandbox/sandbox';

const ORIGIN = 'http://localhost:4600';

/** Starts a sandbox for Jest, without a port or a timer of its own. Give its `fetch` and `WebSocket` to the app. */
export function startSandboxInProcess() {
  const sandbox = createSandbox();

  async function fetch(input: string | URL | Request, init?: RequestInit): Promise<Response> {
    const request = new Request(input instanceof Request ? input : new URL(input, ORIGIN).href, init);
    const response = await sandbox.app.fetch(request, { mainOrigin: ORIGIN });
    if (response.headers.has(DROPPED)) throw new TypeError('Network request failed');
    return response;
  }

  return {
    fetch,
    WebSocket: socketClassOf((address) => sandbox.admit(address, ORIGIN)),
    reset: sandbox.reset,
    get world() {
      return sandbox.state().world;
    },
    get calls() {
      return sandbox.state().calls;
    },
    override: (override: Override) => sandbox.state().overrides.add(override),

    /** Performs an act, and rejects when it is refused. */
    async act(name: string, input: object = {}): Promise<unknown> {
      const response = await fetch(`/_control/act/${name}`, { method: 'POST', body: JSON.stringify(input) });
      const { result, error } = await response.json();
      if (!response.ok) throw new Error(error);
      return result;
    },
  };
}
