/*
 * Renders the app against a sandboxed server and judges the list mainly by the queries that it
 * sends. Each test opens the `GoodsList` route with link parameters, and most go on to press chips
 * and buttons by their accessible names. Fake timers are advanced so that panels and requests can
 * finish, and answers can be held back or replaced to try late and failed ones.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { goodsTypesApi } from '#/core/api/game/goodsTypes';
import { routesApi } from '#/core/api/game/routes';
import { type GoodsQuery, goodsQueryApi } from '#/core/api/goods/goodsQuery';
import { offersApi } from '#/core/api/goods/offers';
import { storage } from '#/core/platform/storage';
import type { CatalogueGame } from '#/sandbox/world/catalogue/build';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { passTime, settle } from '#/testing/time';
import type { ListParams } from './presets';

const game = GAMES.flagship;
const shopTypeOf = (name: string) => `${goodsTypeNamed(game, name).Identtify}-0`;
/**
 * Joins the identifiers in the order of the names, so callers list the nodes from the outermost
 * inwards.
 */
const routeOf = (of: CatalogueGame, ...names: string[]) =>
  names.map((name) => nodeNamed(of, name).Identify).join('-');

/**
 * The test's own parameters win over the defaults, so even `name: undefined` takes the name away.
 */
const open = (params: ListParams = {}) =>
  renderApp({ route: 'GoodsList', params: { gameId: game.Id, name: game.Name, ...params } });
/**
 * Reads the recorded calls afresh, so call it again after a press to see newer queries.
 */
const queries = () =>
  sandbox
    .calls(goodsQueryApi.list)
    .map(({ body }) => body as GoodsQuery)
    // The Home tab asks the same endpoint for its recommendations.
    .filter((query) => 'Title' in query);
const button = (name: string) => screen.queryByRole('button', { name });
/**
 * Options have the checkbox role. That sets them apart from a button of the bar with the same
 * text, such as the name of the chosen server.
 */
const chip = (name: string) => screen.queryByRole('checkbox', { name });

/**
 * Waits 180 ms after each press, since a later name may be on screen only once the earlier press
 * has taken effect. `getByRole` throws if a name matches no element or several.
 */
async function press(role: string, ...names: string[]) {
  for (const name of names) {
    fireEvent.press(screen.getByRole(role, { name }));
    await passTime(180);
  }
}

async function closePanel() {
  fireEvent.press(screen.getByTestId('overlay-mask', { includeHiddenElements: true }));
  await passTime(180);
}

// Timeouts such as the list's 3 s spinner then run only as far as a test lets time pass.
beforeEach(() => jest.useFakeTimers());

test('confirms and saves a route that leaves no choice, behind the open goods types', async () => {
  const { singleRoute } = GAMES;
  await open({ gameId: singleRoute.Id, name: singleRoute.Name });
  await passTime(200);
  await passTime(200);

  const server = nodeNamed(singleRoute, '四海同服');
  // The whole game is asked for first, then the only server, which was confirmed without a press.
  expect(queries()).toMatchObject([{ LastId: singleRoute.Id, SortType: '1' }, { LastId: server.Id }]);
  expect(chip('全部')).toBeChecked();
  // The server is the second entry of the route, so both its `position` and `gameSelectedIndex`
  // are 1.
  expect(await storage.getJson('gameList')).toMatchObject([
    {
      gameId: singleRoute.Id,
      GameName: singleRoute.Name,
      isLastLy: server.Id,
      GameRoute: [{ position: 0 }, { Name: server.Name, position: 1 }],
      gameServeName: server.Name,
      isSelectedServe: true,
      gameSelectedIndex: 1,
    },
  ]);

  // The server panel stays open if the buyer has opened it. After a choice of goods type, it closes by itself.
  await closePanel();
  await press('button', server.Name);
  await passTime(1000);
  expect(chip(server.Name)).toBeChecked();
  await closePanel();
  await press('button', '商品类型');
  await press('checkbox', '账号');
  await passTime(1000);
  expect(chip(server.Name)).toBeNull();
});

// With '1' the route counts down to its last node, 晨曦之森. Without it, the last node is dropped and
// the route ends at 官方版. A route of one node then leaves nothing, so the query falls back to the
// ID of the game.
test.each([
  [['安卓', '官方版', '晨曦之森'], '1', '晨曦之森'],
  [['安卓', '官方版', '晨曦之森'], undefined, '官方版'],
  [['安卓'], undefined, undefined],
])('takes the linked route %j with isLastLy %p down to %p', async (names, isLastLy, last) => {
  const mobile = GAMES.mobileFlagship;
  await open({ gameId: mobile.Id, gameRoute: routeOf(mobile, ...names), isLastLy });
  expect(queries()).toMatchObject([{ LastId: last ? nodeNamed(mobile, last).Id : mobile.Id }]);
  expect(button(last ?? '游戏区服')).toBeOnTheScreen();
});

test('asks nothing when a preset cannot be looked up, and stops its spinner', async () => {
  sandbox.override(goodsTypesApi.list, { code: 1, message: '服务繁忙' });
  await open({ shopType: shopTypeOf('账号') });
  // As long as `SPINNER_MS` in `GoodsRows`. Until then, a list that has requested nothing still
  // counts as loading.
  await passTime(3000);
  expect(queries()).toEqual([]);
  expect(screen.getByText('什么都没找到呢～')).toBeOnTheScreen();
});

