import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { gamesApi } from '#/core/api/game/games';
import { goodsTypesApi } from '#/core/api/game/goodsTypes';
import { mallConfigApi } from '#/core/api/game/mallConfig';
import { routesApi } from '#/core/api/game/routes';
import { goodsCardApi } from '#/core/api/goods/goodsCard';
import { type GoodsQuery, goodsQueryApi } from '#/core/api/goods/goodsQuery';
import { shopAttributesApi } from '#/core/api/goods/shopAttributes';
import { buyPermissionApi } from '#/core/api/order/buyPermission';
import { OrderDealType as Deal, OrderStatus as Status } from '#/core/api/order/codes';
import { UserLoginSuccessNoti } from '#/core/constants/events';
import { captchaPageUrl } from '#/core/constants/settings';
import { appEvents } from '#/core/events/appEvents';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { goBack, navigateTo } from '#/core/navigation/navigate';
import type { BuyParams } from '#/core/navigation/params/buy';
import { storage } from '#/core/platform/storage';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { stageOrder } from '#/sandbox/world/orders/staging';
import { leaveAndReturn } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, fill, touch } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const game = GAMES.flagship;
const FIRST_ACCOUNT = /绝版坐骑踏云麒麟/;

const open = (params: BuyParams['GoodsListViewNew'], stored?: Record<string, string>) =>
  renderApp({ route: 'GoodsListViewNew', params: { gameId: game.Id, ...params }, storage: stored });
const queries = () =>
  sandbox
    .calls(goodsQueryApi.list)
    .map(({ body }) => body as GoodsQuery)
    // The Home tab asks the same endpoint for its recommendations.
    .filter((query) => 'MinPrice' in query && query.PageSize === 20);

async function closePanel() {
  fireEvent.press(screen.getByTestId('overlay-mask', { includeHiddenElements: true }));
  await passTime(500);
}

async function flingAtEnd() {
  const nativeEvent = {
    contentOffset: { y: 2000 },
    contentSize: { height: 2600 },
    layoutMeasurement: { height: 600 },
  };
  fireEvent(screen.getByTestId('goods-list'), 'momentumScrollBegin', { nativeEvent });
  await settle();
}

beforeEach(() => jest.useFakeTimers());

test('applies every preset of a link to its first query, and saves no route', async () => {
  const mobile = GAMES.mobileFlagship;
  const route = ['安卓', '官方版', '晨曦之森'].map((name) => nodeNamed(mobile, name));
  const [type, child] = ['成品号', '高战号'].map((name) => goodsTypeNamed(mobile, name));
  await open({
    gameId: mobile.Id,
    property: '游戏币',
    shopType: `${type?.Identtify}-${child?.Identtify}`,
    gameRoute: route.map(({ Identify }) => Identify).join('-'),
    isLastLy: 'false',
    advancedFilter: 'n-100-n-11-zy:zy1',
  });
  await passTime(1000);

  expect(queries()).toEqual([
    expect.objectContaining({
      GoodsType: child?.Id,
      LastId: route[1]?.Id,
      MinPrice: '100',
      SecurityList: [11],
      ShopAttributeIdentifyList: { zy: ['zy1'] },
    }),
  ]);
  for (const name of ['官方版', '高战号', '>=100'])
    expect(screen.getByRole('button', { name })).toBeOnTheScreen();
  expect(await storage.get('gameListNew')).toBeNull();
});

test('lists the whole game when the route of a link cannot be looked up', async () => {
  sandbox.override(routesApi.nodes, { drop: true });
  await open({ gameRoute: '1-2', isLastLy: true });
  expect(queries()).toMatchObject([{ LastId: game.Id }]);
});

test('a server that is only partly found does not count as chosen', async () => {
  const region = nodeNamed(game, '电信一区');
  await open({ property: '游戏币', gameRoute: `${region.Identify}-gone`, isLastLy: true });
  expect(queries()).toMatchObject([{ LastId: region.Id }]);
  expect(sandbox.calls(mallConfigApi.channels)).toEqual([]);
});

