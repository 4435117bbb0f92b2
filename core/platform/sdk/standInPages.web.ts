import { listenToBackKey } from '#/core/platform/backKeySource';
import { reachable } from '#/core/platform/hosts';
import { parseJson } from '#/core/text/json';
import { originOf } from '#/core/text/origins';

/** With `?os=android&carrier` the login entry opens the one-key page, as on a phone with mobile data. */
export const posesWithMobileData = () => new URLSearchParams(location.search).has('carrier');

/** Covers the app with the sandbox's page for a vendor, as the vendor's own would. Nothing when cancelled. */
export function askStandInPage<Answer>(host: string) {
  const address = reachable(`https://${host}.velmora.test/authorize`);
  const frame = Object.assign(document.createElement('iframe'), { src: address, title: '授权' });
  frame.style.cssText = 'position: fixed; inset: 0; z-index: 10000; width: 100%; height: 100%; border: 0';

  return new Promise<Answer | undefined>((resolve) => {
    function finish(answer?: Answer) {
      stopBackKey();
      window.removeEventListener('message', receive);
      frame.remove();
      resolve(answer);
      return true;
    }

    function receive({ source, origin, data }: MessageEvent) {
      if (source === frame.contentWindow && origin === originOf(address))
        finish((parseJson(data) ?? undefined) as Answer);
    }

    const stopBackKey = listenToBackKey(() => finish());
    window.addEventListener('message', receive);
    document.body.append(frame);
  });
}
