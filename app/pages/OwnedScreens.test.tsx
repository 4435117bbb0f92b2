import { act, screen } from '@testing-library/react-native';
import { appEvents } from '#/core/events/appEvents';
import { closeScreen, openRoutes, pushScreen, replaceScreen } from '#/core/navigation/navigate';
import { LoginTool } from '#/core/session/LoginTool';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { connectionCount, run } from '#/testing/hub';
import { testOnIos } from '#/testing/iosWindow';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { touch } from '#/testing/steps';
import { settle } from '#/testing/time';

async function logIn(account: string) {
  const { users, sessions } = sandbox.world;
  const { Token, RefreshToken } = sessions.open(users.named(account));
  await act(async () => {
    await LoginTool.saveTokenAndRefreshToken(Token, RefreshToken);
    appEvents.emit('UserLoginSuccessNoti');
  });
  await settle();
}

test("another user's login closes what was opened in the session before, and keeps what a visitor has opened", async () => {
  const recent = JSON.stringify([{ Id: GAMES.flagship.Id, Name: GAMES.flagship.Name }]);
  const app = await renderApp({ account: 'buyer', storage: { BuyRecentChoices: recent } });
  await app.navigate('Buy');
  expect(screen.getByText('最近选择')).toBeOnTheScreen();
  await app.navigate('MyWallet');
  await run(LoginTool.logoutAccount);
  await run(() => appEvents.emit('UserLoginOutSuccessNoti'));
  expect(connectionCount()).toBe(0);
  await app.navigate('FindPassword');

  await logIn('buyer');
  expect(app.routeNames()).toEqual(['Tabbar', 'MyWallet', 'FindPassword']);

  await run(LoginTool.logoutAccount);
  await app.navigate('PasswordLoginWay');
  await logIn('seller');
  expect(app.routeNames()).toEqual(['Tabbar', 'PasswordLoginWay']);
  await touch('返回');
  await app.expectRoute('Buy');
  expect(screen.queryByText('最近选择')).toBeNull();
});

testOnIos('a screen that waited for the ones above it still belongs to who opened it', async () => {
  const app = await renderApp({ account: 'buyer', route: 'Sell' });
  act(() => pushScreen('FindPassword'));
  act(() => pushScreen('CdkExchange'));
  const [, , covered, top] = openRoutes().map(({ key }) => key);
  act(() => replaceScreen(covered ?? '', 'ShowBindBanKResult'));

  await run(LoginTool.logoutAccount);
  act(() => closeScreen(top ?? ''));
  expect(app.routeNames()).toEqual(['Tabbar', 'Sell', 'ShowBindBanKResult']);
  await logIn('seller');
  expect(app.routeNames()).toEqual(['Tabbar']);
});