test('coins are found by their number, whatever server is remembered', async () => {
  const { Id: LastId } = nodeNamed(game, '北国风光');
  const saved = { gameId: game.Id, LastId, GameRoute: [{ Id: LastId }], isLastLy: true };
  await renderApp({ account: 'buyer', storage: { gameListNew: JSON.stringify([saved]) } });
  await act(() => NavigationHelper.goGoodsDetail(GOODS.coins, { toList: true }));
  await settle();
  expect(queries().at(-1)).toMatchObject({ Title: GOODS.coins, LastId: game.Id });
  expect(screen.getByRole('button', { name: '购买' })).toBeOnTheScreen();
});

test("coins are also found by a number pasted under another type's filters, which stay for the next search", async () => {
  await open({ property: '装备', advancedFilter: 'n-9000-n-n-n' });
  fill('商品关键字', ` ${GOODS.coins} `);
  await choose('button', '搜索');
  expect(screen.getByRole('button', { name: '购买' })).toBeOnTheScreen();
  expect(screen.getByRole('tab', { name: '装备' })).toBeSelected();

  await passTime(1500);
  fill('商品关键字', '');
  await choose('button', '搜索');
  const [before, , after] = queries();
  expect(after).toEqual({ ...before, Title: '' });
});

test('asks again for a page that failed, with the keyword of the pages before it', async () => {
  await open({ property: '账号' });
  fill('商品关键字', '还没搜索');
  sandbox.override(goodsQueryApi.list, { drop: true, times: 1 });
  for (let flings = 0; flings < 4; flings++) await flingAtEnd();

  expect(queries().map(({ PageIndex }) => PageIndex)).toEqual([1, 2, 2, 3]);
  expect(queries().some((query) => 'Title' in query)).toBe(false);
  expect(screen.getByText('已经到底了呢')).toBeOnTheScreen();
});

test('redraws no bar for a keystroke or a page, and no tab for the choice of another', async () => {
  await open({ property: '账号' });
  // An element gets a new object of properties with every redraw.
  const drawn = (role: string, name: string) => screen.getByRole(role, { name }).props;
  const bars = () => [drawn('tab', '坐骑'), drawn('switch', '赠永久包赔')];
  const before = bars();
  const redrawn = () => bars().map((props, index) => props !== before[index]);

  fill('商品关键字', '剑');
  await flingAtEnd();
  expect(redrawn()).toEqual([false, false]);

  await choose('tab', '装备');
  expect(redrawn()).toEqual([false, true]);
});

test('drops the answer for filters that have changed since', async () => {
  await open({ property: '装备' });
  const release = sandbox.hold(goodsQueryApi.list);
  await choose('tab', '账号');
  await choose('tab', '坐骑');
  release();
  await settle();

  expect(screen.queryByText(FIRST_ACCOUNT)).toBeNull();
  expect(screen.getByText('什么都没找到呢～')).toBeOnTheScreen();
});

test("never chooses one region's only server under another region", async () => {
  await open({}, { gameListNew: '{broken' });
  await passTime(800);
  const release = sandbox.hold(routesApi.nodes);
  await choose('radio', '双线新区');
  await choose('radio', '网通一区');
  release();
  await passTime(1000);
  expect(screen.queryByText('鹏程万里')).toBeNull();

  await choose('radio', '北国风光');
  await passTime(799);
  expect(queries()).toHaveLength(1);
  await passTime(1);
  const LastId = nodeNamed(game, '北国风光').Id;
  expect(queries().at(-1)).toMatchObject({ LastId });
  expect(await storage.getJson('gameListNew')).toMatchObject([
    { gameId: game.Id, GameName: game.Name, LastId, gameServeName: '北国风光', isLastLy: true },
  ]);
});

test('regions that have failed to come are asked for again', async () => {
  sandbox.override(routesApi.nodes, { drop: true, times: 1 });
  await open({}, { gameListNew: '{broken' });
  await passTime(800);
  await touch('重新加载');
  await passTime(500);
  expect(screen.getByRole('radio', { name: '双线新区' })).toBeOnTheScreen();
});

