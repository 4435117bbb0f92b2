import { completeImageSources } from '#/core/text/html';

const HEAD = [
  '<meta charset="utf-8">',
  '<meta name="viewport" content="width=device-width,initial-scale=1.0,maximum-scale=1.0,user-scalable=no">',
  '<meta name="apple-mobile-web-app-capable" content="yes">',
  '<meta name="apple-mobile-web-app-status-bar-style" content="black">',
  '<meta name="format-detection" content="telephone=no">',
].join('');

const BODY_STYLE = 'background:#fff;font-size:14px;font-family:PingFangSC-Regular,sans-serif';

/** Neither a phone nor a site on https shows what a link to "http:" leads to. */
const withSafeLinks = (html: string) => html.replace(/(<a\b[^>]*?\shref\s*=\s*["']?)http:/gi, '$1https:');

/** Makes a whole page for a web view out of a piece of HTML. */
export const wrapPage = (html: string) =>
  `<!doctype html><html><head>${HEAD}</head><body style="${BODY_STYLE}">${withSafeLinks(completeImageSources(html))}</body></html>`;
