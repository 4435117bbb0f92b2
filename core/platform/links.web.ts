/*
 * Opens addresses in new tabs or in this window, and turns messages posted by the listed sites
 * into the app links that a phone would get from the system. Both ways out check the scheme before
 * `reachable` rewrites the address.
 */
import { AliPayDev, AliPayRelease, trustedOrigins } from '#/core/constants/settings';
import { reachable } from '#/core/platform/hosts';
import { type Links, mayLeaveTheApp } from '#/core/platform/linkTypes';
import { isSenderAmong } from '#/core/platform/senders';
import { isRecord, parseJson } from '#/core/text/json';
import { hasOrigin } from '#/core/text/origins';

/** A browser cannot receive links in the app's scheme, so these sites post them to their opener. */
const LINK_SENDERS = [...trustedOrigins, AliPayDev, AliPayRelease];

export const links: Links = {
  async open(url) {
    if (!mayLeaveTheApp(url)) return false;
    // These sites need `window.opener` to post their link back, so they open without `noopener`.
    // Only here can null reveal a blocked window: with `noopener`, `window.open` returns null even
    // on success.
    if (hasOrigin(url, LINK_SENDERS)) return window.open(reachable(url), '_blank') !== null;
    window.open(reachable(url), '_blank', 'noopener');
    return true;
  },
  leaveFor(url) {
    if (mayLeaveTheApp(url)) location.assign(reachable(url));
  },
  onLink(listener) {
    const receive = ({ origin, data }: MessageEvent) => {
      if (typeof data !== 'string' || !isSenderAmong(origin, LINK_SENDERS)) return;
      const message = parseJson(data);
      if (isRecord(message) && typeof message.appLink === 'string') listener(message.appLink);
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  },
  startedBy: async () => null,
};
