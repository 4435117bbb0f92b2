import type { Stop } from '#/e2e/tour/stop';
import { pressing } from '#/e2e/tour/stop';

export const stops: Stop[] = [
  { route: 'UserBaseInfo', account: 'buyer', shows: '138****0001' },
  {
    route: 'UserBaseInfo',
    variant: 'unbound',
    account: 'unbound',
    os: 'android',
    steps: pressing(/^清除缓存/),
    shows: '您确定要清除本地缓存吗？',
  },
];
