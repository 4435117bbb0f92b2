import { isFilled } from '#/core/validation/emptiness';

type Address = string | null | undefined;

const forceHttps = (url: string) => url.replace(/http:/gi, 'https:');

/** Neither a phone nor a site on https shows a page over http. */
export const overHttps = (url: string) => url.replace(/^http:/i, 'https:');

/** Every picture address that a screen shows passes here. */
export function handleImageUrl(url: Address) {
  if (!isFilled(url)) return null;
  if (url.startsWith('http:')) return forceHttps(url);
  if (url.startsWith('https')) return url;
  if (url.startsWith('//') || !url.includes('//')) return `https:${url}`;
  return `https:${url.split('//')[1]}`;
}

/** The video viewer's address. */
export function handleImageUrlNew(url: Address) {
  if (!isFilled(url)) return undefined;
  if (url.startsWith('http:')) return forceHttps(url);
  return url.startsWith('https') ? url : `https:${url}`;
}

/** Completes an address without a scheme, which the services often send. */
export const withScheme = (url: string) => (url.startsWith('http') ? url : `https:${url}`);

/** The same for a picture; unlike the other two, it lets "http:" stand. */
export const getImageUrl = (url: Address) => (isFilled(url) && url.length >= 5 ? withScheme(url) : undefined);

const PICTURE = 0;

/** The pictures among the items, as the services take them: joined by "|". An item without a type is one. */
export const getRelateImgUrls = (items: readonly { type?: number; url: string }[]) =>
  items
    .filter(({ type = PICTURE }) => type === PICTURE)
    .map((item) => item.url)
    .join('|');
