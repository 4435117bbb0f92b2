import { platformDomain } from '#/core/constants/settings';
import { reachable } from '#/core/platform/hosts';

const isOnPlatformDomain = (host: string) => `.${host}`.endsWith(`.${platformDomain}`);

function write(pair: string, ...attributes: string[]) {
  const secure = location.protocol === 'https:' ? ['secure'] : [];
  // The Cookie Store API needs a secure context, which a sandbox on the local network is not.
  Object.assign(document, { cookie: [pair, 'path=/', 'samesite=lax', ...secure, ...attributes].join('; ') });
}

export const cookies = {
  /** A browser sets cookies only for its own host or domain; a site elsewhere gets none. */
  async set(site: string, name: string, value: string) {
    const { hostname } = new URL(reachable(site));
    const pair = `${name}=${encodeURIComponent(value)}`;
    if (hostname === location.hostname) write(pair);
    else if (isOnPlatformDomain(hostname)) write(pair, `domain=${platformDomain}`);
  },
  async clearAll() {
    for (const pair of document.cookie.split('; ').filter(Boolean)) {
      write(pair, 'max-age=0');
      write(pair, 'max-age=0', `domain=${platformDomain}`);
    }
  },
};
