/**
 * Every sandbox host is `<label>.velmora.test`, and one local port answers for them all:
 *
 * - `http://m.localhost:4600/x` gives a host an origin of its own, as a page in a browser needs;
 * - `http://<any address>:4600/_host/m/x` works from anywhere, a phone on the network included;
 * - `https://m.velmora.test/x` itself is understood in process.
 */
const DOMAIN = 'velmora.test';

const IN_HOSTNAME = /^(.+)\.(?:localhost|velmora\.test)$/;
const IN_PATH = /^\/_host\/([^/]+?)(?:\.velmora\.test)?(\/.*)?$/;
const SANDBOX_ADDRESS = /^(?:https?:)?\/\/([^/?#]+)\.velmora\.test(?=[/?#]|$)/;

/** The address that goes into seeds and answers; the app maps it to the local server. */
export const addressOf = (host: string, path = '') => `https://${host}.${DOMAIN}${path}`;

/** Which host a request means, if any, and the path under it. */
export function locate(url: URL): { host: string | undefined; path: string } {
  const [, host, path = '/'] = IN_PATH.exec(url.pathname) ?? [];
  return host ? { host, path } : { host: IN_HOSTNAME.exec(url.hostname)?.[1], path: url.pathname };
}

/** Maps sandbox addresses in the way that this request came, so that a page's links work where it does. */
export const reachableFrom = (url: URL) => (address: string) =>
  address.replace(SANDBOX_ADDRESS, (_, host: string) => {
    if (IN_PATH.test(url.pathname)) return `${url.origin}/_host/${host}`;
    return url.hostname.endsWith(DOMAIN) ? addressOf(host) : `http://${host}.localhost:${url.port}`;
  });
