import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { SERVICE_NAMES } from '#/core/api/service';
import { locate, reachableFrom } from '#/sandbox/addresses';
import { createControl } from '#/sandbox/control/control';
import { answerCall } from '#/sandbox/gateway/gateway';
import { inAnyCase } from '#/sandbox/gateway/params';
import { hubs } from '#/sandbox/hubs/all';
import { converse, type Line } from '#/sandbox/hubs/protocol';
import { sites } from '#/sandbox/pages/all';
import type { SiteEnv } from '#/sandbox/pages/site';
import { createState } from '#/sandbox/state';

const serviceNamed = (name: string | undefined) => SERVICE_NAMES.find((each) => each === name?.toLowerCase());

/** A service is reached at its own host, or under its segment of the gateway. */
function resolve(url: URL) {
  const { host, path } = locate(url);
  const [, segment, rest] = /^\/([^/]+)(\/.*)$/.exec(path) ?? [];
  const service = !host || host === 'gateway' ? serviceNamed(segment) : undefined;
  return service && rest ? { host: service, path: rest } : { host, path };
}

function mountSites() {
  const apps = new Map<string, Hono<SiteEnv>>();
  for (const { host, routes } of sites) {
    const app =
      apps.get(host) ?? new Hono<SiteEnv>({ getPath: (request) => resolve(new URL(request.url)).path });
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

  const app = new Hono();
  app.use(async (c, next) => {
    const url = new URL(c.req.url);
    const { host, path } = resolve(url);
    if (!host) return next();

    const service = serviceNamed(host);
    const bindings = { world: state.world, reachable: reachableFrom(url) };
    const answer = async () => {
      const page = await siteApps.get(host)?.fetch(c.req.raw, bindings);
      const isCall = service && (!page || (page.status === 404 && /^\/api\//i.test(path)));
      c.res = isCall ? await answerCall(state, service, path, c.req.raw) : (page ?? (await c.notFound()));
    };
    return cors({ origin: (origin) => origin, credentials: true, maxAge: 600 })(c, answer);
  });
  app.route(
    '/_control',
    createControl(() => state, reset),
  );

  return {
    app,
    reset,
    state: () => state,

    /** Looks at a hub address. When its credentials hold, gives the way to start talking on a line. */
    admit(url: URL) {
      const { host, path } = resolve(url);
      const { world } = state;
      const hub = hubs.find((each) => each.host === host && each.path.toLowerCase() === path.toLowerCase());
      const user = hub?.admit(inAnyCase(Object.fromEntries(url.searchParams)), world);
      return hub && user && ((line: Line) => converse(hub, user, world, line));
    },
  };
}

export type Sandbox = ReturnType<typeof createSandbox>;
