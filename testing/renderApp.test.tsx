import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { pressBackKey } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { passTime } from '#/testing/time';

test('opens a route above the tab bar, and the way back works', async () => {
  const app = await renderApp({ account: 'buyer', route: 'CdkExchange' });
  expect(app.routeNames()).toEqual(['Tabbar', 'CdkExchange']);

  if (Platform.OS === 'android') await pressBackKey();
  else await userEvent.press(screen.getByRole('button', { name: '返回' }));
  await app.expectRoute('Home');
});

test('the next test finds the app logged out', async () => {
  const app = await renderApp();
  await userEvent.press(screen.getByRole('tab', { name: /消息/ }));
  await waitFor(() => expect(app.routes().at(-1)?.name).toMatch(/Login/));
});

test('the push hub connects without a server, and again after a lost connection, on a fake clock', async () => {
  jest.useFakeTimers();
  await renderApp({ account: 'buyer' });
  const connections = () => sandbox.world.connections.of('push', sandbox.world.users.named('buyer').id);
  await passTime(5000);
  expect(connections()).toHaveLength(1);

  sandbox.world.connections.dropAll();
  expect(connections()).toHaveLength(0);
  await passTime(60_000);
  expect(connections()).toHaveLength(1);
});
