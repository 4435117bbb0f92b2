import { isFilled } from '#/core/validation/emptiness';

type Address = string | null | undefined;

const forceHttps = (url: string) => url.replace(/http:/gi, 'https:');

/** Neither a phone nor a site on https shows a page over http. */
export const overHttps = (url: string) => url.replace(/^http:/i, 'https:');

/** The https address of a picture, which the service may have sent with "http:" or without a scheme. */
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

/** As `withScheme`, for a picture that may be missing. Unlike `handleImageUrl`, it keeps "http:". */
export const getImageUrl = (url: Address) => (isFilled(url) && url.length >= 5 ? withScheme(url) : undefined);

const PICTURE = 0;

/** The addresses of the pictures, joined by "|" for the services. An item without a type counts as a picture. */
export const getRelateImgUrls = (items: readonly { type?: number; url: string }[]) =>
  items
    .filter(({ type = PICTURE }) => type === PICTURE)
    .map((item) => item.url)
    .join('|');
