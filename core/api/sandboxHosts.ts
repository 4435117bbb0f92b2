import { SERVICE_NAMES } from './service';

// How the sandbox's hosts lie on one machine. The app and the sandbox both go by this file.
//
//   https://gateway.velmora.test/goods/Api/…  ->  http://localhost:4600/goods/Api/…
//   https://goods.velmora.test/Api/…          ->  http://localhost:4600/goods/Api/…   (services, pictures)
//   https://m.velmora.test/#/gift_shop        ->  http://localhost:4601/m/#/gift_shop (the platform's sites)
//   https://alipay.velmora.test/pay           ->  http://localhost:4602/alipay/pay    (outside parties)
//
// Three ports make three origins, so that origin checks mean something; cookies ignore the port.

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

/** Maps the addresses that HTML, a style or a script quotes. One inside another address is that one's own affair. */
export const toLocalAddresses = (html: string, mainOrigin: string) =>
  html.replace(QUOTED_ADDRESS, (_, opening, address) => opening + toLocalAddress(address, mainOrigin));

/** The way back, for an address that a page reports. A path cannot claim a host of another origin. */
export function toSandboxAddress(url: string, mainOrigin: string): string {
  const [, origin, host, rest] = LOCAL_ADDRESS.exec(url) ?? [];
  return host && origin === originOf(host, mainOrigin) ? `https://${host}.velmora.test/${rest}` : url;
}
