import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { locate, reachableFrom, serviceNamed } from '#/sandbox/addresses';
import { createControl } from '#/sandbox/control/control';
import { definitionsIn } from '#/sandbox/definitions';
import { answerCall } from '#/sandbox/gateway/gateway';
import { inAnyCase } from '#/sandbox/gateway/params';
import type { Hub } from '#/sandbox/hubs/hub';
import { converse, type Transport } from '#/sandbox/hubs/protocol';
import type { Site, SiteEnv } from '#/sandbox/pages/site';
import { createState } from '#/sandbox/state';

/** `mainOrigin` is the first of the sandbox's three origins, as the caller addresses it. */
export type SandboxApp = Hono<{ Bindings: { mainOrigin: string } }>;

const sites = definitionsIn<Site>('pages', 'routes');
const hubs = definitionsIn<Hub>('hubs', 'admit');

const allowAnyOrigin = cors({ origin: (origin) => origin, credentials: true, maxAge: 600 });

function mountSites() {
  const apps = new Map<string, Hono<SiteEnv>>();
  for (const { host, routes } of sites) {
    const app = apps.get(host) ?? new Hono<SiteEnv>({ getPath: (_, options) => options?.env?.path ?? '/' });
    apps.set(host, app);
    routes(app);
  }
  return apps;
}

/** The sandbox without a transport: `server.ts` and `inProcess.ts` add one. */
export function createSandbox() {
  let state = createState();
  const siteApps = mountSites();

  function reset() {
    state.world.connections.dropAll();
    state = createState();
  }

  /** Looks for a page of the host first. Anything else on a service's host is an API call. */
  async function answer(request: Request, host: string, path: string, mainOrigin: string) {
    const reachable = reachableFrom(request.url, mainOrigin);
    const page = await siteApps.get(host)?.fetch(request, { world: state.world, path, reachable });
    if (page && page.status !== 404) return page;
    const service = serviceNamed(host);
    return service ? answerCall(state, service, path, request) : page;
  }

  const app: SandboxApp = new Hono();
  app.use(async (c, next) => {
    const { mainOrigin } = c.env;
    const { host, path } = locate(c.req.url, mainOrigin);
    if (!host) return next();
    return allowAnyOrigin(c, async () => {
      c.res = (await answer(c.req.raw, host, path, mainOrigin)) ?? (await c.notFound());
    });
  });
  // `velmora.signIn` requests this, and under `npm run dev` the app has an origin of its own.
  app.use('/_control/session', allowAnyOrigin);
  app.route(
    '/_control',
    createControl(() => state, reset),
  );

  return {
    app,
    reset,
    state: () => state,

    /** Checks a hub address. If its credentials are valid, returns a function that starts the conversation. */
    admit(address: string, mainOrigin: string) {
      const { host, path } = locate(address.replace(/^ws/, 'http'), mainOrigin);
      const { world } = state;
      const hub = hubs.find((each) => each.host === host && each.path.toLowerCase() === path.toLowerCase());
      const query = inAnyCase(Object.fromEntries(new URL(address).searchParams));
      const user = hub?.admit(query, world);
      return hub && user && ((transport: Transport) => converse(hub, user, world, transport, query));
    },
  };
}

export type Sandbox = ReturnType<typeof createSandbox>;
