import { act, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { accountApi } from '#/core/api/login/account';
import { tokenApi } from '#/core/api/login/session';
import { signApi } from '#/core/api/mission/sign';
import { fundInfoApi } from '#/core/api/newpay/fundInfo';
import { profileApi } from '#/core/api/newuser/profile';
import { pointsApi } from '#/core/api/point/points';
import { UserLoginSuccessNoti } from '#/core/constants/events';
import { ChatGoodsNumList, MineUserFoundInfoKey, MineUserInfoKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { sdkControl } from '#/core/platform/sdk/standIns';
import { storage } from '#/core/platform/storage';
import { signOut } from '#/core/session/signOut';
import { leaveAndReturn } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { touch } from '#/testing/steps';
import { settle } from '#/testing/time';

async function logIn(account: string) {
  await sandbox.signIn(account);
  act(() => appEvents.emit(UserLoginSuccessNoti));
  await settle();
}

test('a user without a nickname goes by the user name, and amounts lose their zeros', async () => {
  sandbox.override(fundInfoApi.base, { data: { Diamond: 3.456, CanUseMoney: 12.5 } });
  await renderApp({ account: 'newcomer', route: 'Mine', storage: { [MineUserFoundInfoKey]: '{broken' } });
  for (const name of ['xuyinuo', '等级1', '我的钻石 3.46', '我的余额 12.5', '锁定资金 0', '待支付']) {
    expect(screen.getByRole('button', { name })).toBeOnTheScreen();
  }
  expect(await storage.getJson(MineUserInfoKey)).toMatchObject({
    Nickname: 'xuyinuo',
    RegeditTime: expect.any(Number),
  });
});

test('nothing of a user survives the logout, not even answers that were on their way', async () => {
  const held = [sandbox.hold(accountApi.info), sandbox.hold(pointsApi.balance)];
  await renderApp({ account: 'buyer', route: 'Mine', storage: { [ChatGoodsNumList]: '["ZH1"]', ZH1: '{}' } });
  await act(signOut);
  for (const release of held) act(release);
  await settle();

  expect(screen.getByText('请登录')).toBeVisible();
  expect(screen.getByRole('button', { name: '我的积分 0' })).toBeOnTheScreen();
  for (const key of [MineUserInfoKey, MineUserFoundInfoKey, 'ZH1']) expect(await storage.get(key)).toBeNull();
  expect(await storage.get(ChatGoodsNumList)).not.toBeNull();

  sandbox.override(signApi.info, { code: 1, message: '繁忙' });
  await logIn('newcomer');
  await touch('签到领积分');
  expect(screen.getByText('您已连续签到1天')).toBeOnTheScreen();
});

test('a check-in counts the days before it, even if the user presses before these have loaded', async () => {
  const release = sandbox.hold(signApi.info);
  await renderApp({ account: 'buyer', route: 'Mine' });
  await touch('签到领积分');
  act(release);
  await settle();
  expect(screen.getByText('您已连续签到3天')).toBeOnTheScreen();
});

test('the check-in is offered again to a user who returns to the open tab on another day', async () => {
  await renderApp({ account: 'buyer', route: 'Mine' });
  await touch('签到领积分');
  await touch('我知道了');
  expect(screen.getByRole('button', { name: '已签到' })).toBeDisabled();
  sandbox.act('advance-clock', { minutes: 24 * 60 });
  await leaveAndReturn();
  expect(screen.getByRole('button', { name: '签到领积分' })).toBeEnabled();
});

test('a check-in that is answered after the logout asks nobody to log in', async () => {
  const app = await renderApp({ account: 'buyer', route: 'Mine' });
  const release = sandbox.hold(signApi.sign);
  await touch('签到领积分');
  await act(signOut);
  act(release);
  await settle();
  await app.expectRoute('Mine');
});

test.each(['is down', 'never answers'])('the orders open while customer service %s', async (how) => {
  const app = await renderApp({ account: 'buyer', route: 'Mine' });
  sandbox.act('expire-child-tokens');
  if (how === 'is down') sandbox.override(tokenApi('consult').save, { drop: true });
  else sandbox.hold(tokenApi('consult').save);
  await touch('待支付');
  await app.expectRoute('GoodsBuyListController', { initialIndex: 1 });
});

test('each return to the tab asks for the check-in before the figures', async () => {
  const app = await renderApp({ account: 'buyer', route: 'Mine' });
  await app.navigate('Home');
  const before = sandbox.calls().length;
  await app.navigate('Mine');
  const asked = sandbox.calls().slice(before, before + 3);
  expect(asked.map(({ path }) => path)).toEqual(
    [signApi.rewards, signApi.info, fundInfoApi.base].map(({ path }) => path),
  );
});

test('the online switch follows a change made elsewhere', async () => {
  const app = await renderApp({ account: 'seller', route: 'Mine' });
  await touch('卖家在线状态', 'switch');
  await touch('确定');
  expect(screen.getByText('您的商品无法被购买')).toBeVisible();

  sandbox.world.sellers.of(sandbox.world.users.named('seller')).isOnline = true;
  await app.navigate('Home');
  await app.navigate('Mine');
  expect(screen.getByText('您的商品出售中')).toBeVisible();
});

test('a refused change is explained and leaves the switch on', async () => {
  await renderApp({ account: 'frozen-seller', route: 'Mine' });
  await touch('卖家在线状态', 'switch');
  await touch('确定');
  expect(screen.getByText('温馨提示')).toBeOnTheScreen();
  expect(screen.getByText('您的商品出售中', { includeHiddenElements: true })).toBeOnTheScreen();
});

test('a login without a phone is prompted over whatever screen is in front', async () => {
  await renderApp({ route: 'CdkExchange' });
  await logIn('unbound');
  expect(screen.getByText('您还没有绑定手机')).toBeOnTheScreen();
});

test('only the figures that could not be loaded are asked for when the app comes back', async () => {
  for (const endpoint of [fundInfoApi.base, profileApi.baseInfo]) {
    sandbox.override(endpoint, { drop: true, times: 1 });
  }
  await renderApp({ account: 'buyer', route: 'Mine' });
  expect(screen.queryByText('请登录')).toBeNull();
  expect(screen.getByRole('button', { name: '我的钻石 --' })).toBeOnTheScreen();
  const signs = sandbox.calls(signApi.info).length;

  await leaveAndReturn();
  expect(screen.getByRole('button', { name: '我的钻石 2000' })).toBeOnTheScreen();
  expect(sandbox.calls(signApi.info)).toHaveLength(signs);
});

test('a new balance shows with the former points if the points fail to load', async () => {
  sandbox.override(pointsApi.balance, { code: 1, message: '繁忙' });
  const storage = { [MineUserFoundInfoKey]: '{"Diamond":1,"Point":77}' };
  await renderApp({ account: 'buyer', route: 'Mine', storage });
  expect(screen.getByRole('button', { name: '我的钻石 2000' })).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: '我的积分 77' })).toBeOnTheScreen();
});

test("the stored record shows while the service fails, and names the user in Android's crash reports", async () => {
  sandbox.override(profileApi.baseInfo, { code: 1, message: '繁忙' });
  await renderApp({
    account: 'buyer',
    route: 'Mine',
    storage: { [MineUserInfoKey]: '{"Nickname":"旧昵称"}' },
  });
  expect(screen.getByText('旧昵称')).toBeVisible();
  expect(sdkControl.calls('scriptCrash.setUser').map(({ args }) => args[0])).toEqual(
    Platform.OS === 'android' ? [{ username: '旧昵称' }] : [],
  );
});

test('a seller who is frozen is stopped at the sell gate', async () => {
  const app = await renderApp({ account: 'frozen-seller', route: 'Mine' });
  await touch('我要卖');
  expect(screen.getByText('您的账户发布商品功能已被冻结！')).toBeOnTheScreen();
  await app.expectRoute('Mine');
});