test('takes a group of joined servers as a whole route, and names it on the goods of the others', async () => {
  await open({ gameId: GAMES.crossServer.Id });
  await passTime(800);
  sandbox.world.goods.add({
    game: GAMES.crossServer,
    type: '游戏币',
    lastId: nodeNamed(GAMES.crossServer, '上海2区').Id,
  });
  await choose('checkbox', '跨二');
  await passTime(500);
  expect(screen.getAllByText(/上海2区\(跨二\)/)).not.toHaveLength(0);

  await choose('button', '上海1区');
  expect(screen.getByRole('checkbox', { name: '跨二' })).toBeChecked();
  await choose('tab', '按区服');
  expect(screen.getByRole('radio', { name: '上海1区' })).toBeChecked();
});

test('opens the goods that a number names, but lists coins until the next filter', async () => {
  const app = await open({ seacherTitle: GOODS.coins, property: '游戏币' });
  await choose('switch', '发货最快');
  expect(queries()).toMatchObject([{ Title: GOODS.coins }, { Title: '', SortType: 9 }]);

  fill('商品关键字', GOODS.account);
  await choose('button', '搜索');
  await app.expectRoute('GoodsDetail', { ShopNumber: GOODS.account });
  expect(queries()).toHaveLength(2);
});

test('leaves the list as it is for a renewal, which has its own screen', async () => {
  const app = await open({ gameId: GAMES.mobileFlagship.Id, property: '账号' });
  await choose('tab', '续充');
  await app.expectRoute('FirstChargeVerification');
  expect(queries()).toHaveLength(1);
});

test('keeps an unconfirmed guarantee for the next opening, without filtering by it', async () => {
  await open({ property: '装备' });
  await choose('switch', '赠永久包赔');
  await choose('button', '筛选');
  await choose('checkbox', '无货立赔');
  await closePanel();
  expect(queries().at(-1)?.SecurityList).toEqual([11]);

  await choose('button', '筛选');
  await choose('button', '确定');
  expect(queries().at(-1)?.SecurityList).toEqual([1]);
});

test("remembers the picture size for this game and leaves the others'", async () => {
  await open({ property: '账号' }, { ImageShowStatus: JSON.stringify({ other: true, [game.Id]: true }) });
  await choose('button', '切换为小图');
  expect(await storage.getJson('ImageShowStatus')).toEqual({ other: true, [game.Id]: false });
});

test('queries nothing without the levels of the game, until they are loaded on request', async () => {
  sandbox.override(routesApi.levels, { code: 1, message: '服务繁忙', times: 1 });
  await open({ property: '账号' });
  expect(queries()).toEqual([]);

  await choose('button', '重新加载');
  expect(screen.getByText(FIRST_ACCOUNT)).toBeOnTheScreen();
});

test('starts again at the first page once the captcha that a later one met is solved', async () => {
  await open({ property: '账号' });
  sandbox.world.listLock.engage();
  await flingAtEnd();
  const data = JSON.stringify(sandbox.world.captchas.issue());
  fireEvent(screen.getByTestId('web-view'), 'message', { nativeEvent: { data, url: captchaPageUrl } });
  await settle();
  await flingAtEnd();

  expect(queries().map(({ PageIndex }) => PageIndex)).toEqual([1, 2, 1, 2]);
});

test('a captcha for the first page is not demanded again when the user leaves and returns', async () => {
  sandbox.world.listLock.engage();
  await open({ property: '账号' });
  expect(screen.getByTestId('web-view')).toBeOnTheScreen();
  await leaveAndReturn();
  expect(queries()).toHaveLength(1);
});

