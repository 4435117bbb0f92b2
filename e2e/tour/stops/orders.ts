/*
 * Lists the tour's stops for the bought and sold order lists, their search pages and the
 * screenshot upload dialog. Stops on the two main lists spread bought or sold, and keys written
 * after the spread win, which is how the empty list swaps in another account.
 */
import { ordersApi } from '#/core/api/order/orders';
import { orderOf, searchOrders, uploadScreenshots } from '#/e2e/support/orders';
import type { Stop } from '#/e2e/tour/stop';
import { ORDERS } from '#/sandbox/world/orders/seeds';

const bought = { route: 'GoodsBuyListController', account: 'buyer' } as const;
const sold = { route: 'GoodsSaleListController', account: 'seller' } as const;

export const stops: Stop[] = [
  { ...bought, shows: '立即支付' },
  { ...bought, variant: 'to-comment', params: { initialIndex: 4 }, shows: '查看退款' },
  { ...bought, variant: 'empty', account: 'newcomer', shows: '什么都没找到呢～' },
  {
    ...bought,
    variant: 'failed',
    // Refuses the list request with an error code, so the page has to offer a reload.
    before: (app) => app.override(ordersApi.list, { code: 9000001, message: '查询过于频繁' }),
    shows: '重新加载',
  },
  {
    ...bought,
    variant: 'filters',
    async steps(app) {
      await app.button('我购买的商品').click();
      await app.role('radio', '续充').click();
      await app.button('首充号续充订单').click();
    },
  },
  {
    ...bought,
    variant: 'screenshots',
    // Narrows the click to one order's entry, as other orders in the list can carry the same
    // button.
    steps: (app) => orderOf(app, ORDERS.accountVerified).button('看图确认').click(),
    shows: '1/12',
  },
  {
    ...sold,
    async steps(app) {
      await app.role('checkbox', '查看角色名称').click();
      await app.role('checkbox', '查看游戏账号').click();
    },
  },
  {
    route: 'GoodsBuySearchList',
    account: 'buyer',
    // Searches by a seeded order id, while the sale search below uses a single character.
    steps: (app) => searchOrders(app, ORDERS.cancelled),
    shows: '未支付取消',
  },
  {
    route: 'GoodsSaleSearchList',
    account: 'seller',
    steps: (app) => searchOrders(app, '金'),
    shows: '查看角色名称',
  },
  {
    route: 'BuyerOrderDetial',
    account: 'seller',
    params: { orderId: ORDERS.paid },
    variant: 'upload-dialog',
    // Four uploads produce the 4/6 in shows, so the two numbers change together.
    async steps(app) {
      await app.button('上传截图').click();
      await uploadScreenshots(app, 4);
    },
    shows: '4/6',
  },
  { route: 'GoodsBuyListNew', account: 'buyer', shows: '查看截图' },
  { route: 'GoodsSaleListNew', account: 'seller', params: { initialIndex: 3 }, shows: '查看角色名称' },
];
