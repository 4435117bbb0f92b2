import type { Stop } from '#/e2e/tour/stop';

export const stops: Stop[] = [
  { route: 'Home', account: 'buyer' },
  { route: 'Mine', account: 'buyer' },
];
