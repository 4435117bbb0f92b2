import { links } from '#/core/platform/links';
import { originOf } from '#/core/text/origins';

/** The page gets its own tab. A browser can't open the Alipay app, nor see a hidden frame try to open it. */
export const alipay = {
  startsFromHiddenPage: false,
  openPage: async (url: string) => originOf(url) !== undefined && links.open(url),
};
