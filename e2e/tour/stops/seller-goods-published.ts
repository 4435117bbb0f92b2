/*
 * Shows a seller's published goods in their different states: filtered, off the shelf, empty,
 * failed, frozen, and with a price being changed. The stops are plain data that tour.spec.ts plays
 * in a fixed order: `before`, opening the route, `steps`, then the check for `shows`.
 */
import { publishedGoodsApi } from '#/core/api/goods/publishedGoods';
import { goodsRow, searchPublished } from '#/e2e/support/publishedGoods';
import type { Stop } from '#/e2e/tour/stop';
import { GOODS } from '#/sandbox/world/goods/seeds';

/**
 * Stops spread this first, so what they write after it wins: 'empty' replaces the account, and
 * 'off-shelf' the whole `params` object.
 */
const published = { route: 'GoodsPublishListController', account: 'seller', params: {} } as const;

export const stops: Stop[] = [
  { route: 'CheckingView', account: 'seller', shows: '继续发布' },
  {
    ...published,
    async steps(app) {
      await app.role('checkbox', '查看角色名称').click();
      await app.role('checkbox', '查看游戏账号').click();
    },
    shows: /置顶剩余/,
  },
  { ...published, variant: 'off-shelf', params: { initialIndex: 3 }, shows: /押金/ },
  { ...published, variant: 'empty', account: 'newcomer', shows: '什么都没找到呢～' },
  {
    ...published,
    variant: 'failed',
    // The list is asked for as the screen opens, so the failing answer has to be in place by then.
    before: (app) => app.override(publishedGoodsApi.list, { code: 1, message: '查询过于频繁' }),
    shows: '重新加载',
  },
  {
    ...published,
    variant: 'filters',
    async steps(app) {
      await app.button('我发布的商品').click();
      await app.role('radio', '账号').click();
      await app.button('账号商品').click();
    },
  },
  {
    ...published,
    variant: 'frozen',
    account: 'frozen-seller',
    steps: (app) => app.button('编辑').first().click(),
    shows: '您的账户发布商品功能已被冻结！',
  },
  {
    ...published,
    variant: 'no-top-card',
    steps: (app) => goodsRow(app, GOODS.soldOut).button('置顶').click(),
    shows: '您没有可用的商品置顶卡！',
  },
  {
    route: 'GoodsPublishSearchList',
    account: 'seller',
    async steps(app) {
      await searchPublished(app, GOODS.equipment);
      await goodsRow(app, GOODS.equipment).button('改价').click();
    },
    shows: '保存',
  },
  { route: 'GoodsPublishListNew', account: 'seller', params: { initialIndex: 2 }, shows: /置顶剩余/ },
];
