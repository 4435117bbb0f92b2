import type { Stop } from '#/e2e/tour/stop';

export const stops: Stop[] = [{ route: 'Buy' }];