test("never picks one region's only server under another, and forgets what was not confirmed", async () => {
  await open({ Order: 1 });
  await press('button', '游戏区服');
  // Holds the nodes back, so that the second region is pressed before the answer for the first
  // arrives.
  const release = sandbox.hold(routesApi.nodes);
  await press('checkbox', '双线新区', '网通一区');
  release();
  await passTime(1000);
  expect(chip('北国风光')).toBeOnTheScreen();

  await closePanel();
  await press('button', '游戏区服');
  expect(screen.getAllByRole('tab', { name: /：/ })).toHaveLength(1);
  // Still the query of the opening alone: marks that were not confirmed must not start a search.
  expect(queries()).toHaveLength(1);
});

test('reopens on the child types, and a reset leads back to all goods with the drop-down open', async () => {
  await open();
  await press('checkbox', '装备');
  // 装备 has child types, so pressing it only shows them and sends no query yet.
  expect(queries()).toHaveLength(1);
  await press('checkbox', '防具');
  await closePanel();
  expect(button('交易方式')).toBeNull();

  await press('button', '防具');
  expect(chip('防具')).toBeChecked();
  await press('checkbox', '全部');
  // Among the child types, 全部 means all goods of the parent, so the query carries the ID of 装备.
  expect(queries().at(-1)?.GoodsType).toBe(goodsTypeNamed(game, '装备').Id);
  await closePanel();
  await press('button', '装备', '重置');
  expect(queries().at(-1)?.GoodsType).toBeNull();
  expect(chip('坐骑')).toBeOnTheScreen();

  await closePanel();
  await press('button', '交易方式');
  expect(screen.getByText('请先选择商品类型')).toBeOnTheScreen();
});

test('opens the check of a renewal without filtering by it', async () => {
  const app = await open({ gameId: GAMES.mobileFlagship.Id });
  await press('checkbox', '续充');
  await app.expectRoute('FirstChargeVerification');
  // Both queries go without a goods type, so the renewal opened its check but never became a
  // filter.
  expect(queries().map(({ GoodsType }) => GoodsType)).toEqual([undefined, undefined]);
});

test('keeps preset guarantees through the drawer, and drops marks that were not confirmed', async () => {
  await open({ advancedFilter: 'n-n-n-11,5-n' });
  await press('button', '筛选', '重置');
  await press('checkbox', '押金赔付');
  await closePanel();
  await press('button', '筛选', '确定');
  // Neither the reset nor the mark was confirmed, so the preset codes return. Their order changes
  // because confirming lists them as they are offered: 11, 5 becomes 5, 11.
  expect(queries().map(({ SecurityList }) => SecurityList)).toEqual([
    ['11', '5'],
    ['5', '11'],
  ]);
});

test('offers automatic delivery when the first goods has it, and no attribute for handing over', async () => {
  await open({ searchWord: GOODS.autoSendCoins });
  await press('button', '筛选');
  expect(chip('当面交易')).toBeNull();
  await press('checkbox', '自动发货');
  await press('button', '确定');
  // No goods type was pressed here, yet the query must carry the type of the coins beside the
  // confirmed guarantee.
  expect(queries().at(-1)).toMatchObject({
    SecurityList: ['10'],
    GoodsType: goodsTypeNamed(game, '游戏币').Id,
  });
  expect(screen.getByText(/650万金=10元/)).toBeOnTheScreen();
  // Coins have no page to open.
  expect(button('650万金=10元')).toBeNull();
});

test('searches only when told to, and at once when the box is cleared', async () => {
  // Without a name, the field falls back to its general placeholder, by which it is found below.
  await open({ name: undefined, Order: 1 });
  fireEvent.changeText(screen.getByPlaceholderText('请输入商品关键字'), '剑客');
  await passTime(1000);
  expect(queries()).toHaveLength(1);
  await press('button', '搜索', '清除');
  expect(queries().map(({ Title }) => Title)).toEqual(['', '剑客', '']);
});

test('drops the child types of a goods type that was left before they came', async () => {
  await open();
  // Held back, so that 装备 is left for 全部 before its child types arrive.
  const release = sandbox.hold(goodsTypesApi.list);
  await press('checkbox', '装备', '全部');
  await press('button', '商品类型');
  release();
  await passTime(180);
  expect(chip('坐骑')).toBeOnTheScreen();
  // If the late answer were applied, the child types of 装备 would stand where all goods types
  // belong.
  expect(chip('防具')).toBeNull();
});

test('keeps route and goods type when a goods number finds nothing', async () => {
  await open({ shopType: shopTypeOf('账号'), searchWord: 'ZH12345678901234-12345abc' });
  // The panel of goods types still lies over the list at this point, so hidden elements are
  // included.
  expect(screen.getByText('已经到底了呢', { includeHiddenElements: true })).toBeTruthy();
  await closePanel();
  expect(queries()).toHaveLength(2);
  expect(queries()[1]).toMatchObject({ LastId: game.Id, GoodsType: goodsTypeNamed(game, '账号').Id });
});

test("does not carry one goods type's way of handing over to the mall offers of the next", async () => {
  await open({
    shopType: shopTypeOf('游戏币'),
    gameRoute: routeOf(game, '电信一区', '剑啸九天'),
    isLastLy: true,
  });
  await closePanel();
  await press('button', '交易方式');
  await press('checkbox', '邮寄交易');
  expect(sandbox.calls(offersApi.mallList).at(-1)?.query).toMatchObject({
    ShopAttributeIdentifyList: '{"jyfs":["jyfs2"]}',
  });

  await press('button', '游戏币');
  await press('checkbox', '点券');
  await settle();
  const { query } = sandbox.calls(offersApi.mallList).at(-1) ?? {};
  expect(query).toMatchObject({ GoodsType: goodsTypeNamed(game, '点券').Id });
  // The value was chosen for 游戏币. Carried over, it would narrow the offers of 点券 by a choice never
  // made for them.
  expect(query).not.toHaveProperty('ShopAttributeIdentifyList');
});
