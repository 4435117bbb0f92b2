import type { Route } from '#/sandbox/gateway/handlers';

const keyOf = (verb: string, service: string, path: string) =>
  `${verb} /${service}${path.split('?')[0]}`.toLowerCase();

/** Returns a look-up of the routes by verb, service and path, in any letter case. */
export function indexRoutes(routes: Route[]) {
  const index = new Map<string, Route>();
  for (const route of routes) {
    const { method, service, path } = route.endpoint;
    const key = keyOf(method === 'get' ? 'GET' : 'POST', service, path);
    if (index.has(key)) throw new Error(`The sandbox serves ${path} of the ${service} service twice.`);
    index.set(key, route);
  }
  return (verb: string, service: string, path: string) => index.get(keyOf(verb, service, path));
}
