import { mobileSiteUrl, trustedOrigins } from '#/core/constants/settings';
import { ComponentNameMap, type PageName } from '#/core/links/ComponentNameMap';
import { webQueryPairs } from '#/core/links/query';
import { hasOrigin } from '#/core/text/origins';

const isPageName = (name: string): name is PageName => Object.hasOwn(ComponentNameMap, name);

/** The page name of an address, or of a bare page name. */
export function getComponent(url: string) {
  const last = url.slice(url.lastIndexOf('/') + 1);
  const [componentName = ''] = last.split(last.includes('.') ? '.' : '?');
  return { isContain: isPageName(componentName), componentName };
}

/** These page names count only on these origins, since many other sites have a front page or a goods list too. */
const OWN_ORIGINS: Partial<Record<PageName, string[]>> = { '': trustedOrigins, goods_list: [mobileSiteUrl] };

/** The page whose native screen an address leads to, if any. */
export function nativeTwinOf(url: string) {
  const name = getComponent(url).componentName;
  if (!isPageName(name)) return undefined;
  const origins = OWN_ORIGINS[name];
  return !origins || hasOrigin(url.replace(/^(http:)?\/\//, 'https://'), origins) ? name : undefined;
}

export const firstPairParams = (url: string): Record<string, string> =>
  Object.fromEntries(webQueryPairs(url).slice(0, 1));

/** Which parameter a key sets: the first of these words that it contains decides. */
const GOODS_LIST_KEYS = [
  ['id', 'gameId'],
  ['Name', 'name'],
  ['shopType', 'shopType'],
  ['GameRoute', 'gameRoute'],
  ['isLastLy', 'isLastLy'],
] as const;

export function goodsListParams(url: string) {
  const params: Partial<Record<(typeof GOODS_LIST_KEYS)[number][1], string>> = {};
  for (const [key, value] of webQueryPairs(url)) {
    const [, name] = GOODS_LIST_KEYS.find(([word]) => key.includes(word)) ?? [];
    if (name) params[name] = value;
  }
  return params;
}
