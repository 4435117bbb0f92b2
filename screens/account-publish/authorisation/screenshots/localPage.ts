import { reachable } from '#/core/platform/hosts';
import { originOf } from '#/core/text/origins';

/**
 * Passes messages between the app and the outside login page in the frame. The app's messages wait until the frame has
 * loaded, and reach only the page's origin. The app gets messages only from that origin.
 */
const SCRIPT = `
  const frame = document.createElement('iframe');
  const app = parent === window ? null : parent;
  const waiting = [];
  let hasLoaded = false;

  function sendToPage(message) {
    if (hasLoaded) frame.contentWindow.postMessage(message, page.origin);
    else waiting.push(message);
  }
  function receive({ source, origin, data }) {
    if (source === app) return sendToPage(JSON.parse(data));
    if (origin !== page.origin || !data || !data.actionType) return;
    const text = JSON.stringify(data);
    if (app) app.postMessage(text, '*');
    else ReactNativeWebView.postMessage(text);
  }
  addEventListener('message', receive);
  // On Android, the app's messages arrive here.
  document.addEventListener('message', receive);

  frame.hidden = true;
  frame.onload = () => {
    hasLoaded = true;
    waiting.splice(0).forEach(sendToPage);
  };
  frame.src = page.address;
  document.body.append(frame);
`;

/** The local page as HTML. It can load only pages of the origin of `url`. */
export function localPageFor(url: string) {
  const address = reachable(url);
  const origin = originOf(address);
  const page = JSON.stringify({ address, origin }).replaceAll('<', '\\u003c');
  const policy = `default-src 'none'; script-src 'unsafe-inline'; frame-src ${origin}`;
  return `<!doctype html><html><head><meta charset="utf-8"><meta http-equiv="Content-Security-Policy" content="${policy}"></head><body><script>const page = ${page};${SCRIPT}</script></body></html>`;
}
