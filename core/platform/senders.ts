import { reachable } from '#/core/platform/hosts';
import { hasOrigin } from '#/core/text/origins';

/** Whether an address or origin, as a web view or browser reports it, belongs to one of these https sites. */
export const isSenderAmong = (sender: string, sites: readonly string[]) =>
  hasOrigin(
    sender,
    sites.filter((site) => site.startsWith('https://')).map((site) => reachable(`${site}/`)),
  );
