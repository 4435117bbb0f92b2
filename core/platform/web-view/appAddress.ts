import { schemeOf } from '#/core/text/origins';

const FIELDS = '#Intent;';
const SCHEME = 'scheme=';

/** A page's link in Android's own form, `intent://pay#Intent;scheme=alipays;…;end`, as the address that it stands for. */
export function appAddress(url: string) {
  const end = url.lastIndexOf(FIELDS);
  if (end < 0 || schemeOf(url) !== 'intent') return url;
  const fields = url.slice(end).split(';');
  const scheme = fields.findLast((field) => field.startsWith(SCHEME))?.slice(SCHEME.length);
  return scheme ? scheme + url.slice(url.indexOf(':'), end) : url;
}
