import { reachable } from '#/core/platform/hosts';
import { originOf } from '#/core/text/origins';

/**
 * Stands between the app and the outside page, which lies in a frame of its own. It hands on what the app posts, once
 * the frame has loaded and only to the outside page's origin, and gives the app what comes from there.
 */
const SCRIPT = `
  const frame = document.createElement('iframe');
  const app = parent === window ? null : parent;
  const waiting = [];
  let hasLoaded = false;

  function tell(message) {
    if (hasLoaded) frame.contentWindow.postMessage(message, page.origin);
    else waiting.push(message);
  }
  function hear({ source, origin, data }) {
    if (source === app) return tell(JSON.parse(data));
    if (origin !== page.origin || !data || !data.actionType) return;
    const text = JSON.stringify(data);
    if (app) app.postMessage(text, '*');
    else ReactNativeWebView.postMessage(text);
  }
  addEventListener('message', hear);
  // Where Android delivers what the app posts.
  document.addEventListener('message', hear);

  frame.hidden = true;
  frame.onload = () => {
    hasLoaded = true;
    waiting.splice(0).forEach(tell);
  };
  frame.src = page.address;
  document.body.append(frame);
`;

/** Loads nothing but the page at this address. */
export function localPageFor(url: string) {
  const address = reachable(url);
  const origin = originOf(address);
  const page = JSON.stringify({ address, origin }).replaceAll('<', '\\u003c');
  const policy = `default-src 'none'; script-src 'unsafe-inline'; frame-src ${origin}`;
  return `<!doctype html><html><head><meta charset="utf-8"><meta http-equiv="Content-Security-Policy" content="${policy}"></head><body><script>const page = ${page};${SCRIPT}</script></body></html>`;
}
