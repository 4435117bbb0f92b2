import { act, screen, userEvent } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { articlesApi } from '#/core/api/cms/articles';
import { gamesApi } from '#/core/api/game/games';
import { recommendationsApi } from '#/core/api/game/recommendations';
import { goodsQueryApi } from '#/core/api/goods/goodsQuery';
import { menusApi } from '#/core/api/menu/menus';
import { profileApi } from '#/core/api/newuser/profile';
import { homeConfigApi } from '#/core/api/stainfo/publicConfig';
import { pushDevicesApi } from '#/core/api/velpush/devices';
import { UserLoginSuccessNoti } from '#/core/constants/events';
import {
  DeviceIDKey,
  HomeNoticeDataKey,
  HomeTopMenusDataKey,
  RobotChatParamsKey,
  StoredPushKey,
} from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { sdkControl } from '#/core/platform/sdk/standIns';
import { storage } from '#/core/platform/storage';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { leaveAndReturn } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

test('more goods of a search that stopped above the last server level are those of its level', async () => {
  const game = GAMES.mobileFlagship;
  const search = {
    LastId: nodeNamed(game, '安卓').Id,
    GoodsType: goodsTypeNamed(game, '账号').Id,
    SortType: 1,
  };
  const { browseHistories, users } = sandbox.world;
  browseHistories.record(users.named('buyer'), search);
  const app = await renderApp({ account: 'buyer' });
  await press('查看更多商品');
  await app.expectRoute('GoodsListViewNew');
  await settle();
  const { LastId, SortType } = Object(sandbox.calls(goodsQueryApi.list).at(-1)?.body);
  expect({ LastId, SortType }).toMatchObject({ LastId: search.LastId, SortType: 1 });
});

test('a section shows its cache until the answer, which is cut and kept', async () => {
  const release = sandbox.hold(articlesApi.newest);
  sandbox.override(menusApi.list, { data: [] });
  await renderApp({
    storage: {
      [HomeNoticeDataKey]: '[null,{"Id":1,"Title":"昨日公告"}]',
      [HomeTopMenusDataKey]: '[{"Name":"旧菜单"}]',
    },
  });
  expect(screen.getByText('【公告】昨日公告')).toBeVisible();
  expect(screen.queryByText('旧菜单')).toBeNull();
  expect(await storage.get(HomeTopMenusDataKey)).toBe('[]');

  act(release);
  await settle();
  expect(screen.queryByText('【公告】昨日公告')).toBeNull();
  expect(await storage.getJson(HomeNoticeDataKey)).toHaveLength(5);
});

test.each([
  ['on return', true, leaveAndReturn],
  ['once the terms are accepted', false, () => press('同意')],
])('only what failed to load at a start without a network is loaded again %s', async (_, consent, goOn) => {
  const missed = [articlesApi.newest, recommendationsApi.games, gamesApi.mobileList, profileApi.baseInfo];
  for (const endpoint of missed) sandbox.override(endpoint, { drop: true, times: 1 });
  const app = await renderApp({ account: 'newcomer', consent });
  const askedOnce = sandbox.calls(menusApi.list).length;
  expect(screen.queryByText(/^【公告】/)).toBeNull();

  await goOn();
  expect(screen.getByText(/^【公告】/)).toBeOnTheScreen();
  expect(screen.getByText('查看更多商品')).toBeOnTheScreen();
  // The Buy tab asks for games too.
  expect(missed.slice(0, 3).map((endpoint) => sandbox.calls(endpoint).length)).toEqual([2, 2, 3]);
  expect(sandbox.calls(menusApi.list)).toHaveLength(askedOnce);

  await app.navigate('Mine');
  expect(screen.getByText('xuyinuo')).toBeOnTheScreen();
});

test('the notices turn endlessly', async () => {
  jest.useFakeTimers();
  sandbox.override(articlesApi.newest, {
    data: [
      { Id: 1, Title: '甲' },
      { Id: 2, Title: '乙' },
    ],
  });
  await renderApp();
  for (const title of ['乙', '甲', '乙']) {
    await passTime(3000);
    expect(screen.getByText(/^【公告】/)).toHaveTextContent(`【公告】${title}`);
  }
});

test('a tab of games is asked for again only after a failure', async () => {
  await renderApp();
  const asked = () =>
    sandbox.calls('/Api/Game/MobileList').filter(({ query }) => query.GameType === '手机游戏');
  sandbox.override('/Api/Game/MobileList', { code: 1, message: '繁忙', times: 1 });
  for (let press = 0; press < 3; press++) {
    await userEvent.press(screen.getByRole('tab', { name: '手游' }));
    await settle();
  }
  expect(asked()).toHaveLength(2);
});

test('grey follows the focus of Home, also when the answer comes late', async () => {
  jest.useFakeTimers();
  const isGray = () => sdkControl.calls('grayScreen').at(-1)?.args[0] ?? false;
  sandbox.world.storefront.isGray = true;
  const release = sandbox.hold(homeConfigApi.get);
  const app = await renderApp({ route: 'Mine' });
  act(release);
  await settle();
  expect(isGray()).toBe(false);

  await app.navigate('Home');
  expect(isGray()).toBe(true);
  await app.navigate('Mine');
  await passTime(119);
  expect(isGray()).toBe(true);
  await passTime(1);
  expect(isGray()).toBe(false);
});

test.each([
  ['{"extra":{"sysType":"1"}}', ['Tabbar', 'SystemMessage']],
  ['{"extra":{"sysType":4}}', ['Tabbar']],
  ['{broken', ['Tabbar']],
])('the stored notification %s is followed and cleared', async (text, routes) => {
  const app = await renderApp({ account: 'buyer', storage: { [StoredPushKey]: text } });
  expect(app.routeNames()).toEqual(routes);
  expect(await storage.get(StoredPushKey)).toBe('');
});

test("a login ties the device to the user and forgets the visitor's service chat", async () => {
  await renderApp({ storage: { [DeviceIDKey]: 'device-1', [RobotChatParamsKey]: '{}' } });
  await sandbox.signIn('buyer');
  act(() => appEvents.emit(UserLoginSuccessNoti));
  await settle();

  const save = Platform.OS === 'android' ? pushDevicesApi.saveAndroid : pushDevicesApi.saveIos;
  expect(sandbox.calls(save).at(-1)).toMatchObject({ account: 'buyer', query: { equipmentId: 'device-1' } });
  expect(await storage.get(RobotChatParamsKey)).toBeNull();
  expect(screen.queryByText('立即登录')).toBeNull();
});
