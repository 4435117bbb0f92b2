import { act, screen, userEvent } from '@testing-library/react-native';
import { recommendationsApi } from '#/core/api/game/recommendations';
import { browseHistoryApi } from '#/core/api/goods/browseHistory';
import { goodsQueryApi } from '#/core/api/goods/goodsQuery';
import { appEvents } from '#/core/events/appEvents';
import { LoginTool } from '#/core/session/LoginTool';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { passTime, settle } from '#/testing/time';
import { RecommendContainerView } from './RecommendContainerView';

async function show(account?: string) {
  if (account) await sandbox.signIn(account);
  render(<RecommendContainerView />);
  await settle();
}

async function openTab(name: string) {
  await userEvent.press(screen.getByRole('tab', { name }));
  await settle();
}

async function announce(event: 'UserLoginSuccessNoti' | 'UserLoginOutSuccessNoti') {
  act(() => appEvents.emit(event));
  await settle();
}

const selectedTab = () => screen.getByRole('tab', { selected: true });
const buyButtons = () => screen.queryAllByRole('button', { name: '购买' });

test.each([undefined, 'newcomer', 'merchant'])(
  'starts with the first game when %s has no search that finds goods',
  async (account) => {
    await show(account);
    expect(selectedTab()).toHaveAccessibleName('苍穹剑歌');
    expect(screen.getByRole('button', { name: '查看更多商品' })).toBeOnTheScreen();
  },
);

test('repeats the last search and marks joined servers, until the tab is pressed', async () => {
  await show('seller');
  expect(selectedTab()).toHaveAccessibleName('猜你喜欢');
  expect(screen.getByText(/广东2区\(跨一\)$/)).toBeOnTheScreen();
  expect(screen.getAllByText(/分钟内发货$/)[0]).toHaveTextContent(/^\d/);

  await openTab('猜你喜欢');
  expect(screen.queryByText('互通服')).toBeNull();
  expect(Object.keys(sandbox.calls(goodsQueryApi.list).at(-1)?.body ?? {})).toEqual([
    'LastId',
    'GoodsType',
    'PageIndex',
    'PageSize',
  ]);
});

test.each([
  ['that nobody could look up', { drop: true }],
  ['for a game that has gone', { data: null }],
])('a last search %s hides no goods', async (_, fault) => {
  sandbox.override(recommendationsApi.byIdentity, fault);
  await show('seller');
  expect(selectedTab()).toHaveAccessibleName('苍穹剑歌');
  expect(screen.getByRole('button', { name: '查看更多商品' })).toBeOnTheScreen();
});

test('a last search that loads only on a retry leaves the user on their tab', async () => {
  jest.useFakeTimers();
  sandbox.override(browseHistoryApi.forHome, { drop: true, times: 1 });
  await show('seller');
  await passTime(11_000);
  expect(screen.getByRole('tab', { name: '猜你喜欢' })).toBeOnTheScreen();
  expect(selectedTab()).toHaveAccessibleName('苍穹剑歌');
});

test("shows neither a late answer nor, after a failure, another tab's goods", async () => {
  await show();
  const release = sandbox.hold(goodsQueryApi.list);
  await openTab('铁血远征');
  await openTab('苍穹剑歌');
  release();
  await settle();
  expect(buyButtons()).toHaveLength(0);

  sandbox.override(goodsQueryApi.list, { code: 1, message: '繁忙' });
  await openTab('铁血远征');
  expect(screen.getByText('什么都没找到呢～')).toBeOnTheScreen();
  expect(screen.queryByText(/繁忙|查看更多商品/)).toBeNull();
});

test('follows logins and logouts, and drops a search that arrives after the logout', async () => {
  await show();
  await sandbox.signIn('buyer');
  await announce('UserLoginSuccessNoti');
  expect(selectedTab()).toHaveAccessibleName('猜你喜欢');

  const release = sandbox.hold(browseHistoryApi.forHome);
  await announce('UserLoginSuccessNoti');
  await LoginTool.logoutAccount();
  await announce('UserLoginOutSuccessNoti');
  release();
  await settle();
  expect(screen.queryByText('猜你喜欢')).toBeNull();
});

test('after a logout the goods of the last search show under no other tab', async () => {
  await show('seller');
  sandbox.override(goodsQueryApi.list, { code: 1, message: '繁忙' });
  await LoginTool.logoutAccount();
  await announce('UserLoginOutSuccessNoti');
  expect(selectedTab()).toHaveAccessibleName('苍穹剑歌');
  expect(screen.getByText('什么都没找到呢～')).toBeOnTheScreen();
});
