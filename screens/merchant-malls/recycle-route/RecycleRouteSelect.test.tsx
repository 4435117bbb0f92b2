import { screen } from '@testing-library/react-native';
import { GoodsTypeProperty, goodsTypesApi } from '#/core/api/game/goodsTypes';
import { routesApi } from '#/core/api/game/routes';
import { sellerApi } from '#/core/api/goods/seller';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, expectTexts, fill, press, tapHere } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const { oneLevel, noRoute, mobileFlagship, flagship } = GAMES;
const Property = GoodsTypeProperty.AccountVariant;

beforeEach(() => jest.useFakeTimers());

const open = (account = 'seller') =>
  renderApp({ account, route: 'RecycleRouteSelect', params: { groupId: 'group 7' } });

/** Makes the choices one after the other, with a pause before each. */
async function pick(...names: string[]) {
  for (const name of names) {
    await passTime(1500);
    await choose('radio', name);
  }
}

const form = (type: string, place: string) => ({
  url: `https://m.velmora.test/#/publish_equipment_form?shopTypeId=${type}&gameOtherId=${place}&DealType=2&recycle=true&groupid=group%207`,
});

const accountOf = (game: typeof flagship) => goodsTypeNamed(game, '账号').Id;
const server = nodeNamed(oneLevel, '远征服').Id;

test.each([
  ['its account type', oneLevel, undefined, ['远征服'], form(accountOf(oneLevel), server)],
  [
    'the first open child type',
    oneLevel,
    [
      [
        { Id: 'a', IsClose: true, Property },
        { Id: 'b', Property },
      ],
      [{ Id: 'c', IsClose: true }, { Id: 'd' }],
    ],
    ['远征服'],
    form('d', server),
  ],
  [
    'accounts of both spellings',
    oneLevel,
    [
      [
        { Id: 'a', Property: GoodsTypeProperty.Account },
        { Id: 'b', Property },
      ],
      [],
    ],
    ['远征服'],
    form('b', server),
  ],
  [
    'no account type',
    oneLevel,
    [[{ Id: 'a', Property: GoodsTypeProperty.Coins }]],
    ['远征服'],
    form('', server),
  ],
  ['no servers', noRoute, undefined, [], form(accountOf(noRoute), noRoute.Id)],
])('a game with %s leads to the form', async (_, game, types, servers, params) => {
  for (const GameGoodsType of types ?? [])
    sandbox.override(goodsTypesApi.sellList, { data: { GameGoodsType }, times: 1 });
  const app = await open();
  await pick(game.Name, ...servers);
  await app.expectRoute('webView', params);
});

test('another choice on an earlier level takes away those below it, and the same one keeps them', async () => {
  const app = await open();
  fill('搜索', 'XINGyuan');
  expect(screen.getAllByRole('radio')).toHaveLength(1);
  await pick(mobileFlagship.Name, '安卓', '渠道版');
  await passTime(500);
  await choose('tab', '操作系统：安卓');
  await pick('安卓');
  expect(screen.getByRole('tab', { name: '客户端：渠道版' })).toBeOnTheScreen();

  await choose('tab', '操作系统：安卓');
  await pick('苹果');
  expect(screen.getByRole('tab', { name: '客户端' })).toBeDisabled();
  await choose('tab', `游戏名称：${mobileFlagship.Name}`);
  expect(screen.getByRole('radio', { name: mobileFlagship.Name })).toBeChecked();
  await pick(flagship.Name);
  expect(screen.getAllByRole('tab').map(({ props }) => props.accessibilityLabel)).toEqual([
    `游戏名称：${flagship.Name}`,
    '游戏区',
    '游戏服',
  ]);
  await app.expectRoute('RecycleRouteSelect');
});

test('the last game pressed decides, and the form waits for its goods type', async () => {
  const app = await open();
  const releaseLevels = sandbox.hold(routesApi.levels);
  await pick(flagship.Name);
  const releaseTypes = sandbox.hold(goodsTypesApi.sellList);
  await passTime(1500);
  await choose('tab', `游戏名称：${flagship.Name}`);
  await passTime(1500);
  await tapHere('radio', oneLevel.Name);
  releaseLevels();
  await settle();
  await tapHere('radio', '远征服');
  expect(screen.getByRole('tab', { name: '游戏服' })).toBeDisabled();

  await pick('远征服');
  await app.expectRoute('RecycleRouteSelect');
  releaseTypes();
  await settle();
  await app.expectRoute('webView', form(accountOf(oneLevel), server));
  expect(app.routeNames()).toHaveLength(3);
});

test('a user who may not publish is told why, and one whose permission is unknown stays', async () => {
  const app = await open('frozen-seller');
  sandbox.override(sellerApi.canPublish, { code: 1, message: '系统繁忙', times: 1 });
  await pick(oneLevel.Name, '远征服');
  expect(screen.queryByText('系统繁忙')).toBeNull();
  await pick('远征服');
  expectTexts('您的账户发布商品功能已被冻结！', '发布的商品与描述不符');
  await press('确定');
  await app.expectRoute('RecycleRouteSelect');
});
