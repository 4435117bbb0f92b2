import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { locate, reachableFrom, serviceNamed } from '#/sandbox/addresses';
import { createControl } from '#/sandbox/control/control';
import { definitionsIn } from '#/sandbox/definitions';
import { answerCall } from '#/sandbox/gateway/gateway';
import { inAnyCase } from '#/sandbox/gateway/params';
import type { Hub } from '#/sandbox/hubs/hub';
import { converse, type Line } from '#/sandbox/hubs/protocol';
import type { Site, SiteEnv } from '#/sandbox/pages/site';
import { createState } from '#/sandbox/state';

/** The first of the sandbox's three origins, as the caller spells it. */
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

/** The sandbox apart from what carries its traffic: see `server.ts` and `inProcess.ts`. */
export function createSandbox() {
  let state = createState();
  const siteApps = mountSites();

  function reset() {
    state.world.connections.dropAll();
    state = createState();
  }

  /** A host's pages come first; whatever else is asked of a service's host is a call. */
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
  // `velmora.signIn` asks for it, and under `npm run dev` the app has an origin of its own.
  app.use('/_control/session', allowAnyOrigin);
  app.route(
    '/_control',
    createControl(() => state, reset),
  );

  return {
    app,
    reset,
    state: () => state,

    /** Looks at a hub address. When its credentials hold, gives the way to start talking on a line. */
    admit(address: string, mainOrigin: string) {
      const { host, path } = locate(address.replace(/^ws/, 'http'), mainOrigin);
      const { world } = state;
      const hub = hubs.find((each) => each.host === host && each.path.toLowerCase() === path.toLowerCase());
      const query = inAnyCase(Object.fromEntries(new URL(address).searchParams));
      const user = hub?.admit(query, world);
      return hub && user && ((line: Line) => converse(hub, user, world, line, query));
    },
  };
}

export type Sandbox = ReturnType<typeof createSandbox>;
