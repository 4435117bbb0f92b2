/*
 * Opens the home screen as a frozen seller and presses the selling tab.
 */
import type { Stop } from '#/e2e/tour/stop';

export const stops: Stop[] = [
  {
    route: 'Home',
    variant: 'publishing-frozen',
    account: 'frozen-seller',
    steps: (app) => app.tab('我要卖').click(),
    shows: '您的账户发布商品功能已被冻结！',
  },
];
