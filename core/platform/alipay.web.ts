import { links } from '#/core/platform/links';
import { originOf } from '#/core/text/origins';

/** A browser neither sees a frame change its scheme nor reaches the Alipay app: the page gets a tab. */
export const alipay = {
  startsFromHiddenPage: false,
  openPage: async (url: string) => originOf(url) !== undefined && links.open(url),
};
