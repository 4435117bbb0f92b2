import { act, screen } from '@testing-library/react-native';
import { publishHistoryApi } from '#/core/api/game/publishHistory';
import { routesApi } from '#/core/api/game/routes';
import { publishCheckApi } from '#/core/api/merchant/publishCheck';
import { realNameApi } from '#/core/api/newuser/realName';
import { goBack } from '#/core/navigation/navigate';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { toGameListRow } from '#/sandbox/world/catalogue/lookups';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, expectTexts, fill, press, tap, tapHere } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const { flagship, mobileFlagship, noRoute, singleOptions } = GAMES;

const openChooser = (game = flagship, account = 'seller') =>
  renderApp({ account, route: 'PublishGameRoute', params: { gameInfo: toGameListRow(game) } });

async function pick(...names: string[]) {
  for (const name of names) await choose('radio', name);
}

const row = (name: string | RegExp) => screen.queryByRole('tab', { name });
const option = (name: string) => screen.queryByRole('radio', { name });

beforeEach(() => jest.useFakeTimers());

test('coins go down every level to their form, which opens once and is remembered', async () => {
  const app = await openChooser();
  await tapHere('radio', '游戏币');
  await tapHere('radio', '电信一区');
  expect(row('游戏区')).toBeOnTheScreen();

  await pick('电信一区', '剑啸九天');
  expect(option('极速出货')).toBeOnTheScreen();

  tap('radio', '卖家发货');
  tap('radio', '客服代发');
  await settle();
  const lastId = 'G101R1R1';
  await app.expectRoute('PublishGameCoins', { title: '我要卖', gameId: flagship.Id, lastId, dealType: 4 });
  expect(app.routeNames()).toHaveLength(3);
  expect(sandbox.calls(publishHistoryApi.add).map(({ body }) => body)).toMatchObject([
    { GameLastId: lastId, TransactionType: 4 },
  ]);
  expect(screen.queryByLabelText('加载中')).toBeNull();
});

test('a game with one option at every level leads to its form by itself', async () => {
  const app = await openChooser(singleOptions);
  for (let level = 0; level < 5; level++) await passTime(200);
  await app.expectRoute('PublishGameEquipments', { goodsTypeName: '材料', lastId: 'G142R1R1' });

  // After going back to a level, even its only option waits for a tap.
  act(goBack);
  await choose('tab', /^游戏服/);
  await passTime(1000);
  expect(option('四海同服')).toBeOnTheScreen();
});

test.each([
  [noRoute, ['装备', '武器', '卖家发货'], 'PublishGameEquipments', { lastId: noRoute.Id }],
  [flagship, ['代练', '客服代发'], 'PublishGameEquipments', { lastId: flagship.Id, childGoodsTypeId: null }],
  [flagship, ['游戏币', '电信一区', '剑啸九天', '极速出货'], 'FastShipping', { lastId: 'G101R1R1' }],
  [
    mobileFlagship,
    ['成品号', '高战号', '安卓', '官方版', '晨曦之森', '极速回收'],
    'ChooseRecycleGame',
    { title: '选择回收的游戏' },
  ],
] as const)('$Name: %j leads to %s', async (game, names, route, params) => {
  const app = await openChooser(game);
  await pick(...names);
  await app.expectRoute(route, params);
});

test.each([
  ['unverified', 'RealNameChooseWay'],
  ['waiting', 'RealNameCompleted'],
] as const)('%s is sent to %s', async (account, route) => {
  const app = await openChooser(noRoute, account);
  await pick('装备', '武器', '卖家发货');
  await app.expectRoute(route);
});

test('a frozen seller learns why, and stays', async () => {
  const app = await openChooser(noRoute, 'frozen-seller');
  await pick('装备', '武器', '卖家发货');
  expectTexts('您的账户发布商品功能已被冻结！', '联系客服');
  await app.expectRoute('PublishGameRoute');
});

test.each([
  [6001, '立即申请', /通过“商城”商家认证/],
  [6002, '补交保证金', /余额已不足50%/],
])('refusal %d offers %s', async (code, button, message) => {
  const app = await openChooser();
  const data = { MerchantType: '商城', MerchantTypeVal: 6 };
  sandbox.override(publishCheckApi.mayPublish, {
    raw: { StatusCode: 0, StatusData: { ResultCode: code, ResultMsg: '', ResultData: data } },
  });
  await pick('游戏币');
  expect(screen.getByText(message)).toBeOnTheScreen();

  await press(button);
  await app.expectRoute('ApplyMechant', { merchantType: 6, name: '商城', from: 'PublishGameRoute' });
});

test('a tap drops what earlier ones still wait for', async () => {
  const app = await openChooser();
  const releaseCheck = sandbox.hold(publishCheckApi.mayPublish);
  await pick('游戏币', '装备');
  releaseCheck();
  await settle();
  expect(row('商品类型：装备')).toBeOnTheScreen();

  await pick('武器');
  const releaseServers = sandbox.hold(routesApi.nodes);
  await pick('电信一区');
  await choose('tab', /^商品类型/);
  releaseServers();
  await settle();
  expect(option('剑啸九天')).toBeNull();
  expect(option('游戏币')).toBeOnTheScreen();

  await pick('装备', '武器', '电信一区', '剑啸九天');
  const releaseName = sandbox.hold(realNameApi.certificateStatus);
  await pick('卖家发货');
  expect(screen.getByLabelText('加载中')).toBeOnTheScreen();
  await choose('tab', /^游戏区/);
  expect(screen.queryByLabelText('加载中')).toBeNull();
  releaseName();
  await settle();
  await app.expectRoute('PublishGameRoute');
});

test('recycling drops the check of another deal type, which would open its form later', async () => {
  const app = await openChooser(mobileFlagship);
  await pick('成品号', '高战号', '安卓', '官方版', '晨曦之森');
  const release = sandbox.hold(realNameApi.certificateStatus);
  await pick('账号交易');
  await passTime(1000);
  await pick('极速回收');
  expect(screen.queryByLabelText('加载中')).toBeNull();
  await app.navigate('PublishGameRoute', { gameInfo: toGameListRow(mobileFlagship) });
  release();
  await settle();
  await app.expectRoute('PublishGameRoute');
});

test('options that fail to load can be asked for again, and are searched by name or spelling', async () => {
  await openChooser();
  sandbox.override(routesApi.nodes, { code: 1, message: '繁忙', times: 1 });
  await pick('游戏币');
  await press('重新加载');
  await pick('电信一区', '剑啸九天');

  fill('搜索', 'JSFH');
  expect(option('极速出货')).toBeOnTheScreen();
  expect(option('卖家发货')).toBeNull();
});