describe('a search without an answer', () => {
  async function loseSearch() {
    await open({ property: '账号' });
    fill('商品关键字', '踏云');
    sandbox.override(goodsQueryApi.list, { drop: true, times: 1 });
    await choose('button', '搜索');
    expect(screen.getByRole('button', { name: '重新加载' })).toBeOnTheScreen();
  }

  test('is repeated automatically', async () => {
    await loseSearch();
    await passTime(11_000);
    expect(screen.getByText(FIRST_ACCOUNT)).toBeOnTheScreen();
  });

  test('opens no captcha above the goods that are still there, but with the next swipe', async () => {
    await open({ property: '账号' });
    sandbox.override(goodsQueryApi.list, { drop: true, times: 1 });
    await choose('button', '搜索');
    sandbox.world.listLock.engage();
    await passTime(11_000);
    expect(queries()).toHaveLength(3);
    expect(screen.queryByTestId('web-view')).toBeNull();
    await flingAtEnd();
    expect(screen.getByTestId('web-view')).toBeOnTheScreen();
  });

  test('opens no captcha by itself, but with the next press', async () => {
    await loseSearch();
    sandbox.world.listLock.engage();
    await passTime(11_000);
    expect(queries()).toHaveLength(3);
    expect(screen.queryByTestId('web-view')).toBeNull();
    await touch('重新加载');
    expect(screen.getByTestId('web-view')).toBeOnTheScreen();
  });
});

test('queries for a sort after its mark has shown, and for a reset price only on confirmation', async () => {
  await open({ property: '装备', advancedFilter: 'n-n-200-n-n' });
  await choose('button', '综合排序');
  await choose('radio', '发布时间');
  await passTime(499);
  expect(queries()).toHaveLength(1);
  await passTime(501);

  await choose('button', '<=200');
  expect(screen.getByRole('checkbox', { name: '200以内' })).toBeChecked();
  await choose('button', '重置');
  await closePanel();
  await choose('switch', '赠永久包赔');
  expect(queries().at(-1)).toMatchObject({ SortType: 2, MaxPrice: '200' });

  await choose('button', '<=200');
  await choose('button', '重置');
  await choose('button', '确定');
  expect(queries().at(-1)?.MaxPrice).toBe('');
});

test("reopens an attribute's panel on what was confirmed, not on what was abandoned", async () => {
  await open({ property: '装备' });
  await choose('button', '强化');
  fill('最低强化', '12');
  await choose('button', '确定');
  await passTime(500);
  expect(Object.values(queries().at(-1)?.ShopAttributeIdentifyList ?? {})).toEqual([['min12', 'max']]);

  await choose('button', '强化');
  await choose('button', '重置');
  await closePanel();
  await choose('button', '强化');
  expect(screen.getByLabelText('最低强化')).toHaveDisplayValue('12');
  expect(queries()).toHaveLength(2);
});

test('takes the choices of the account sheet only from its confirmation', async () => {
  const app = await open({ property: '账号', advancedFilter: 'n-n-n-4,11-zy:zy1' });
  await choose('button', '筛选');
  await choose('button', '重置');
  await choose('button', '关闭');
  await app.expectRoute('GoodsListViewNew');
  expect(queries()).toHaveLength(1);

  await choose('button', '筛选');
  expect(screen.queryByRole('checkbox', { name: '机关师' })).toBeNull();
  await choose('button', '展开');
  await choose('checkbox', '机关师');
  await choose('checkbox', '剑客');
  await choose('checkbox', '商家包赔');
  await choose('button', '确定');
  await app.expectRoute('GoodsListViewNew');
  expect(queries().at(-1)?.SecurityList).toEqual([11, 13]);
  expect(queries().at(-1)?.ShopAttributeIdentifyList?.zy).toEqual([expect.not.stringMatching(/^zy1$/)]);
});

test.each([
  ['late', { drop: true, times: 1 }],
  ['refused', { code: 1, message: '繁忙' }],
] as const)('the account sheet takes no choice away for attributes that are %s', async (_, reply) => {
  sandbox.override(shopAttributesApi.list, reply);
  const app = await open({ property: '账号', advancedFilter: 'n-n-n-n-zy:zy1' });
  const release = sandbox.hold(shopAttributesApi.list);
  await choose('button', '筛选');
  await app.expectRoute('GoodsListViewNew');
  act(release);
  await settle();
  await app.expectRoute('ShopAttributeSelectView');
  await choose('button', '确定');
  expect(queries()).toHaveLength(2);
  expect(queries().at(-1)?.ShopAttributeIdentifyList).toEqual({ zy: ['zy1'] });
});

