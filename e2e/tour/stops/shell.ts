import type { Stop } from '#/e2e/tour/stop';

export const stops: Stop[] = [
  { route: 'Sell', variant: 'not-open', account: 'seller', shows: '该功能暂未开放' },
];
