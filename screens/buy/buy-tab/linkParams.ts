import type { TabParams } from '#/core/navigation/routes';

const BACK_TO_HOME = '1';

/** The parameters with which a link opens the tab. The tab bar and the menus open it without any. */
export const readLinkParams = (params: TabParams['Buy']) => ({
  returnsHome: String(params?.fromType) === BACK_TO_HOME,
  property: params?.property ?? '',
});
