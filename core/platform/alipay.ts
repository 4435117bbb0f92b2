import { AliPayLink } from '#/core/constants/settings';
import { reachable } from '#/core/platform/hosts';
import { links } from '#/core/platform/links';

export const alipay = {
  /** Whether a page out of sight can start the Alipay app. */
  startsFromHiddenPage: true,
  /** Shows a pay page in the Alipay app's own browser. */
  openPage: (url: string) => links.open(AliPayLink + encodeURIComponent(reachable(url))),
};
