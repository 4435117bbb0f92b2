import { AttributeKind } from '#/core/api/goods/shopAttributes';
import type { App } from '#/e2e/support/app';
import { listOnServer } from '#/e2e/support/goodsList';
import { pressing, type Stop } from '#/e2e/tour/stop';
import { GAMES } from '#/sandbox/world/catalogue/games';

const list = (variant: string, type: string, steps?: (app: App) => Promise<unknown>): Stop => ({
  route: 'GoodsListViewNew',
  variant,
  params: listOnServer(type),
  steps,
});

async function searchGames(app: App, text: string) {
  await app.field('搜索内容').fill(text);
  await app.button('搜索').click();
}

export const stops: Stop[] = [
  list('coins', '游戏币'),
  list('coins-scrolled', '游戏币', async (app) => {
    await app.page.mouse.move(150, 500);
    await app.page.mouse.wheel(0, 500);
    await app.button('回到顶部').waitFor();
  }),
  list('receiving', '游戏币', (app) => app.tab('极速收货').click()),
  list('coupons', '点券'),
  list('accounts', '账号'),
  list('accounts-large', '账号', pressing('切换为大图')),
  list('equipment', '装备'),
  list('empty', '坐骑'),
  list('route', '装备', pressing('剑啸九天')),
  list('all-types', '装备', pressing('全部商品类型')),
  list('child-type', '装备', pressing('类型')),
  list('price', '装备', pressing('价格')),
  list('sort', '游戏币', pressing('单价从低到高')),
  list('filter', '装备', pressing('筛选')),
  list('attribute', '装备', pressing('品质')),
  list('sheet', '账号', async (app) => {
    await app.button('筛选').click();
    await app.role('checkbox', '法师').click();
  }),
  list('sheet-search', '账号', async (app) => {
    await app.button('筛选').click();
    await app.field('搜索内容').fill('师');
  }),
  {
    route: 'GoodsListViewNew',
    variant: 'cross-server',
    params: { gameId: GAMES.crossServer.Id },
    steps: (app) => app.role('checkbox', '跨一').waitFor(),
  },
  {
    route: 'GoodsListViewNew',
    variant: 'top-ups',
    params: { gameId: GAMES.mobileFlagship.Id, property: '代充类型' },
  },
  {
    route: 'ShopAttributeSelectView',
    params: {
      proList: [
        {
          AttributeTypeIdentify: 'dj',
          AttributeTypeName: '等级',
          AttributeSelectType: AttributeKind.NumberRange,
          AttributeTypeValueList: [],
          isRange: true,
          min: '90',
          max: '',
        },
      ],
    },
    shows: '至',
  },
  { route: 'BuyGameSearch', account: 'buyer', shows: '历史搜索' },
  { route: 'BuyGameSearch', variant: 'results', steps: (app) => searchGames(app, 'x'), shows: '搜索结果' },
];
