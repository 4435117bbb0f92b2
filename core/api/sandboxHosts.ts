import { SERVICE_NAMES } from './service';

// Where the sandbox's hosts are on one machine. Both the app and the sandbox use this file.
//
//   https://gateway.velmora.test/goods/Api/…  ->  http://localhost:4600/goods/Api/…
//   https://goods.velmora.test/Api/…          ->  http://localhost:4600/goods/Api/…   (services, pictures)
//   https://m.velmora.test/#/gift_shop        ->  http://localhost:4601/m/#/gift_shop (the platform's sites)
//   https://alipay.velmora.test/pay           ->  http://localhost:4602/alipay/pay    (outside parties)
//
// The three ports are three origins, so that origin checks mean something. Cookies ignore the port.

const SANDBOX_ADDRESS = /^(?:https?:)?\/\/([a-z0-9-]+)\.velmora\.test(?:\/|(?=[?#])|$)(.*)$/is;
const QUOTED_ADDRESS = /(["'(]\s*|&quot;)((?:https?:)?\/\/[a-z0-9-]+\.velmora\.test(?:\/|(?![\w.:-])))/gi;
const LOCAL_ADDRESS = /^(https?:\/\/[^/]+)\/([a-z0-9-]+)(?:\/|(?=[?#])|$)(.*)$/s;
const MAIN_HOSTS: readonly string[] = [...SERVICE_NAMES, 'gateway', 'img'];
const OWN_SITES = ['m', 'www'];

function originOf(host: string, mainOrigin: string) {
  if (MAIN_HOSTS.includes(host)) return mainOrigin;
  const step = OWN_SITES.includes(host) ? 1 : 2;
  return mainOrigin.replace(/:(\d+)$/, (_, port) => `:${Number(port) + step}`);
}

/** Where the sandbox at `mainOrigin` serves an address. Any other address stays as it is. */
export function toLocalAddress(url: string, mainOrigin: string): string {
  const [, label, rest] = SANDBOX_ADDRESS.exec(url) ?? [];
  if (!label) return url;
  const host = label.toLowerCase();
  return host === 'gateway' ? `${mainOrigin}/${rest}` : `${originOf(host, mainOrigin)}/${host}/${rest}`;
}

/** Maps the addresses that are quoted in HTML, a style or a script. An address inside another one stays as it is. */
export const toLocalAddresses = (html: string, mainOrigin: string) =>
  html.replace(QUOTED_ADDRESS, (_, opening, address) => opening + toLocalAddress(address, mainOrigin));

/** The reverse of `toLocalAddress`, for an address from a page. Keeps a path that names another origin's host. */
export function toSandboxAddress(url: string, mainOrigin: string): string {
  const [, origin, host, rest] = LOCAL_ADDRESS.exec(url) ?? [];
  return host && origin === originOf(host, mainOrigin) ? `https://${host}.velmora.test/${rest}` : url;
}
