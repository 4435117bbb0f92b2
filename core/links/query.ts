import { AppScheme } from '#/core/constants/build';

/** Percent-decodes a piece of an address. Returns an invalid one unchanged. */
export function decodeOnce(piece: string) {
  try {
    return decodeURIComponent(piece);
  } catch {
    return piece;
  }
}

function pairsOf(query: string, read: (piece: string) => string) {
  return query
    .split('&')
    .map((pair) => pair.split('='))
    .flatMap(([key, value = '']) => (key ? [[read(key), read(value)] as const] : []));
}

/** The pairs after the last "?", which on the mobile site stands inside the "#" route. */
export const webQueryPairs = (url: string) => pairsOf(/\?([^?]*)$/.exec(url)?.[1] ?? '', decodeOnce);

export const isAppLink = (url: string) => url.startsWith(AppScheme);

/** The pay service fills a placeholder in as an encoded list of one: %5b%22A1%22%5d. */
const unwrap = (piece: string) => piece.replace(/%5d|%22|%5b/g, '');

/** Target and parameters of a link in the app's own scheme. */
export function readAppLink(url: string) {
  const [, target = '', query = ''] = /:\/\/([^?]*)\??([^?]*)/.exec(url) ?? [];
  const params: Record<string, string> = Object.fromEntries(pairsOf(query, unwrap));
  return { target, params };
}

export const getValueFromUrl = (url: string, key: string) =>
  isAppLink(url) ? (readAppLink(url).params[key] ?? '') : '';
