import { toLocalAddress, toSandboxAddress } from '#/core/api/sandboxHosts';
import { SERVICE_NAMES } from '#/core/api/service';

const DOMAIN = '.velmora.test';

/** The address to use in seeds and responses. The app maps it to the local server. */
export const addressOf = (host: string, path = '') => `https://${host}${DOMAIN}${path}`;

export const serviceNamed = (name: string | undefined) =>
  SERVICE_NAMES.find((each) => each === name?.toLowerCase());

/** Which sandbox host a request means, if any, and the path under it. */
export function locate(address: string, mainOrigin: string): { host: string | undefined; path: string } {
  const { hostname, pathname } = new URL(toSandboxAddress(address, mainOrigin));
  const host = hostname.endsWith(DOMAIN) ? hostname.slice(0, -DOMAIN.length) : undefined;

  const [, segment, rest] = /^\/([^/]+)(\/.*)$/.exec(pathname) ?? [];
  const service = !host || host === 'gateway' ? serviceNamed(segment) : undefined;
  return service && rest ? { host: service, path: rest } : { host, path: pathname };
}

/** Maps links for the caller's browser. An in-process caller uses sandbox hosts, so its links stay as they are. */
export const reachableFrom = (address: string, mainOrigin: string) => (link: string) =>
  new URL(address).hostname.endsWith(DOMAIN) ? link : toLocalAddress(link, mainOrigin);