test('asks again for the filters that have failed when the list is back in front', async () => {
  sandbox.override(shopAttributesApi.list, { code: 1, message: '繁忙', times: 1 });
  await open({ property: '游戏币' });
  expect(screen.queryByText('交易方式')).toBeNull();
  await leaveAndReturn();
  await leaveAndReturn();
  expect(screen.getByText('交易方式')).toBeOnTheScreen();
  expect(sandbox.calls(shopAttributesApi.list)).toHaveLength(2);
});

test('the attributes stay when the answer on delivery times is lost', async () => {
  sandbox.override(goodsTypesApi.isOpenDeliveryTime, { drop: true, times: 1 });
  await open({ property: '装备' });
  await choose('button', '强化');
  sandbox.override(shopAttributesApi.list, { drop: true });
  await passTime(11_000);
  expect(screen.getByRole('switch', { name: '发货最快' })).toBeOnTheScreen();
  expect(screen.getByLabelText('最低强化')).toBeOnTheScreen();
});

test('a login keeps the filters of a list whose game could not be loaded', async () => {
  sandbox.override(gamesApi.model, { code: 1, message: '繁忙' });
  await open({ property: '装备' });
  await choose('switch', '赠永久包赔');
  await sandbox.signIn('buyer');
  act(() => appEvents.emit(UserLoginSuccessNoti));
  await settle();
  expect(screen.getByRole('switch', { name: '赠永久包赔' })).toBeChecked();
});

test('confirms a purchase of coins only when goods and buyer are cleared, and the buyer is still there', async () => {
  const params = { gameId: game.Id, property: '游戏币', seacherTitle: GOODS.coins };
  const app = await renderApp({ account: 'buyer', route: 'GoodsListViewNew', params });
  async function buy() {
    await passTime(1500);
    await choose('button', '购买');
  }

  sandbox.override(goodsCardApi.canCreateOrder, { code: 1, message: '卖家当前不在线', times: 1 });
  await buy();
  expect(await screen.findByText('卖家当前不在线')).toBeOnTheScreen();
  expect(sandbox.calls(buyPermissionApi.canBuy)).toEqual([]);

  sandbox.override(buyPermissionApi.canBuy, {
    raw: { StatusCode: 0, StatusData: { ResultCode: 0 } },
    times: 1,
  });
  await buy();
  expect(screen.getByText('您的账户购买商品功能已被冻结！')).toBeOnTheScreen();
  await choose('button', '确定');

  const release = sandbox.hold(goodsCardApi.canCreateOrder);
  await buy();
  await app.navigate('CdkExchange');
  release();
  await settle();
  await app.expectRoute('CdkExchange');
  act(goBack);

  await buy();
  await app.expectRoute('OrdinaryOrderSureModal', { shopNumber: GOODS.coins });
  act(goBack);

  // The user has ordered the goods on another phone.
  const { id } = stageOrder({ dealType: Deal.ServiceDelivery, status: Status.Unpaid }, sandbox.world);
  sandbox.override(goodsCardApi.canCreateOrder, { code: 1, message: '商品已售完' });
  await buy();
  expect(screen.queryByText('商品已售完')).toBeNull();
  await app.expectRoute('BuyerOrderDetial', { orderId: id });
});

test('the banner of offers turns its page by itself, but not under another screen', async () => {
  const turn = jest.spyOn(FlatList.prototype, 'scrollToOffset');
  const server = ['电信一区', '剑啸九天'].map((name) => nodeNamed(game, name).Identify).join('-');
  await open({ property: '游戏币', gameRoute: server, isLastLy: true });
  await passTime(5000);
  expect(turn).toHaveBeenCalledTimes(1);

  act(() => navigateTo('FindPassword'));
  await passTime(10_000);
  expect(turn).toHaveBeenCalledTimes(1);
  act(goBack);
  await passTime(5000);
  expect(turn).toHaveBeenCalledTimes(2);
});
