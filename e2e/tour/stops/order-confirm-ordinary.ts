import { easyDetailApi } from '#/core/api/goods/easyDetail';
import type { App } from '#/e2e/support/app';
import { orderAccount } from '#/e2e/support/ordering';
import { pressing, type Stop } from '#/e2e/tour/stop';
import { GOODS } from '#/sandbox/world/goods/seeds';

const goods = (shopNumber: string, more = {}) => ({ shopNumber, goodsVersion: 1, ...more });
const page = { route: 'OrdinaryOrderSure', account: 'buyer', shows: '您的联系电话' } as const;

/** The account is ordered with one insurance, and then with another. */
async function correctOrder(app: App) {
  await orderAccount(app);
  await app.button('返回').click();
  await app.role('checkbox', /^90天服务期/).click();
  await app.button(/^确认订单/).click();
}

export const stops: Stop[] = [
  { ...page, params: goods(GOODS.account) },
  { ...page, route: 'OrdinaryOrderSureModal', params: goods(GOODS.coins) },
  {
    ...page,
    variant: 'corrected',
    params: goods(GOODS.account),
    steps: correctOrder,
    shows: '取消并重新下单',
  },
  { ...page, variant: 'bid', params: goods(GOODS.equipment, { isReduction: true }) },
  {
    ...page,
    variant: 'full-form',
    params: goods(GOODS.crossServerCoins),
    steps: pressing(/^确认订单/),
  },
  {
    ...page,
    variant: 'red-packets',
    params: goods(GOODS.account),
    steps: pressing(/^使用优惠/),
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
  {
    ...page,
    variant: 'uninsured',
    params: goods(GOODS.account),
    async steps(app) {
      await app.field('收货角色').fill('慕容听雪');
      await app.button(/^确认订单/).click();
    },
    shows: '请选择',
  },
  {
    ...page,
    variant: 'service-form',
    params: goods(GOODS.assignedTransferable),
    async steps(app) {
      await app.role('switch', '专人陪同验号').click();
      await app.button('上传角色截图').scrollIntoViewIfNeeded();
    },
  },
  {
    ...page,
    variant: 'route-picker',
    params: goods(GOODS.crossServerCoins),
    steps: pressing('角色所在区服'),
  },
  {
    ...page,
    variant: 'agreement',
    params: goods(GOODS.coins),
    steps: (app) => app.role('link', '《用户服务协议》').click(),
  },
  { ...page, variant: 'changed', params: goods(GOODS.equipment, { goodsVersion: 2 }), shows: '请注意' },
  {
    ...page,
    variant: 'failed',
    params: goods(GOODS.coins),
    before: (app) => app.override(easyDetailApi.list, { code: 1, message: '系统繁忙，请稍后再试' }),
    shows: '重新加载',
  },
];
