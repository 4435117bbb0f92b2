import type { Stop } from '#/e2e/tour/stop';
import { GOODS } from '#/sandbox/world/goods/seeds';

const goods = (shopNumber: string, more = {}) => ({ shopNumber, goodsVersion: 1, ...more });
const page = { route: 'OrdinaryOrderSure', account: 'buyer', shows: '您的联系电话' } as const;

export const stops: Stop[] = [
  { ...page, params: goods(GOODS.account) },
  { ...page, route: 'OrdinaryOrderSureModal', params: goods(GOODS.coins) },
  { ...page, variant: 'bid', params: goods(GOODS.equipment, { isReduction: true }) },
  {
    ...page,
    variant: 'full-form',
    params: goods(GOODS.crossServerCoins),
    steps: (app) => app.button(/^确认订单/).click(),
  },
  {
    ...page,
    variant: 'red-packets',
    params: goods(GOODS.account),
    steps: (app) => app.button(/^使用优惠/).click(),
  },
  {
    ...page,
    variant: 'extras',
    params: goods(GOODS.assignedTransferable),
    async steps(app) {
      await app.role('switch', '协助换绑').click();
      await app.role('checkbox', /^30天服务期/).click();
    },
  },
];
