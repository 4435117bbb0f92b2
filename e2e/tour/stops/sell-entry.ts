/*
 * Lists the tour's stops for starting a sale: picking a game, searching for one, choosing goods
 * type and server, and reusing past choices. History is supplied by withHistory, which answers the
 * request with entries built from the sandbox catalogue. The chooser stops share one game and
 * differ in the names passed to choosing, so the last name picked decides which step is on screen.
 */
import { gamesApi } from '#/core/api/game/games';
import { type PublishHistoryEntry, publishHistoryApi } from '#/core/api/game/publishHistory';
import { OrderDealType } from '#/core/api/order/codes';
import type { App } from '#/e2e/support/app';
import { pick } from '#/e2e/support/pickers';
import { pressing, type Stop } from '#/e2e/tour/stop';
import type { CatalogueGame } from '#/sandbox/world/catalogue/build';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { gameInfoOf, goodsTypeNamed, nodeNamed, toGameListRow } from '#/sandbox/world/catalogue/lookups';

const { flagship, mobileFlagship, longName, oneLevel } = GAMES;
/**
 * Recent choices are stored as JSON text, hence the stringify.
 */
const storage = { SellRecentChoices: JSON.stringify([flagship, longName, oneLevel]) };

/**
 * Looks up ids by name and derives the game details from those same ids, so an entry cannot
 * contradict itself. The names must exist in the given game's catalogue.
 */
function published(game: CatalogueGame, server: string, type: string): PublishHistoryEntry {
  const GameLastId = nodeNamed(game, server).Id;
  const GoodsTypeId = goodsTypeNamed(game, type).Id;
  const TransactionType = OrderDealType.SellerDelivery;
  return { GameLastId, GoodsTypeId, TransactionType, GameInfoByName: gameInfoOf(GameLastId, GoodsTypeId) };
}

const withHistory = (app: App) =>
  app.override(publishHistoryApi.list, {
    data: [
      published(flagship, '剑啸九天', '游戏币'),
      published(flagship, '碧海潮生', '武器'),
      published(mobileFlagship, '晨曦之森', '高战号'),
    ],
  });

/**
 * Returns a step function, so a stop can write search('a') where steps are expected.
 */
const search = (text: string) => async (app: App) => {
  await app.field('搜索内容').fill(text);
  await app.button('搜索').click();
};

const chooser = {
  route: 'PublishGameRoute',
  account: 'seller',
  params: { gameInfo: toGameListRow(flagship) },
} as const;

/**
 * Installs Playwright's clock ahead of the picks. Both come from one spread, so a before written
 * after it in a stop would remove the clock.
 */
const choosing = (...names: string[]) => ({
  before: (app: App) => app.page.clock.install(),
  steps: (app: App) => pick(app, ...names),
});

export const stops: Stop[] = [
  { route: 'Sell', account: 'seller', storage, before: withHistory, shows: '历史选择' },
  {
    route: 'Sell',
    variant: 'failed',
    account: 'seller',
    // Replaces withHistory here, as this stop needs the game list to fail.
    before: (app) => app.override(gamesApi.sellList, { code: 1, message: '服务繁忙，请稍后再试' }),
    shows: '重新加载',
  },
  { route: 'SellGameSearch', account: 'seller', steps: search('a'), shows: '搜索结果' },
  { route: 'SellGameSearch', variant: 'empty', account: 'seller', steps: search('没有'), shows: /什么/ },

  { ...chooser, shows: '商品类型' },
  { ...chooser, variant: 'servers', ...choosing('装备', '武器', '电信一区'), shows: '剑啸九天' },
  {
    ...chooser,
    variant: 'deal-types',
    ...choosing('游戏币', '电信一区', '剑啸九天'),
    shows: '极速出货',
  },
  { ...chooser, variant: 'merchants-only', ...choosing('坐骑'), shows: '立即申请' },

  { route: 'PublishHistoryList', account: 'seller', before: withHistory, shows: /剑啸九天/ },
  {
    route: 'PublishHistoryList',
    variant: 'cleared',
    account: 'seller',
    before: withHistory,
    steps: pressing('清空历史选择'),
    shows: '暂无发布记录',
  },
];
